/*
 * Supplies the hint's three messages, plus the texts for after the press and the use.
 */
namespace Oskavel.Game.Features.Skills.Lessons;

public sealed class HintTutorialStep : SkillIntroductionStep
{
    public HintTutorialStep()
        : base(SkillTypes.Hint, "tutorial_hint_1", "tutorial_hint_2", "tutorial_hint_3") =>
        (PressedMessage, UsedMessage) = ("tutorial_hint_use", "tutorial_hint_used");
}
