using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>Explains the choice once a <see cref="SuperTileSelectionPopup"/> has opened. It is not among the lessons that ship.</summary>
public sealed class SuperTileSelectionPopupTutorialStep : TutorialStep
{
    private bool _canStart;

    public override bool CanStartStep() => _canStart;

    protected override void OnInitializeStep() => On(PopupManager.OnPopupOpened.Where(static popup => popup is SuperTileSelectionPopup), _ =>
    {
        _canStart = true;
        TryToStartStep();
    });

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Say("tutorial_super_tile_choose", then: CompleteStep);
    }
}
