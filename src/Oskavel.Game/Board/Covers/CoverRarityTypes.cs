namespace Oskavel.Game.Board.Covers;

/// <summary>The kind of a tile, by the feature that makes it.</summary>
public enum CoverRarityTypes
{
    Common = 0,
    SuperPart = 1,
    Unique = 2,
    Production = 3,
    Bonus = 4,
    NavMeshQuest = 5,
    MatchingReward = 6,
}
