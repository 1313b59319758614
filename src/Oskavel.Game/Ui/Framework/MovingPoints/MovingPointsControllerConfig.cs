using Newtonsoft.Json;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

[JsonObject(MemberSerialization.OptIn)]
public sealed class MovingPointsControllerConfig : ManagerConfigBase
{
    /// <summary>Of the Classic skin: a record for each type. Points without one never show, and what they carry is lost.</summary>
    [JsonProperty]
    public List<RewardCollectParams> TypesCollectParams { get; private set; } = [];

    /// <summary>The same for every other skin.</summary>
    [JsonProperty]
    public List<RewardCollectParams> TypesCollectParamsContemporary { get; private set; } = [];

    /// <summary>For points that bring a look of their own.</summary>
    [JsonProperty]
    public RewardCollectParams DefaultCollectParams { get; private set; } = new();

    [JsonProperty]
    public List<SessionResourceToMovingPoints> SessionResourceToMovingPointsConverter { get; private set; } = [];

    /// <summary>Seconds between two vibrations, however many points arrive.</summary>
    [JsonProperty]
    public float HapticMinInterval { get; private set; } = 0.1f;

    /// <summary>Stars for a resource that has no points of its own.</summary>
    public MovingPointTypes ConvertSessionResource(SessionResourceTypes resourceType) =>
        SessionResourceToMovingPointsConverter.Find(pair => pair.SessionResourceType == resourceType).MovingPointType;
}
