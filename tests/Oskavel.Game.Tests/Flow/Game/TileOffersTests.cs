/*
 * Plays an Endless land to its last tile and checks which popup offers more, when it closes, and
 * that granted tiles survive a sudden quit. UseLastTile brings the land to that point, and the
 * tests then tap buttons by their text and let time run. The outcome is read from the names of the
 * open popups and from the session's tiles and state. The last test carries on in a second game,
 * built from what the first leaves behind.
 */
using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>An endless land, which is lost for good when its player declines more tiles without having any.</summary>
public sealed class TileOffersTests : IDisposable
{
    private readonly KillableGame _run = KillableGame.InEndlessLand();

    /// <summary>
    /// Type names of the popups now in the world, so that one comparison also catches a popup too
    /// many.
    /// </summary>
    private string[] Open => [.. _run.World.FindAll<Popup>().Select(popup => popup.GetType().Name)];

    private int Tiles => _run.Session.GetResourceCount(SessionResourceTypes.Tiles);

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_asks_for_tiles_while_the_last_stars_fly_is_offered_them_once_at_a_time(bool isWatched)
    {
        // The pickup is spawned before the last tile goes, and the tap on the plus follows as soon
        // as it has left the board.
        _run.Board.SpawnScorePickUp(new Vector3(4, 0, 0), CoverTypes.Town, 6, bornGameTime: 0, exactLocation: true);
        UseLastTile();
        _run.Game.StepUntil(() => !_run.Board.Pickups.Any());
        _run.Game.Tap("+");
        _run.Game.Play(5);
        Open.ShouldBe([nameof(TilesAddPopup)]);

        _run.Game.Tap(isWatched ? "Watch" : "Close");
        _run.Game.Play(7);
        // Watching brings 20 tiles and leaves no popup. Closing the first offer leads to the
        // second one, and the session is still in play with 0 tiles.
        Open.ShouldBe(isWatched ? [] : [nameof(LevelEndAdsPopup)]);
        (Tiles, _run.Session.State.Value).ShouldBe((isWatched ? 20 : 0, Session.States.Game));
    }

    [Fact]
    public void The_offer_to_go_on_closes_when_a_tile_comes_from_elsewhere()
    {
        // Copied while the hand still has a current tile, and with a new id so that it counts as a
        // tile of its own.
        HexCoverData bought = _run.Hand.GetCurrentTile()!.CopyWithNewId();
        UseLastTile();
        _run.Game.Play(1);
        Open.ShouldBe([nameof(LevelEndAdsPopup)]);
        _run.Play(() => _run.Manager.GiveTileToHead(bought, "shop"));
        _run.Game.Play(1);

        Open.ShouldBeEmpty();
        (Tiles, _run.Session.State.Value, _run.Manager.GameState.Value).ShouldBe((1, Session.States.Game, GameStates.Game));
    }

    [Fact]
    public void Tiles_that_were_asked_for_are_there_however_soon_the_program_is_closed()
    {
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, true);
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 1);
        int before = Tiles;
        _run.Game.Tap("+");
        _run.Game.Play(1);
        _run.Game.Tap("Watch");
        // Quits right after the tap, with no time played in between, so the tiles and the spent
        // ticket must already be kept for the next game.
        _run.Game.Runtime.Events.Quit();

        using KillableGame next = KillableGame.After(_run.LeaveBehind());
        next.Game.Play(3);
        (next.Session.GetResourceCount(SessionResourceTypes.Tiles), GameModel.AmountOf(GameResourceTypes.SkipTicket)).ShouldBe((before + 20, 0));
    }

    private void UseLastTile()
    {
        // Setting the count to 1 makes the one placement that follows bring it to 0.
        _run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        _run.Play(_run.Place);
    }
}
