/*
 * Highlights the current tile of the hand and explains it, then completes after a pause. Several
 * events prompt a try, and CanStartStep lets one through only during play and with a super-part
 * tile as the current one.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>Explains the first super-part tile when it becomes the hand's current one.</summary>
public sealed class FocusOnHandSuperTileTutorialStep : TutorialStep
{
    private TilesHand Hand => field ??= Runtime.Current.World.Require<TilesHand>();

    public override bool CanStartStep() => IsPlaying && Hand.GetCurrentTile()?.SuperTileHexData != null;

    protected override void OnInitializeStep()
    {
        // The tile may become current before play begins or after it, so both kinds of change have
        // to prompt a try.
        StartOn(_gameManager.OnSessionStartedAsObservable());
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
        StartOn(Hand.CurrentTile);
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HighlightCurrentTile(0.2f);
        Say("tutorial_super_tile_hand", TextBoxPosition.Up, then: () => After(MessagePause, CompleteStep));
    }
}
