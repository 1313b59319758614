namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Presents the hint once there are several places to choose from.</summary>
public sealed class HintTutorialStep : SkillIntroductionStep
{
    private const int FewestTiles = 3;

    public HintTutorialStep()
        : base(SkillTypes.Hint, "tutorial_hint_1", "tutorial_hint_2", "tutorial_hint_3") =>
        (UseMessage, UsedMessage) = ("tutorial_hint_use", "tutorial_hint_used");

    public override bool CanStartStep() => base.CanStartStep() && _gridBehaviour.GameHexes.Count >= FewestTiles;
}
