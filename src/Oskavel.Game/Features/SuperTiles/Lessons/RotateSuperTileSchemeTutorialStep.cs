using Oskavel.Engine.App;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>
/// Explains turning a blueprint and choosing again, once a <see cref="SuperTileSelectionPopup"/> has closed. It is not among the
/// lessons that ship.
/// </summary>
public sealed class RotateSuperTileSchemeTutorialStep : TutorialStep
{
    private const float Pause = 0.3f;

    private bool _canStartStep;

    public override bool CanStartStep() => _canStartStep;

    protected override void OnInitializeStep() => On(PopupManager.OnPopupClosed.Where(static popup => popup is SuperTileSelectionPopup), _ =>
    {
        _canStartStep = true;
        TryToStartStep();
    });

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Say("tutorial_super_tile_turn", then: () => After(Pause, SecondStep));
    }

    private void SecondStep()
    {
        Highlight(Over(Runtime.Current.World.Require<ConfirmUI>(includeInactive: true).GetSelectionButtonPosition), 0.15f);
        Say("tutorial_super_tile_choose_again", TextBoxPosition.Up, then: CompleteStep);
    }
}
