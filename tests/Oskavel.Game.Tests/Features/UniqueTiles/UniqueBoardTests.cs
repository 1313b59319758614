/*
 * Tests how landmark tiles behave on the board: what they preview and pay, when they are dealt,
 * and what survives a killed game. Tests built on the fixture call Start first and then Place,
 * which previews a tile, confirms it and compares the stars paid with the stars promised. The save
 * test instead runs two KillableGame instances in turn, the second starting from the directory
 * that the first left behind.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;

namespace Oskavel.Game.Tests.Features.UniqueTiles;

public sealed class UniqueBoardTests : UniqueTilesFixture
{
    /// <summary>
    /// The lighthouse goes down at step 3 and reaches two cells. In mode 1 it pays 2 for the tiles
    /// at steps 1 and 2, then 1 each for steps 4 and 5. Step 6 is three cells away and pays 0. In
    /// mode 0 the same row pays nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void In_radius_mode_a_landmark_previews_and_pays_a_star_for_each_tile_in_reach(int mode, int star)
    {
        Start($"\"game_unique_tiles_mode\": {mode}");
        Uniques.SetEnable(false, devLockState: false);
        Uniques.SetEnable(true, devLockState: false);

        int[] paid = [.. Enumerable.Range(0, 7).Select(step => Place(step, step == 3 ? Uniques.GetUniqueCoverData(Lighthouse)! : Land(step)))];

        paid.ShouldBe([0, 0, 0, 2 * star, star, star, 0]);
    }

    [Fact]
    public void A_landmark_that_is_erased_gets_no_preview_and_pays_no_more()
    {
        Start();
        Place(0, Land(0));
        Place(1, Uniques.GetUniqueCoverData(Lighthouse)!);
        Player.Board.ChangeMode(GridModes.Removing);

        Player.Tap(Player.Board.StartGridPosition + new HexCoord(1, 0));

        Player.Manager.CreateMode.Value.ShouldBe(CreateModes.Removing);
        (Uniques.UniqueEffects.Count, World.Require<UniqueEffectDrawer>().IndicatorCount).ShouldBe((0, 0));
        Player.Manager.ApplyGameHexManipulation();
        Uniques.PlacedUniqueTilesDict.ShouldBeEmpty();
    }

    [Fact]
    public void Only_unlocked_tiles_that_are_not_in_play_are_dealt_up_to_the_limit()
    {
        // The only entry covers levels 5 to 9 while the fixture plays level 2, yet the checks
        // below expect a limit of one tile in play.
        Start("""
            "game_feature_unique_tiles_session_max_count_data": "[{'LevelType': 0, 'Settings': [{'LevelsRange': {'x': 5, 'y': 9}, 'LimitSize': 1}]}]"
            """);
        Uniques.GenerateUniqueTile(forced: true).ShouldBeNull();
        Uniques.UnlockAllUniqueTiles();
        Uniques.GenerateUniqueTile(forced: false).ShouldBeNull("It is too early.");

        HexCoverData rarest = Uniques.GenerateUniqueTile(forced: true)!;
        World.Require<RarityManager>().Config.GetUniqueTileRarity(rarest.GetCoverUnlockKey()).ShouldBe(RarityType.Epic);
        Uniques.CanGenerate().ShouldBeTrue();
        Place(0, rarest);

        // The limit counts placed tiles: CanGenerate was still true while the rarest tile was only
        // dealt. A forced deal passes the limit but must not repeat the landmark in play.
        Uniques.CanGenerate().ShouldBeFalse();
        Uniques.GenerateUniqueTile(forced: true)!.GetCoverUnlockKey().ShouldNotBe(rarest.GetCoverUnlockKey());
    }

    [Theory]
    [InlineData(Mill, 1)]
    [InlineData("landmark_gone", 0)]
    public void A_saved_level_goes_on_with_the_landmarks_that_the_content_still_has(string key, int known)
    {
        DirectoryInfo left;
        using (var first = new KillableGame())
        {
            var uniques = first.World.Require<UniqueTilesManager>();
            HexCoverData tile = uniques.GetUniqueCoverData(Mill)!;
            // The key is changed before the tile is placed, so the save names a landmark that the
            // content lacks. The second game must then track no landmark, but keep the tile on the
            // board: one restored and one new make 2.
            tile.Elements[0].UnlockKey = tile.Elements[0].CoverName = key;
            first.Hand.AddTileToHead(tile);
            first.Place();
            uniques.SetEnable(true, devLockState: true);
            GameModel.SetIntParam(GameKeys.Unique.SessionUnlockedTilesCounter, 2);
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        var restored = second.World.Require<UniqueTilesManager>();
        restored.SetEnable(true, devLockState: false);
        (restored.PlacedUniqueTilesDict.Count, Stored(GameKeys.Unique.SessionUnlockedTilesCounter)).ShouldBe((known, 2));
        second.Place();
        second.Board.GetPlacedTilesCount().ShouldBe(2);
    }

    /// <summary>Neighbours in the row differ, so that no side pays.</summary>
    private static HexCoverData Land(int step) =>
        EmptyBoardFixture.Tile(CoverRarityTypes.Common, (step % 2 == 0 ? CoverTypes.Field : CoverTypes.Forest, 6));

    /// <summary>Places a tile in a straight row. Returns the stars that it paid, after comparing them with its preview.</summary>
    private int Place(int step, HexCoverData tile)
    {
        int before = Stars;
        Player.Hand.AddTileToHead(tile);
        Player.Manager.CreateHex((Player.Board.StartGridPosition + new HexCoord(step, 0)).WorldPosition(), tile, 0, isMoving: false).ShouldBeTrue();
        // The indicator count equals the sum of the amounts, so each indicator stands for one
        // star. CurrentReward must match too, which holds only while nothing but the landmark
        // pays.
        int promised = Uniques.UniqueEffects.Sum(effect => effect.EffectAmount);
        (World.Require<UniqueEffectDrawer>().IndicatorCount, Player.Session.CurrentReward.Value).ShouldBe((promised, promised));

        Player.Manager.ApplyGameHexManipulation();
        Game.Step(2);

        // The preview must be gone after confirming, or the next call would count old effects
        // again.
        Uniques.UniqueEffects.ShouldBeEmpty();
        (Stars - before).ShouldBe(promised);
        return promised;
    }
}
