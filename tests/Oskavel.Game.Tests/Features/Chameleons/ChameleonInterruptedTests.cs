/*
 * Checks that the preview a pending tile casts on a chameleon never outlives an interruption, and
 * that counts and pay stay right. One test kills a running game and resumes a second one from the
 * directory it left; the others use ChameleonFixture to leave and continue a level, or to run out
 * of tiles. The local Put leaves its tile pending, so a tile counts as laid only after
 * ApplyGameHexManipulation.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Save;

namespace Oskavel.Game.Tests.Features.Chameleons;

public sealed class ChameleonInterruptedTests
{
    private const string Untouched = "** ** ** ** ** **";

    private static readonly HexCoord Middle = HexCoord.Zero;

    [Theory]
    [InlineData(CoverTypes.Forest)]
    [InlineData(CoverTypes.Chameleon)]
    public void Killed_while_a_tile_is_pending_the_game_resumes_without_its_preview(CoverTypes pending)
    {
        DirectoryInfo left;
        Dictionary<string, string> counts;
        using (var first = new KillableGame(SwitchOn))
        {
            // Middle shows water on side 0 from the confirmed neighbour. The third tile lies on
            // side 1, where a forest would show as "Fo" if its preview were saved.
            Put(first, Middle, CoverTypes.Chameleon);
            first.Manager.ApplyGameHexManipulation();
            Put(first, Middle.Neighbor(0), CoverTypes.Water);
            first.Manager.ApplyGameHexManipulation();
            // Raises SpawnedCount to 1, so that the comparison after the resume has a spawn to
            // lose.
            first.World.Require<ChameleonManager>().Generate(forced: true);
            Put(first, Middle.Neighbor(1), pending);
            // Taken while the third tile is pending. PlacedInSessionCount is 1 even when that tile
            // is a chameleon, since it has not been confirmed.
            counts = first.World.Require<ChameleonManager>().ExportSaveData();
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);

        // The pending tile is gone from the board and has to be back in the hand as a whole tile.
        second.Board.GameHexes.Count.ShouldBe(2);
        ChameleonFixture.SidesOf(second.Board, Middle).ShouldBe("Wa ** ** ** ** **");
        second.Hand.GetCurrentTile()!.ToString().ShouldBe($"{pending}:6");
        second.World.Require<ChameleonManager>().ExportSaveData().ShouldBe(counts);
        (counts["SpawnedCount"], counts["PlacedInSessionCount"]).ShouldBe(("1", "1"));
    }

    [Fact]
    public void A_level_that_is_left_while_a_tile_is_pending_goes_on_without_its_preview()
    {
        using var level = new ChameleonFixture();
        level.Place(Middle, CoverTypes.Chameleon);
        level.Put(Middle.Neighbor(0), (CoverTypes.Town, 6));

        level.Manager.ExitToMainMenu("");
        level.Game.StepUntilInRealTime(() => level.Manager.GameState.Value == GameStates.MainMenu, seconds: 0.1f);
        level.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        level.Game.StepUntilInRealTime(() => level.Manager.GameState.Value == GameStates.Game, seconds: 0.1f);

        level.SidesOf(Middle).ShouldBe(Untouched);
        level.Place(Middle.Neighbor(0), CoverTypes.Chameleon);
        // One from before the exit and one from now, so the count survives leaving and continuing.
        level.Chameleons.PlacedSessionChameleonCount.ShouldBe(2);
    }

    [Fact]
    public void As_the_last_tile_it_pays_once_and_the_level_runs_out()
    {
        using var level = new ChameleonFixture();
        level.Place(Middle, CoverTypes.Forest);
        level.Player.Session.SetResource(SessionResourceTypes.Tiles, 1);

        // The chameleon's side 0 faces the forest and earns the single star. The wait then ends
        // either with the revive offer or with the game state changing, as both mean that the
        // tiles have run out.
        level.Place(Middle.Neighbor(3), CoverTypes.Chameleon);
        level.Game.StepUntil(() => level.Manager.IsReviveInProcess || level.Manager.GameState.Value != GameStates.Game, seconds: 0.1f);

        level.Player.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(1);
        level.SidesOf(Middle.Neighbor(3)).ShouldBe("Fo ** ** ** ** **");
    }

    /// <summary>
    /// Switches the feature on through a stored preference, whereas ChameleonFixture does it with a
    /// remote setting.
    /// </summary>
    private static void SwitchOn(Preferences store) => store.SetInt($"{nameof(ChameleonManager)}_Enabled", 1);

    private static void Put(KillableGame run, HexCoord place, CoverTypes cover)
    {
        HexCoverData tile = EmptyBoardFixture.Tile((cover, 6));
        run.Hand.AddTileToHead(tile);
        run.Manager.CreateHex(place.WorldPosition(), tile, 0, isMoving: false).ShouldBeTrue();
    }
}
