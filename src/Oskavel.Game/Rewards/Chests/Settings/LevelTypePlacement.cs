using Oskavel.Game.Levels;

namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>The chests for the levels of one type.</summary>
public sealed class LevelTypePlacement
{
    public LevelTypes LevelType { get; init; }

    public IReadOnlyList<LevelPlacement> LevelPlacements { get; init; } = [];
}
