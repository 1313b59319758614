namespace Oskavel.Game.Features.Skills.Lessons;

public sealed class EraserAlterTutorialStep()
    : SkillIntroductionStep(SkillTypes.Eraser, blackOutSize: 0.15f, "tutorial_eraser_1", "tutorial_eraser_2", "tutorial_eraser_3");
