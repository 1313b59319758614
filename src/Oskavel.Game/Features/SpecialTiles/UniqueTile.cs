using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>A one-of-a-kind tile of a biome.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UniqueTile
{
    public UniqueTile()
    {
    }

    public UniqueTile(string name, string unlockKey, int effectRadius) => (Name, UnlockKey, EffectRadius) = (name, unlockKey, effectRadius);

    /// <summary>The localisation code of its name.</summary>
    [JsonProperty]
    public string Name { get; set; } = "";

    /// <summary>Its id: the key of its unlock, its template and its rarity.</summary>
    [JsonProperty]
    public string UnlockKey
    {
        get;
        set => field = value?.Trim() ?? "";
    } = "";

    [JsonProperty("Cover")]
    public CoverTypes CoverType { get; set; }

    /// <summary>How many hexes far its effect reaches.</summary>
    [JsonProperty]
    public int EffectRadius { get; set; }
}
