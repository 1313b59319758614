using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Someone who walks over one kind of cover to all targets of that kind.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class NavMeshQuestActorHex
{
    public NavMeshQuestActorHex()
    {
    }

    public NavMeshQuestActorHex(HexCoord hexCoord, CoverTypes coverType) =>
        (HexCoord, CoverType, NavMeshAgentHex) = (hexCoord, coverType, hexCoord);

    /// <summary>Where the way begins.</summary>
    [JsonProperty("Pos")]
    public HexCoord HexCoord { get; private set; }

    [JsonProperty("SurfaceType")]
    public CoverTypes CoverType { get; private set; }

    /// <summary>Where the actor appears when the level is started or resumed.</summary>
    [JsonProperty]
    public HexCoord NavMeshAgentHex { get; set; }

    public NavMeshQuestActorHex Copy() => (NavMeshQuestActorHex)MemberwiseClone();
}
