namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Presents the eraser once a tile has been placed that doesn't match all its neighbours.</summary>
public sealed class EraserAlterTutorialStep : SkillIntroductionStep
{
    private bool _hasMisfit;

    public EraserAlterTutorialStep()
        : base(SkillTypes.Eraser, "tutorial_eraser_1", "tutorial_eraser_2", "tutorial_eraser_3") =>
        (PressedMessage, UsedMessage) = ("tutorial_eraser_use", "tutorial_eraser_used");

    public override bool CanStartStep() => base.CanStartStep() && _hasMisfit;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _hasMisfit = false);
        On(_gridBehaviour.OnConnectionResultsAsObservable(), result => _hasMisfit |= !result.HexConnections.All(IsMatch));
        base.OnInitializeStep();
    }
}
