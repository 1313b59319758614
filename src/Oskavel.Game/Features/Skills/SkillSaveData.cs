using Newtonsoft.Json;

namespace Oskavel.Game.Features.Skills;

/// <summary>How a skill is saved with a level.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(SkillsJsonSerializationConverter))]
public abstract class SkillSaveData(SkillTypes skillType, int usages, int charges)
{
    [JsonProperty]
    public SkillTypes SkillType { get; } = skillType;

    /// <summary>The same under the name that older readers look for.</summary>
    [JsonProperty("Type", Order = 1)]
    internal SkillTypes Kind => SkillType;

    [JsonProperty("Usages")]
    public int UsagesCount { get; private set; } = usages;

    [JsonProperty("Charges")]
    public int ChargesCount { get; private set; } = charges;
}
