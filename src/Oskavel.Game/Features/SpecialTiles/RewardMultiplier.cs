using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>A tile that multiplies what is earned there.</summary>
public readonly record struct RewardMultiplier(GameHex Cell, int Mult);
