/*
 * Checks the life of a super tile: laying its blueprint, turning it, filling its hexes, being
 * paid, and coming through kills, exits and switching off. BuildingSite drives the game: Lay
 * leaves a blueprint pending, Found also places it, and Fill puts a fitting tile on the hexes that
 * are still empty. Completing a blueprint starts a payment that takes time, so tests call
 * AwaitPayments before they compare stars, tiles or the paid keys. Tests that resume kill one site
 * and build a second from the folder it leaves.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Features.SuperTiles;

public sealed class SuperTileBuildingTests
{
    /// <summary>
    /// For tests that rely on which hexes a blueprint covers: it then appears unturned even where
    /// it doesn't fit.
    /// </summary>
    private const string NoAutoRotation = "\"game_feature_supertiles_autorotation_enabled\": 0";

    /// <summary>
    /// An unturned windmill at Start requires Town there and Field at East and NorthEast.
    /// </summary>
    private static readonly HexCoord Start = HexCoord.Zero, East = new(1, 0), West = new(-1, 0), NorthEast = new(0, 1);

    [Fact]
    public void A_filled_blueprint_pays_once_also_when_it_is_erased_and_filled_again()
    {
        using var site = new BuildingSite();
        SuperTileModel mill = site.Found(Start);
        site.Place(East, CoverTypes.Field);
        // The tile was half Field and half Forest. Put on a hex that is already reserved, it
        // becomes the required cover for good, so even its original data has just Field.
        site.Board.GetGameHex(East)!.OriginalHexCoverData!.GetCoverTypes().ShouldBe([CoverTypes.Field]);
        mill.IsCompleted.Value.ShouldBeFalse();

        site.Fill(mill);
        // The finished building takes the place of its tiles, which are hidden until one of them
        // is erased.
        site.Board.GetGameHexHideProperty(Start).Value.ShouldBeTrue();
        (int stars, int tiles) = (site.Stars, site.Tiles);
        site.AwaitPayments();
        (site.Stars - stars, site.Tiles - tiles).ShouldBe((7, 3));

        site.Erase(East);
        site.Board.GetGameHexHideProperty(Start).Value.ShouldBeFalse();
        site.Fill(mill);
        // The blueprint counts as completed again, but its key has been used, so the list of
        // payments still has one entry.
        mill.IsCompleted.Value.ShouldBeTrue();
        site.AwaitPayments();
        site.Paid.ShouldBe([BuildingSite.Windmill]);

        foreach (HexCoord place in mill.WorldArea)
            site.Erase(place);
        // Once its last tile is gone, the super tile gives up its reserved hexes. The used key
        // stays in the save, so a new windmill can't be told from a paid one.
        site.Supers.SuperTiles.ShouldBeEmpty();
        site.Board.GetGridUser(East).ShouldBeNull();
        site.Board.ReservedHexCoords.ShouldBeEmpty();
        site.Supers.ExportSaveData().UsedKeys.ShouldBe([BuildingSite.Windmill]);
    }

    [Fact]
    public void Tiles_under_a_turning_blueprint_show_its_covers_and_keep_their_own()
    {
        using var site = new BuildingSite(NoAutoRotation);
        site.Place(Start, CoverTypes.Field);
        GameHex existing = site.Board.GetGameHex(Start)!;
        site.Lay(West, "lake_lodge");
        // The tile at Start is half Field and half Forest. The lodge requires Forest there, so the
        // tile shows Forest alone while the blueprint lies over it.
        existing.HexCoverData!.GetCoverTypes().ShouldBe([CoverTypes.Forest]);
        site.Supers.IsPlacingAllowed.Value.ShouldBeTrue();

        site.Manager.SetCurrentTileSextantRotation(1); // Now the hex that requires Water lies there.
        // The tile has no Water, so it can't meet the new demand: it shows its own covers again
        // and blocks the placing.
        existing.HexCoverData.ShouldBeSameAs(existing.OriginalHexCoverData);
        site.Supers.IsPlacingAllowed.Value.ShouldBeFalse();

        site.Manager.SetCurrentTileSextantRotation(0);
        site.Supers.IsPlacingAllowed.Value.ShouldBeTrue();
        site.Manager.CancelGameHexManipulation();
        // Cancelling has to give the tile back its own data, as the blueprint changed what it
        // showed while still pending.
        existing.HexCoverData.ShouldBeSameAs(existing.OriginalHexCoverData);
        site.Supers.CurrentSuperTile.Value.ShouldBeNull();
    }

    [Fact]
    public void A_blueprint_appears_turned_to_free_hexes_whichever_of_its_hexes_is_the_anchor()
    {
        using var site = new BuildingSite();
        site.Place(Start, CoverTypes.Water);
        // The anchor is the scheme's hex (1, 0), so that hex lies at East. Unturned, the scheme's
        // hex (0, 0) would fall on Start, where Water doesn't fit, and so the blueprint has to
        // turn.
        SuperTileModel mill = site.Lay(East, rotationOrigin: new HexCoord(1, 0));
        mill.WorldArea.ShouldContain(East);
        mill.WorldArea.ShouldNotContain(Start);
        site.Supers.IsPlacingAllowed.Value.ShouldBeTrue();

        int free = mill.SextantRotation;
        free.ShouldNotBe(0);
        site.Manager.RotateCurrentCell(1);
        // Six turns make a full circle, so the step after 5 is 0.
        mill.SextantRotation.ShouldBe((free + 1) % 6, "A drag turns the blueprint on from where it appeared.");
    }

    [Fact]
    public void A_blueprint_cannot_overlap_another_and_takes_nothing_from_it_when_it_is_dropped()
    {
        using var site = new BuildingSite(NoAutoRotation);
        site.Place(Start, CoverTypes.Field);
        // The first mill covers West, Start and (-1, 1), and takes in the Field tile at Start.
        site.Found(West);
        // Unturned from (0, -1), this one would need Start as well, which belongs to the first
        // mill.
        site.Lay(new HexCoord(0, -1)).GetMainHexState().ShouldBe(SuperTileHexStates.Forbidden);
        site.Supers.IsPlacingAllowed.Value.ShouldBeFalse();

        site.Manager.CancelGameHexManipulation();
        site.Game.Step();
        site.Board.GetGameHex(Start)!.HexCoverData!.GetCoverTypes().ShouldBe([CoverTypes.Field]);
        // These are the three hexes of the first mill; the dropped blueprint has left none of its
        // own.
        site.Board.ReservedHexCoords.Count.ShouldBe(3);
    }

    [Fact]
    public void A_blueprint_that_fits_a_hole_in_no_rotation_is_taken_back_and_fits_at_the_edge()
    {
        using var site = new BuildingSite();
        site.Place(Start, CoverTypes.Water);
        HexCoord hole = Start.Neighbor(0);
        // Side 3 of the hole is Start itself. Sides 4 to 8 go round past 5 and are the other five
        // neighbours, so the hole is closed in by Water.
        for (int side = 4; side < 9; side++)
            site.Place(hole.Neighbor(side), CoverTypes.Water);

        site.Lay(hole);
        // All six rotations are tried by hand, since the one in which the blueprint appeared
        // proves nothing about the others.
        for (int rotation = 0; rotation < 6; rotation++)
        {
            site.Manager.SetCurrentTileSextantRotation(rotation);
            site.Supers.IsPlacingAllowed.Value.ShouldBeFalse();
        }

        site.Manager.CancelGameHexManipulation();
        site.Fill(site.Found(West));
        site.AwaitPayments();
        site.Paid.ShouldBe([BuildingSite.Windmill]);
    }

    [Fact]
    public void Two_that_are_finished_at_once_with_the_last_tiles_are_both_paid_and_the_level_goes_on()
    {
        using var site = new BuildingSite();
        // The second mill can't lie unturned, because its hex to the east would be Start, so it
        // appears turned.
        SuperTileModel first = site.Found(Start), second = site.Found(West);
        // Each mill has two empty hexes, so four tiles are used up exactly and the hand is empty
        // when the payments are due.
        site.Session.SetResource(SessionResourceTypes.Tiles, 4);
        site.Fill(first);
        site.Fill(second);
        site.AwaitPayments();
        // Three more seconds give a late revive offer or popup the time to show up.
        site.Game.Step(30, 0.1f);

        site.Paid.Count.ShouldBe(2);
        // Two rewards of 3 tiles make 6. They must arrive before the level is judged to be out of
        // tiles.
        site.Tiles.ShouldBeGreaterThanOrEqualTo(6);
        site.Manager.GameState.Value.ShouldBe(GameStates.Game);
        site.World.Require<PopupManager>().GetTopContext().ShouldBeNull();
    }

    [Fact]
    public void Stars_of_a_building_count_for_the_goal_when_they_land_and_can_win_the_level()
    {
        using var site = new BuildingSite("\"game_feature_goals_enabled\": 1");
        site.Fill(site.Found(Start));
        BaseGoal goal = site.World.Require<GoalsManager>().Goals.Single(static goal => goal.GoalType == GoalType.CollectStars);
        // The windmill pays 7 stars, so its reward alone reaches this target.
        goal.TargetProgress = site.Stars + 7;
        site.AwaitPayments();
        (goal.IsComplete.Value, site.Session.IsComplete.Value).ShouldBe((false, false));
        // The payment is over before the stars have landed, and the goal is not complete until
        // they do.
        site.Game.StepUntil(() => site.Session.IsComplete.Value, seconds: 0.1f);
    }

    /// <summary>
    /// Killed at once, the game has saved a finished but unpaid building, and the resumed game pays
    /// it. After 1.2 seconds the payment is already stored, so the resumed game pays nothing.
    /// Either way the level ends up with 7 more stars.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1.2f, 0)]
    public void A_game_that_is_killed_during_the_payment_pays_exactly_once(float seconds, int paidOnResume)
    {
        DirectoryInfo left;
        int stars;
        using (var first = new BuildingSite())
        {
            // The mill takes one tile and its two empty hexes the others, so the payment falls due
            // with no tiles left.
            first.Session.SetResource(SessionResourceTypes.Tiles, 3);
            first.Fill(first.Found(Start));
            first.Save();
            stars = first.Stars;
            first.Game.Play(seconds);
            left = first.Kill();
        }

        using var second = new BuildingSite(left);
        second.AwaitPayments();
        second.Paid.Count.ShouldBe(paidOnResume);
        second.Stars.ShouldBe(stars + 7);
        // The building must be shown as finished after resuming, whether it was paid before the
        // kill or after.
        second.Board.GetGameHexHideProperty(East).Value.ShouldBeTrue();
    }

    [Fact]
    public void Leaving_during_the_payment_pays_into_the_level_that_was_left()
    {
        // The setting replaces the windmill's usual reward with 9 coins and 5 stars, so that one
        // part goes to the player's account and the other to the level.
        using var site = new BuildingSite("""
            "game_feature_supertiles_custom_reward": "[{'SuperTileId':'great_windmill','Rewards':[{'RewardType':'Soft','Amount':9},{'RewardType':'Score','Amount':5}]}]"
            """);
        // The long delay keeps the payment under way when the player leaves.
        site.Supers.Config.RewardInterstDelay = 60;
        site.Fill(site.Found(Start));
        (int stars, int coins) = (site.Stars, GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value);

        site.Manager.ExitToMainMenu("");
        site.Game.StepUntil(() => site.Manager.GameState.Value == GameStates.MainMenu, seconds: 0.1f);
        // Leaving has to finish the payment instead of waiting for it: the coins are there in the
        // menu, and the stars are found in the level when it is continued.
        site.Supers.SuperTileCompletionInProgress.Value.ShouldBeFalse();
        site.Supers.SuperTiles.ShouldBeEmpty();
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(coins + 9);

        site.Manager.StartLevel(LevelTypes.Main, BuildingSite.LevelId, "", isContinue: true);
        site.Game.StepUntilInRealTime(() => site.Manager.GameState.Value == GameStates.Game, seconds: 0.1f);
        site.Stars.ShouldBe(stars + 5);
        // The continued level must not begin the payment a second time.
        site.Supers.SuperTileCompletionInProgress.Value.ShouldBeFalse();
    }

    [Fact]
    public void A_tile_that_a_blueprint_took_in_shows_the_required_cover_again_in_a_resumed_level()
    {
        DirectoryInfo left;
        using (var first = new BuildingSite(NoAutoRotation))
        {
            first.Place(Start, CoverTypes.Field);
            first.Found(West);
            first.Save();
            left = first.Kill();
        }

        using var second = new BuildingSite(left);
        GameHex hex = second.Board.GetGameHex(Start)!;
        hex.HexCoverData!.Elements.ShouldHaveSingleItem().CoverType.ShouldBe(CoverTypes.Field);
        // The original still has both halves, Field and Forest, unlike that of a tile put on a hex
        // already reserved. What the tile shows is therefore worked out again from the blueprint
        // on loading.
        hex.OriginalHexCoverData!.Elements.Count.ShouldBe(2);
    }

    [Fact]
    public void A_sleeping_tile_wakes_under_a_placed_blueprint_and_shows_the_required_cover()
    {
        using var site = new BuildingSite(NoAutoRotation);
        // The tile lies where the mill will require Field, but it is not active yet.
        site.Board.PlaceHex(East, EmptyBoardFixture.Tile((CoverTypes.Field, 3), (CoverTypes.Forest, 3)), sextantRotation: 0, HexStates.Disable);

        site.Found(Start);

        GameHex hex = site.Board.GetGameHex(East)!;
        hex.HexState.Value.ShouldBe(HexStates.Active);
        hex.HexCoverData!.GetCoverTypes().ShouldBe([CoverTypes.Field]);
    }

    [Fact]
    public void A_half_built_one_is_resumed_and_a_tile_whose_blueprints_are_gone_becomes_plain()
    {
        DirectoryInfo left;
        using (var first = new BuildingSite())
        {
            first.Found(Start);
            first.Place(East, CoverTypes.Field);
            // This blueprint is made up here and isn't in the game's configuration, so the second
            // game can't find it by its name.
            first.Supers.AddSuperTileToHand(new SuperTileConfig { UniqId = "gone", HexScheme = [new(Start, CoverTypes.Town)], RotationPoints = [Start] }, "test");
            first.Save();
            left = first.Kill();
        }

        using var second = new BuildingSite(left);
        second.Hand.GetCurrentTile()!.IsSpecial.ShouldBeFalse();
        // East was filled before the kill, so this is the last hex the mill needs; completing it
        // shows that the resumed model still knows its tiles.
        second.Place(NorthEast, CoverTypes.Field);
        second.AwaitPayments();
        second.Paid.ShouldBe([BuildingSite.Windmill]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tile_that_was_put_away_comes_back_plain_when_its_blueprint_is_gone_or_the_feature_off(bool isGone)
    {
        // The stash is a skill, so skills have to be switched on beside super tiles.
        const string WithStash = "\"game_feature_skills_enabled\": 1";
        using var site = new BuildingSite(WithStash);
        // The unlock comes before the level is started again, so that the new level has the stash.
        GameModel.SetUnlock(site.World.Require<SkillsManager>().Config.GetSkillUnlockKey(SkillTypes.Stash), UnlockState.Unlocked, "test");
        new Player(site.Game).StartLevel(LevelTypes.Main, BuildingSite.LevelId, seconds: 0.1f);
        site.Supers.AddSuperTileToHand(new SuperTileConfig { UniqId = "gone", HexScheme = [new(Start, CoverTypes.Town)], RotationPoints = [Start] }, "test");
        // Activating the stash moves the tile from the hand into it, with its super-tile data
        // still in place.
        StashOf(site).Activate();
        StashOf(site).StashHex.Value!.SuperTileHexData.ShouldNotBeNull();
        site.Save();

        using BuildingSite? resumed = isGone ? new BuildingSite(site.Kill(), WithStash) : null;
        // With the blueprint gone, a second game is resumed from the save. Otherwise the same game
        // goes on with the feature switched off.
        BuildingSite later = resumed ?? site;
        if (!isGone)
            site.Supers.SetEnable(false, devLockState: false);
        StashOf(later).SpendSkill();
        // The tile takes a while to come back from the stash, so the hand is read once the stash
        // is empty.
        later.Game.StepUntil(() => StashOf(later).StashHex.Value == null, seconds: 0.1f);

        later.Hand.GetCurrentTile()!.SuperTileHexData.ShouldBeNull();

        // Looks the skill up in the given site, since a resumed game has a world of its own.
        static StashSkill StashOf(BuildingSite site) => (StashSkill)site.World.Require<SkillsManager>().GetSkill(SkillTypes.Stash)!;
    }

    [Fact]
    public void Switching_off_and_on_drops_the_pending_blueprint_and_doubles_nothing()
    {
        using var site = new BuildingSite();
        SuperTileModel mill = site.Found(Start);
        site.Lay(West);
        site.Supers.SetEnable(false, devLockState: false);
        site.Supers.CurrentSuperTile.Value.ShouldBeNull();
        // The pending tile goes back to the hand and must have lost its blueprints there, as
        // nothing could handle them now.
        site.Hand.Tiles.ShouldAllBe(tile => !tile.IsSpecial);

        site.Supers.SetEnable(true, devLockState: false);
        // The model from before the switch is still used here; it has to be known to the manager
        // again for its tiles to count.
        site.Fill(mill);
        site.AwaitPayments();
        // Were the handlers attached a second time by switching on, this building would be paid
        // twice.
        site.Paid.Count.ShouldBe(1);
    }
}
