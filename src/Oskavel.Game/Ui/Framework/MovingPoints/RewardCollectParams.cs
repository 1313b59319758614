using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>How the points of one type look, move, sound and feel. Distances are those of the interface's world, 10 from edge to edge.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record RewardCollectParams
{
    [JsonProperty]
    public MovingPointTypes Type { get; init; }

    [JsonProperty]
    public FuzzDirectionTypes FuzzDirType { get; init; }

    /// <summary>What flies. Authors name an icon.</summary>
    public ITemplate<Component>? MovingPointPrefab { get; init; }

    /// <summary>Shows for a second where the points start. Authors choose the colour of a ring.</summary>
    public ITemplate<Component>? MovingPointAmountPrefab { get; init; }

    [JsonProperty]
    public float FuzzRadius { get; init; }

    /// <summary>Seconds, from the shortest to the longest.</summary>
    [JsonProperty]
    public Vec2 FuzzDurationRange { get; init; } = new(0, 1);

    [JsonProperty, JsonConverter(typeof(AnimationCurveConverter))]
    public Curve? FuzzEase { get; init; }

    /// <summary>The longest pause between the two movements, in seconds.</summary>
    [JsonProperty]
    public float MaxDelayBeforeFly { get; init; }

    /// <summary>Seconds, from the shortest to the longest.</summary>
    [JsonProperty]
    public Vec2 FlyDurationRange { get; init; } = new(0, 1);

    [JsonProperty, JsonConverter(typeof(AnimationCurveConverter))]
    public Curve? FlyEase { get; init; }

    /// <summary>When a point arrives.</summary>
    [JsonProperty]
    public SoundPlacements RewardCollectSoundPlacment { get; init; }

    [JsonProperty]
    public GameHapticTypes Haptic { get; init; } = GameHapticTypes.None;

    [JsonProperty]
    internal string Icon
    {
        init => MovingPointPrefab = MovingPointLooks.Icon(value);
    }

    [JsonProperty]
    internal Color Ring
    {
        init => MovingPointAmountPrefab = MovingPointLooks.Ring(value);
    }
}
