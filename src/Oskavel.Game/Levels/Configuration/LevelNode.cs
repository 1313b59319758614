using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>The place of a level on a piece of the level map.</summary>
public sealed class LevelNode
{
    /// <summary>Its name within the piece.</summary>
    public string NodeId { get; set; } = "";

    /// <summary>An earlier node of the same piece, from which the road comes; blank for the end of the piece before.</summary>
    public string ParentNodeId { get; set; } = "";

    [JsonConverter(typeof(StringEnumConverter))]
    public LevelTypes LevelType { get; set; }

    /// <summary>On the ground of the piece: x, and y for its depth.</summary>
    public Vector2 Position { get; set; }
}
