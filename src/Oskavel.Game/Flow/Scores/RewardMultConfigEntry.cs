using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Flow.Scores;

/// <summary>By how much a tile of a rarity multiplies what its sides pay.</summary>
public readonly record struct RewardMultConfigEntry(CoverRarityTypes Rarity, int Mult);
