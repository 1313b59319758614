using R3;

namespace Oskavel.Game.Features.Skills.Views;

/// <summary>While the last hint is shown, a press shows its slot again.</summary>
public sealed class HintSkillButton : SkillButtonBase
{
    protected override Observable<bool> ObserveIsEmpty(SkillBase skill) =>
        base.ObserveIsEmpty(skill).CombineLatest(((HintSkill)skill).IsHintShown, static (isEmpty, isHintShown) => isEmpty && !isHintShown);
}
