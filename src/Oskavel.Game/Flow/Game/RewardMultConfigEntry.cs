using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Flow.Game;

/// <summary>By how much a tile of a rarity multiplies what its sides pay.</summary>
public readonly record struct RewardMultConfigEntry(CoverRarityTypes Rarity, int Mult);
