/*
 * Holds one observable visibility flag for each part of the interface that can be hidden, and one
 * for each skill. Setters write the private value, and the parts watch it through a read-only
 * view, so they need no call of their own. Everything starts visible. The skill flags are created
 * on first use, by whichever of reader or writer comes first.
 */
using Oskavel.Engine.Streams;
using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Ui.Framework;

/// <summary>What tutorials and developers hide. The parts of the interface follow these flags.</summary>
public sealed partial class UIManager
{
    private readonly ReactiveValue<bool> _confirmUiIsVisible = new(true);
    private readonly ReactiveValue<bool> _settingsButtonIsVisible = new(true);
    private readonly ReactiveValue<bool> _menuButtonIsVisible = new(true);
    private readonly ReactiveValue<bool> _bonusViewIsVisible = new(true);
    private readonly ReactiveValue<bool> _bonusClaimAllIsVisible = new(true);
    private readonly ReactiveValue<bool> _galleryButtonIsVisible = new(true);
    private readonly Dictionary<SkillTypes, ReactiveValue<bool>> _skillsVisibleStates = [];

    public ReadOnlyReactiveValue<bool> ConfirmUiIsVisible => _confirmUiIsVisible;

    /// <summary>The pause and the settings button. Hidden here means that they can't be pressed.</summary>
    public ReadOnlyReactiveValue<bool> SettingsButtonIsVisible => _settingsButtonIsVisible;

    public ReadOnlyReactiveValue<bool> MenuButtonIsVisible => _menuButtonIsVisible;

    public ReadOnlyReactiveValue<bool> BonusViewIsVisible => _bonusViewIsVisible;

    public ReadOnlyReactiveValue<bool> BonusClaimAllIsVisible => _bonusClaimAllIsVisible;

    public ReadOnlyReactiveValue<bool> GalleryButtonIsVisible => _galleryButtonIsVisible;

    public void SetConfirmUiVisible(bool isVisible) => _confirmUiIsVisible.Value = isVisible;

    /// <summary>
    /// OnStart writes true to this flag and to the menu button's, so a value set before then is
    /// lost.
    /// </summary>
    public void SetSettingsButtonIsVisible(bool isVisible) => _settingsButtonIsVisible.Value = isVisible;

    public void SetMenuButtonIsVisible(bool isVisible) => _menuButtonIsVisible.Value = isVisible;

    public void SetBonusViewIsVisible(bool isVisible) => _bonusViewIsVisible.Value = isVisible;

    public void SetBonusClaimAllIsVisible(bool isVisible) => _bonusClaimAllIsVisible.Value = isVisible;

    public void SetGalleryButtonIsVisible(bool isVisible) => _galleryButtonIsVisible.Value = isVisible;

    public void SetSkillVisible(SkillTypes skillType, bool isVisible) => SkillState(skillType).Value = isVisible;

    /// <summary>
    /// Gives the stored object and not a snapshot, so a subscriber also hears of later
    /// SetSkillVisible calls.
    /// </summary>
    public ReadOnlyReactiveValue<bool> GetSkillVisibleStateReactive(SkillTypes skillType) => SkillState(skillType);

    public bool GetSkillVisibleState(SkillTypes skillType) => SkillState(skillType).Value;

    /// <summary>
    /// Reader and writer must share one object for a skill. If SetSkillVisible(skill, false) comes
    /// first, the flag is created as true, turned to false and kept, and a later reader gets false.
    /// </summary>
    private ReactiveValue<bool> SkillState(SkillTypes skillType)
    {
        if (!_skillsVisibleStates.TryGetValue(skillType, out ReactiveValue<bool>? state))
            _skillsVisibleStates[skillType] = state = new ReactiveValue<bool>(true);
        return state;
    }
}
