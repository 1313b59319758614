namespace Oskavel.Game.Features.Skills.Lessons;

public sealed class StashAlterTutorialStep()
    : SkillIntroductionStep(SkillTypes.Stash, blackOutSize: 0.15f, "tutorial_stash_1", "tutorial_stash_2", "tutorial_stash_3");
