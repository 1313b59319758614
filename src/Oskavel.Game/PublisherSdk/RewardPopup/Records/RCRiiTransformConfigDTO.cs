using System.Numerics;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The place of a node.</summary>
public sealed class RCRiiTransformConfigDTO
{
    /// <summary>The size beyond what lies between the anchors.</summary>
    public Vector2? size;

    /// <summary>Of the pivot, seen from the anchors.</summary>
    public Vector2? position;

    public Vector2? anchor_min;
    public Vector2? anchor_max;
    public Vector2? pivot;
}
