using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level that stands on the map.</summary>
public abstract class LevelItemBase : Component
{
    private Vector3 _originWorldPos;

    public Level Level { get; private set; } = null!;

    /// <summary>Identifies it on the map, by its piece and its node name.</summary>
    public string LevelItemKey { get; private set; } = "";

    /// <summary>The point of the ground over which it floats.</summary>
    public virtual Vector3 OriginWorldPos => _originWorldPos;

    public static string GetLevelItemKey(int chunkIndex, string nodeId) => $"Chunk-{chunkIndex}__{nodeId}";

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(Level level, Vector3 originWorldPos, int chunkIndex, string nodeId)
    {
        Level = level;
        _originWorldPos = originWorldPos;
        LevelItemKey = GetLevelItemKey(chunkIndex, nodeId);
    }

    /// <summary>Plays the animation of a state change.</summary>
    public virtual void PlayStateTransition(LevelStates from, LevelStates to)
    {
    }
}
