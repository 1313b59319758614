namespace Oskavel.Game.Features.Skills.Lessons;

public sealed class HintTutorialStep()
    : SkillIntroductionStep(SkillTypes.Hint, blackOutSize: 0.15f, "tutorial_hint_1", "tutorial_hint_2", "tutorial_hint_3");
