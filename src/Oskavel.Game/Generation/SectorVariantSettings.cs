using Newtonsoft.Json;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Generation;

/// <summary>The ways to split a tile that hold for a range of turns.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class SectorVariantSettings
{
    /// <summary>The first and the last turn.</summary>
    [JsonProperty]
    public Vec2Int TurnsRange { get; set; } = new(0, 999);

    [JsonProperty]
    public List<SectorVariant> SectorVariants { get; set; } = [];
}
