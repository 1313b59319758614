/*
 * Adds one predefined tile to the tail of the hand once a super-part tile has been added to it.
 * That addition sets _canStart and tries to start the step, which then runs DealTile and completes
 * itself.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>Shows nothing. It deals a tile of two covers behind the first super-part tile, for the player to fill the blueprint with.</summary>
public sealed class DetectSuperTileSpawnTutorialStep : TutorialStep
{
    private bool _canStart;

    private TilesHand Hand => field ??= Runtime.Current.World.Require<TilesHand>();

    public override bool CanStartStep() => _canStart && _gameManager.Session.Value != null;

    protected override void OnInitializeStep()
    {
        // A super-part tile of one session must not start the step in the next, so each change of
        // session clears the flag.
        On(_gameManager.Session, _ => _canStart = false);
        On(Hand.Tiles.Added.Where(static added => added.Value.SuperTileHexData != null), _ =>
        {
            _canStart = true;
            TryToStartStep();
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        After(0, DealTile); // The hand may still be filling.
    }

    private void DealTile()
    {
        // Any cover of the level's rule except Town, which the tile has anyway. Without a session
        // this is None: no tile is dealt, but the step still completes.
        CoverTypes other = _gameManager.Session.Value?.GenerationRule.GetCoversList().FindAll(cover => cover != CoverTypes.Town).RandomElement() ?? CoverTypes.None;
        if (other != CoverTypes.None)
        {
            // The two patterns complement each other, so each of the six places is marked for
            // exactly one of the covers.
            Hand.AddTileToTail(Hand.Generator.Generator.GeneratePredefineTile(
                [new PredefinedHexData { CoverType = CoverTypes.Town, Pattern = "000111" }, new PredefinedHexData { CoverType = other, Pattern = "111000" }]));
        }

        CompleteStep();
    }
}
