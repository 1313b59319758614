/*
 * Introduces the chameleon with a single message, whose end completes the step.
 */
namespace Oskavel.Game.Features.Skills.Lessons;

public sealed class ChameleonBoosterIntroduceTutorialStep()
    : SkillIntroductionStep(SkillTypes.Chameleon, "tutorial_chameleon_skill");
