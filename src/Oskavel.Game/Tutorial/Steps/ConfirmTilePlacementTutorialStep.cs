using Oskavel.Engine.App;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Points at the button that places the first tile of a board.</summary>
public sealed class ConfirmTilePlacementTutorialStep : TutorialStep
{
    private const float FingerDelay = 0.1f;

    // The board's hexes include the pending one.
    public override bool CanStartStep() =>
        IsPlaying && _gameManager.CreateMode.Value == CreateModes.Creating && _gridBehaviour.GameHexes.Count == 1;

    public override void CompleteStep()
    {
        _gridBehaviour.UpdateAllBoundCells();
        base.CompleteStep();
    }

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.CreateMode);
        StopOn(_gameManager.OnCellPlacementCanceledAsObservable());
        On(_gridBehaviour.OnGameHexPlacedAsObservable(), _ => CompleteStep()); // Who has found the button needs no lesson about it.
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.SetViewInput(false);
        Switches.SetCancelButton(false);
        SetRecycleButtonEnabled(false);
        Say("tutorial_confirm", TextBoxPosition.Up);
        After(FingerDelay, () =>
        {
            if (Runtime.Current.World.Find<ConfirmUI>() is { } bar)
                ShowTaps(Over(bar.GetApplyButtonPosition));
        });
    }
}
