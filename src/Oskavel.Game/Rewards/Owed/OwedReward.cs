using Oskavel.Game.Levels;

namespace Oskavel.Game.Rewards.Owed;

/// <summary>A landmark, the sight of what a chest held or a collection has won or, without any of them, the chest of a level.</summary>
/// <param name="Landmark">Its unlock key.</param>
/// <param name="Collection">The id of the collection. Records of older releases lack it.</param>
public sealed record OwedReward(
    string Landmark = "", LevelTypes LevelType = default, int LevelId = 0, OwedSight? Sight = null, string? Collection = null)
{
    internal bool IsLandmark => Landmark != "";
    internal bool IsCollection => !string.IsNullOrEmpty(Collection);
    internal bool IsSight => Sight != null || IsCollection;
}
