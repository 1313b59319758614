using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Marks the ground that a landscape leaves free for a level.</summary>
public sealed class LevelPlace : Component
{
    public LevelTypes LevelType { get; set; }

    /// <summary>Where the road comes from; null for the first place.</summary>
    public LevelPlace? ParentLevelPlace { get; set; }
}
