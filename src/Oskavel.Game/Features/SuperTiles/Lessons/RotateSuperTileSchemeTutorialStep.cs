using Oskavel.Engine.App;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>Explains turning a blueprint and choosing again, once the first chosen one lies on the board.</summary>
public sealed class RotateSuperTileSchemeTutorialStep : TutorialStep
{
    private bool _isAtButton;

    private SuperTilesManager Manager => field ??= Runtime.Current.World.Require<SuperTilesManager>();

    protected override bool StopsWhenDone => true;

    public override bool CanStartStep() => IsPlaying && Manager.CurrentSuperTile.Value != null;

    protected override void OnInitializeStep()
    {
        StartOn(Manager.CurrentSuperTile.WhereNotNull());

        // It is placed or taken back, or the player has pressed the button that leads back to the choice.
        On(Manager.CurrentSuperTile.Where(superTile => superTile == null && Started), _ => EndWithBlueprint());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _isAtButton = false;
        Say("tutorial_super_tile_turn", TextBoxPosition.Up, then: GoOn);
        _gridBehaviour.OnGameHexRotatedAsObservable().Take(1).Where(_ => !_isAtButton && !CurrentTextBox!.IsHidden)
            .Subscribe(_ => FallSilent(GoOn))
            .AddTo(_runDisposable);

        void GoOn() => After(MessagePause, PointToButton);
    }

    private void EndWithBlueprint()
    {
        if (_isAtButton)
            CompleteStep();
        else
            StopStep();
    }

    private void PointToButton()
    {
        // The player is still turning the blueprint, or has to turn it on.
        if (_inputManager.IsPressed || !Manager.IsPlacingAllowed.Value)
        {
            After(MessagePause, PointToButton);
            return;
        }

        // Without a choice, nothing leads back to it.
        if (Runtime.Current.World.Find<ConfirmUI>() is not { ControlButton.Object.IsActive: true } bar)
        {
            CompleteStep();
            return;
        }

        _isAtButton = true;
        Highlight(Over(bar.GetSelectionButtonPosition), 0.15f);
        Say("tutorial_super_tile_choose_again", TextBoxPosition.Up, then: CompleteStep);
    }
}
