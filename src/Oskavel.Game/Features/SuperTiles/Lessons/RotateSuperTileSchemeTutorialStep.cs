using Oskavel.Engine.App;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>Explains turning a blueprint and choosing again, once the first chosen one lies on the board.</summary>
public sealed class RotateSuperTileSchemeTutorialStep : TutorialStep
{
    private const float Pause = 0.3f;

    private SuperTilesManager Manager => field ??= Runtime.Current.World.Require<SuperTilesManager>();

    public override bool CanStartStep() => IsPlaying && Manager.CurrentSuperTile.Value != null;

    protected override void OnInitializeStep()
    {
        StartOn(Manager.CurrentSuperTile.WhereNotNull());
        StopOn(_gridBehaviour.CurrentGameHex.Where(static hex => hex == null));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Say("tutorial_super_tile_turn", TextBoxPosition.Up, then: () => After(Pause, SecondStep));
    }

    private void SecondStep()
    {
        // Without a choice, nothing leads back to it.
        if (Runtime.Current.World.Find<ConfirmUI>() is not { ControlButton.Object.IsActive: true } bar)
        {
            CompleteStep();
            return;
        }

        Highlight(Over(bar.GetSelectionButtonPosition), 0.15f);
        Say("tutorial_super_tile_choose_again", TextBoxPosition.Up, then: CompleteStep);
    }
}
