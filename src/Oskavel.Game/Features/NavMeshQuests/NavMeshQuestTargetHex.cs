/*
 * Holds one target's place, cover and state as they are saved; opt-in serialization writes just
 * the marked properties.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>A place that an actor is to reach.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class NavMeshQuestTargetHex
{
    public NavMeshQuestTargetHex()
    {
    }

    public NavMeshQuestTargetHex(HexCoord hexCoord, CoverTypes coverType, bool reached) =>
        (HexCoord, CoverType, Reached) = (hexCoord, coverType, reached);

    [JsonProperty("Pos")]
    public HexCoord HexCoord { get; private set; }

    /// <summary>The cover over which it is reached.</summary>
    [JsonProperty("SurfaceType")]
    public CoverTypes CoverType { get; private set; }

    [JsonProperty]
    public bool Reached { get; private set; }

    public void ReachTarget() => Reached = true;

    /// <summary>
    /// The copy has its own Reached, so reaching one leaves the other as it was. Records compare by
    /// reference, so a copy does not equal the record it came from.
    /// </summary>
    public NavMeshQuestTargetHex Copy() => (NavMeshQuestTargetHex)MemberwiseClone();
}
