namespace Oskavel.Game.Features.Skills.Lessons;

public sealed class ChameleonBoosterIntroduceTutorialStep()
    : SkillIntroductionStep(SkillTypes.Chameleon, blackOutSize: 0.15f, "tutorial_chameleon_skill");
