using Oskavel.Game.Levels;

namespace Oskavel.Game.Rewards.Owed;

/// <summary>A landmark or, without one, the chest of a level.</summary>
/// <param name="Landmark">Its unlock key.</param>
public sealed record OwedReward(string Landmark = "", LevelTypes LevelType = default, int LevelId = 0)
{
    internal bool IsLandmark => Landmark != "";
}
