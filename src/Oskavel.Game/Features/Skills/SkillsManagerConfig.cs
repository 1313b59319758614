using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Skills.Recharge;

namespace Oskavel.Game.Features.Skills;

public sealed class SkillsManagerConfig : ToggleManagerConfigBase
{
    private List<SkillTypes>? _blockedSkills;
    private List<SkillPriceSettings>? _priceSettings;

    public EraserConfig Eraser { get; set; } = new();

    public StashConfig Stash { get; set; } = new();

    public SkillConfig Hint { get; set; } = new();

    public SkillConfig Chameleon { get; set; } = new();

    /// <summary>The charges with which a skill begins a level, without its perk.</summary>
    public int BaseSkillCharges { get; set; } = 1;

    /// <summary>Skills that the player never gets, unless a remote setting has another list.</summary>
    public List<SkillTypes> DefaultBlockedSkills { get; set; } = [];

    /// <summary>What global charges cost, unless a remote setting has another list.</summary>
    public List<SkillPriceSettings> DefaultSkillsPriceSettings { get; set; } = [];

    /// <summary>The id of the shop's product that is shown with a recharge offer.</summary>
    public string SkillAddPopupOfferPlacement { get; set; } = "SkillAddPopupOfferPlacement";

    /// <summary>Whether charges are kept from level to level.</summary>
    public bool IsGlobal { get => Remote?.game_feature_skills_is_global.IsOn() ?? field; set; }

    public SkillConfig GetSkillConfig(SkillTypes type) => type switch
    {
        SkillTypes.Eraser => Eraser,
        SkillTypes.Stash => Stash,
        SkillTypes.Hint => Hint,
        SkillTypes.Chameleon => Chameleon,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    public string GetSkillUnlockKey(SkillTypes type) => GetSkillConfig(type).UnlockKey;

    public IReadOnlyList<SkillTypes> GetBlockedSkills() => _blockedSkills ??=
        RemoteRecords.Read<List<SkillTypes>>(Remote?.game_feature_skills_blocked) ?? DefaultBlockedSkills;

    public bool IsSkillBlocked(SkillTypes type) => GetBlockedSkills().Contains(type);

    public IReadOnlyList<SkillPriceSettings?> GetSkillPriceSettings() => _priceSettings ??=
        RemoteRecords.Read<List<SkillPriceSettings>>(Remote?.game_feature_skills_price_settings)
        ?? DefaultSkillsPriceSettings;

    /// <summary>Null for a skill that is not listed.</summary>
    public SkillPriceSettings? GetSkillPriceSettings(SkillTypes type) => GetSkillPriceSettings().FirstOrDefault(settings => settings?.SkillType == type);
}
