using Oskavel.Engine.App;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>Gives a reason for the first choice among several blueprints, below the card that lists them. The choice ends it.</summary>
public sealed class SuperTileSelectionTutorialStep : TutorialStep
{
    private SuperTilesManager Manager => field ??= Runtime.Current.World.Require<SuperTilesManager>();

    private ConfirmUI? Bar => field ??= Runtime.Current.World.Find<ConfirmUI>(includeInactive: true);

    protected override bool IsLightForUse => true;

    public override bool CanStartStep() =>
        IsPlaying
        && Bar?.State.Value == ConfirmUI.States.SuperTileSelection
        && _gridBehaviour.CurrentGameHex.Value?.HexCoverData?.SuperTileHexData?.SelectionOptions.Count > 1;

    protected override void OnInitializeStep()
    {
        StartOn(_gridBehaviour.CurrentGameHex.WhereNotNull().DelayFrame(1)); // The bar follows the same value.
        StopOn(_gridBehaviour.CurrentGameHex.Where(static hex => hex == null));
        CompleteOn(Manager.IsPlacingAllowed.Where(static isChosen => isChosen)); // Its text must not cover the button that comes next.
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        if (Runtime.Current.World.Find<CardBesideBoard>() is { } place)
            Highlight(place.Card);
        Say("tutorial_super_tile_choose", TextBoxPosition.Bottom, then: CompleteStep);
    }
}
