using Oskavel.Game.Levels;

namespace Oskavel.Game.Rewards.Owed;

/// <summary>A landmark, the sight of what a chest held or, without either, the chest of a level.</summary>
/// <param name="Landmark">Its unlock key.</param>
public sealed record OwedReward(string Landmark = "", LevelTypes LevelType = default, int LevelId = 0, OwedSight? Sight = null)
{
    internal bool IsLandmark => Landmark != "";
}
