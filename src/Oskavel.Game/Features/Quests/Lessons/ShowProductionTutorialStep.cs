using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Book;
using R3;

namespace Oskavel.Game.Features.Quests.Lessons;

/// <summary>Opens the picture book about buildings when the first quest tile has been placed. It doesn't wait for the book to close.</summary>
public sealed class ShowProductionTutorialStep : TutorialStep
{
    private bool _productionPlaced;

    public override bool CanStartStep() => IsPlaying && _productionPlaced;

    protected override void OnInitializeStep() =>
        StartOn(_gridBehaviour.OnAfterGameHexPlaced.Where(static hex => hex.HexCoverData?.HexQuestData != null).Do(_ => _productionPlaced = true));

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _popupManager.Open<TutorialPopup, TutorialPopupStepTypes>(TutorialPopupStepTypes.ProductionBuildings);
        After(0, CompleteStep);
    }
}
