using Newtonsoft.Json;

namespace Oskavel.Game.Features.Talents;

/// <summary>The authored part of one perk. Its "Type" decides which subclass is read.</summary>
[JsonConverter(typeof(PerkConfigConverter))]
public abstract class PerkConfigBase
{
    public string NameKey { get; set; } = "";

    /// <summary>The text code of what the perk does, without numbers.</summary>
    public string DescKey { get; set; } = "";

    /// <summary>The text code of what one level adds.</summary>
    public string InfoKey { get; set; } = "";

    /// <summary>The text code of the description that takes the present values as arguments.</summary>
    public string InfoKeyCombined { get; set; } = "";

    public string UnlockKey { get; set; } = "";

    public int MaxLevel { get; set; } = 5;

    public PerkUsageTypes PerkUsageType { get; set; }

    [JsonProperty]
    private PerkTypes Type { get; set; }

    public PerkTypes GetPerkType() => Type;

    public abstract PerkBase CreatePerk();
}
