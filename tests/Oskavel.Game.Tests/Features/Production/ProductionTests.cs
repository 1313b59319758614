/*
 * Plays whole levels around production buildings: how their progress is shown, when a ring pays,
 * and that each reward is paid exactly once. Most tests use ProductionFixture and begin with
 * PlaceBuildingAboutToPay, after which a forest tile in column 2 completes the first level. They
 * then compare Tiles, which includes a reward as soon as it is booked, with ArrivedTiles, which
 * follows when the reward has landed. The test of a killed process uses KillableGame instead,
 * because it needs two runs over the same saved data.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Production.Goal;
using Oskavel.Game.Features.Production.Views;
using Oskavel.Game.Flow.Behaviours;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Framework.Tooltips;
using R3;

namespace Oskavel.Game.Tests.Features.Production;

public sealed class ProductionTests
{
    [Fact]
    public void The_badge_previews_the_pending_tile_and_a_full_ring_pays()
    {
        using var level = new ProductionFixture(""" "game_production_simple_rewardprogress": "[2, 5]" """);
        // The building has 6 of the 11 that its first level needs, from the one forest tile beside
        // it.
        ProductionSimple building = level.PlaceBuildingAboutToPay();
        var pointer = level.World.Require<ProductionSimpleTargetPointerOnScreen>();
        ProductionBadge badge = pointer.Badge;
        (building.StartProgress, building.Progress.Value).ShouldBe((6, 6));

        level.Put(2);
        // The pending tile would make it 12 of 11, so the preview is capped at a full ring and the
        // reward is shown. The current fill stays at 6 / 11 until the tile is confirmed.
        Shown().ShouldBe((6 / 11f, 1, true));
        pointer.Object.GetInChildren<ProductionBuildingAreaRewardIndicatorItem>()!.ProgressLabel.Text.ShouldBe("+6");
        level.Manager.CancelGameHexManipulation();
        Shown().ShouldBe((6 / 11f, 6 / 11f, false));

        // The placement costs one tile and the level pays five, so the booked count is tiles + 4
        // at once. The arrived count has only lost the placed tile so far.
        int tiles = level.Tiles;
        level.Place(2);
        (level.Tiles, level.ArrivedTiles).ShouldBe((tiles + 4, tiles - 1));
        level.World.Require<ProductionSimpleUITextItem>().RewardCountText.Text.ShouldBe("+5");
        level.Game.StepUntil(() => level.ArrivedTiles == tiles + 4);
        // What exceeds the target is carried over: 12 - 11 = 1, out of the 20 that the second
        // level needs.
        Shown().ShouldBe((1 / 20f, 1 / 20f, false));
        (level.Tiles, level.Productions.RewardInProgress.Value).ShouldBe((tiles + 4, false));
        building.GameHex.HexCoverData!.Elements[0].Level.ShouldBe(1);

        (float, float, bool) Shown()
        {
            // Gives the fills time to reach their values. It also moves the reward on, so the
            // counts just after the placement are checked before it is called.
            level.Game.Play(0.8f);
            return (badge.CurProgressImage.Fill, badge.TargetProgressImage.Fill, badge.RewardRoot.IsActive);
        }
    }

    [Fact]
    public void A_tap_on_a_mill_speeds_up_its_sails_and_still_tells_what_it_is()
    {
        using var level = new ProductionFixture(""" "game_feature_tooltips_enabled": 1 """);
        // The production tile of the Field cover carries the mill.
        level.Place(0, CoverTypes.Field, isProduction: true);
        level.Game.Play(3);
        MeshRenderer mill = level.Board.GetGameHex(level.At(0))!.Object.GetInChildren<WindMillInteractiveRotation>()!.Object.Require<MeshRenderer>();
        // At rest the renderer has no values of its own. The tap adds the first one, whose X is
        // the turn of the sails.
        mill.Values.Length.ShouldBe(0);

        new Player(level.Game).Tap(level.At(0));
        level.Game.Play(0.5f);

        mill.Values[0].Value.X.ShouldBeGreaterThan(0);
        level.World.Require<WorldTooltipUI>().WorldTooltips.ShouldHaveSingleItem();
        // After six seconds the extra turn has run out, so one more second must not change the
        // value.
        level.Game.Play(6);
        float turn = mill.Values[0].Value.X;
        level.Game.Play(1);
        mill.Values[0].Value.X.ShouldBe(turn);
    }

    [Fact]
    public void A_building_out_of_view_shows_only_while_the_pending_tile_feeds_it()
    {
        using var level = new ProductionFixture();
        level.PlaceBuildingAboutToPay();
        UiNode pin = level.World.Require<BuildingPointerOffScreen>().VisualRoot;
        // A long forest puts the building out of view once the focus is on column 16, and keeps
        // that column connected to it.
        for (int column = 2; column < 16; column++)
            level.Place(column);

        foreach (CoverTypes cover in (CoverTypes[])[CoverTypes.Town, CoverTypes.Forest])
        {
            // The tile is never confirmed, so the same place can take the Town tile first and then
            // the Forest tile.
            level.Put(16, cover);
            level.Manager.SetFocusPosition(level.At(16).WorldPosition());
            level.Game.Play(2);
            pin.IsActive.ShouldBe(cover == CoverTypes.Forest);
        }
    }

    /// <summary>
    /// The single forest tile brings 6. That reaches 2 + 2 + 2 and pays three levels at one tile
    /// each, with the 100 left open. With "[2, 2]" only the first pays, although 6 is more than
    /// both together.
    /// </summary>
    [Theory]
    [InlineData("[2, 2, 2, 100]", 3)]
    [InlineData("[2, 2]", 1)] // The last target never pays.
    [InlineData("[]", 0)]
    public void One_tile_pays_every_level_that_it_passes_and_the_goal_counts_them(string targets, int paid)
    {
        using var level = new ProductionFixture(
            $""" "game_production_simple_levelprogress": "{targets}", "game_feature_goals_enabled": 1 """, levelId: 32);
        var goal = level.World.Require<GoalsManager>().Goals.OfType<GetProductionIncomeGoal>().Single();
        level.Place(0, isProduction: true);
        GameHex building = level.Board.GetGameHex(level.At(0))!;
        // The cover decides whether a tile can contribute, not the matched flag: Forest passes
        // without it and Town fails with it.
        goal.CanContributeIn(CoverTypes.Forest, level.At(1), building, matched: false).ShouldBeTrue();
        goal.CanContributeIn(CoverTypes.Town, level.At(1), building, matched: true).ShouldBeFalse();
        int tiles = level.Tiles;

        // While the tile is only pending, the goal already has to predict what its confirmation
        // will pay.
        level.Put(1);
        goal.GetPendingIncome().ShouldBe(paid);
        level.Manager.ApplyGameHexManipulation();
        level.Productions.ApplyProduction();

        (level.Tiles, goal.CurrentProgress.Value).ShouldBe((tiles - 1 + paid, paid));
    }

    [Fact]
    public void The_last_tile_of_a_level_can_earn_another_and_then_the_level_can_end()
    {
        using var level = new ProductionFixture();
        level.PlaceBuildingAboutToPay();
        // The next placement takes the last tile, so only the reward can keep the level going.
        level.Session.SetResource(SessionResourceTypes.Tiles, 1);
        level.Place(2);
        // Waits for whichever comes first, the reward or the offer to revive, so a wrong end is
        // caught and not waited out.
        level.Game.StepUntil(() => level.ArrivedTiles == 1 || level.Manager.IsReviveInProcess);
        level.Manager.IsReviveInProcess.ShouldBeFalse();

        // Spends the earned tile on a cover that adds nothing to the forest building. No reward
        // follows and the level may end.
        level.Place(3, CoverTypes.Town, isProduction: true);
        level.Game.StepUntil(() => level.Manager.IsReviveInProcess);
        level.Tiles.ShouldBe(0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_while_a_reward_is_shown_or_held_pays_it_once(bool isHeld)
    {
        using var level = new ProductionFixture();
        level.PlaceBuildingAboutToPay();
        // The hand merely serves as the object that holds the reward back.
        if (isHeld)
            level.Productions.AddBlocker(level.Hand);
        int tiles = level.Tiles;
        level.Place(2);
        level.Productions.ApplyProduction();

        level.Manager.ExitToMainMenu("");
        level.Game.StepUntil(() => level.Manager.Session.Value == null);
        (level.Productions.RewardInProgress.Value, level.Productions.Productions.Count).ShouldBe((false, 0));
        // Two placements and one reward make tiles - 2 + 1. A lost reward would give tiles - 2 and
        // a double one tiles. The progress is 18 from three forest tiles, less the 11 already paid
        // for.
        level.Start(11, isContinue: true);
        level.Place(3);

        (level.Tiles, level.ArrivedTiles).ShouldBe((tiles - 1, tiles - 1));
        level.Productions.Productions.Single().CurrentRewardProgress.Value.ShouldBe(7);
    }

    [Fact]
    public void A_process_killed_while_a_reward_is_in_the_air_pays_it_once()
    {
        DirectoryInfo left;
        int tiles;
        // No remote settings are given here, so the feature is switched on by its stored value.
        using (var first = new KillableGame(store => store.SetInt("ProductionSimpleManager_Enabled", 1)))
        {
            tiles = first.Session.GetResourceCount(SessionResourceTypes.Tiles);
            for (int column = 0; column < 3; column++)
                Place(first, column);
            // The save has to happen while the reward is still in the air. The next check makes
            // sure of that, as otherwise the test would prove nothing.
            first.Play(() => first.Saves.SaveCurrentLocation(force: false));
            first.World.Require<ProductionSimpleManager>().RewardInProgress.Value.ShouldBeTrue();
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        Place(second, 3);
        // Four placements over both runs and one reward. The count was taken before the first
        // placement.
        second.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles - 4 + 1);
        ProductionSimple building = second.World.Require<ProductionSimpleManager>().Productions.Single();
        (building.CurRewardNum.Value, building.GameHex.HexCoverData!.Elements[0].Level).ShouldBe((1, 1));

        static void Place(KillableGame run, int column)
        {
            // Column 0 becomes the building and every later column a common forest tile.
            ProductionFixture.Put(run.World, run.Board.StartGridPosition + new HexCoord(column, 0), CoverTypes.Forest, column == 0);
            run.Manager.ApplyGameHexManipulation();
        }
    }

    [Fact]
    public void The_badge_of_a_building_in_sight_never_hides_under_the_hud()
    {
        using var level = new ProductionFixture();
        ProductionSimple building = level.PlaceBuildingAboutToPay();
        var face = (UiNode)level.World.Require<ProductionSimpleTargetPointerOnScreen>().Badge.Object;
        var screen = (UiNode)level.World.Require<TargetsUI>().Object;
        // A wide bar at the top of the HUD gives the badge something to collide with.
        UiNode piece = level.World.Require<HudLayout>().Add("Reward bar", HudPlaces.Top, 99, new Vector2(600, 60));
        piece.Add<Image>();
        // Each round moves the focus a quarter unit further towards the viewer, so the building
        // climbs up the screen to the bar.
        for (float back = 0; back < 8; back += 0.25f)
        {
            level.Manager.SetFocusPosition(building.WorldPos - new Vector3(0, 0, back));
            level.Game.Play(1);
            Rect hidden = piece.Canvas!.Node.RectOf(piece);
            Vector3 seen = level.World.Require<CameraController>().GetCamera()!.WorldToViewport(building.WorldPos);
            // Viewport Y grows upwards. Once the building itself is within 20 units of the bar it
            // no longer counts as in sight, and the test has passed.
            if (screen.Rect.Y + seen.Y * screen.Size.Y > hidden.Y - 20)
                return;

            screen.RectOf(face).Overlaps(hidden).ShouldBeFalse($"{back} behind the focus");
        }

        // Without this the test would also pass if the building never came near the bar and
        // nothing was really checked.
        Assert.Fail("The building never came to the HUD.");
    }

    [Fact]
    public void Switched_off_and_on_again_it_pays_nothing_twice_and_needs_no_text()
    {
        using var level = new ProductionFixture();
        level.PlaceBuildingAboutToPay();
        int tiles = level.Tiles;
        level.Place(2);

        // Switched off while the reward is on its way. The placement took one tile and the reward
        // gives one, so both counts must end at the old number: one less would be a lost reward,
        // one more a double one.
        level.Productions.SetEnable(false, devLockState: false);
        level.World.Find<ProductionSimpleTargetPointerOnScreen>().ShouldBeNull();
        level.Productions.SetEnable(true, devLockState: false);
        level.Game.Play(3);
        (level.Tiles, level.ArrivedTiles).ShouldBe((tiles, tiles));

        // Without the text the reward is paid with no show, so nothing is in progress right after
        // the placement.
        level.Productions.Config.UITextItem = null;
        // The building has 1 of 20 left over from its first level. Three tiles bring it to 19 and
        // the fourth to 25, so exactly one more level pays, with the last placement.
        for (int column = 3; column < 7; column++)
            level.Place(column);
        level.Productions.RewardInProgress.Value.ShouldBeFalse();
        level.Game.StepUntil(() => level.ArrivedTiles == tiles - 4 + 1);
    }

    [Fact]
    public void Erasing_lowers_a_building_without_pay_and_removes_an_erased_one()
    {
        using var level = new ProductionFixture();
        ProductionSimple building = level.PlaceBuildingAboutToPay();
        level.Place(2);
        // Erasing lowers only the level that comes next. The current one follows with the next
        // placement.
        Erase(2);
        (building.CurRewardNum.Value, building.NextRewardNum.Value).ShouldBe((1, 0));

        int tiles = level.Tiles;
        // The Town tile adds nothing to the forest, so it just lets the lower level take effect.
        // The count falls by the placed tile alone.
        level.Place(-1, CoverTypes.Town);
        (building.CurRewardNum.Value, level.Tiles).ShouldBe((0, tiles - 1));
        Erase(0);
        level.Productions.Productions.ShouldBeEmpty();

        void Erase(int column)
        {
            // Removal works on the selected tile, so the selection has to come first.
            level.Board.SelectGameHex(level.At(column));
            level.Board.RemoveCurrentGameHex();
        }
    }

    [Fact]
    public void Discounts_add_up_spare_passed_targets_and_end_with_the_level()
    {
        using var level = new ProductionFixture();
        ProductionSimple building = level.PlaceBuildingAboutToPay();
        level.Place(2);
        Discount first = new(10), second = new(15);
        level.Productions.AddProgressDiscount(first);
        level.Productions.AddProgressDiscount(second);
        // 10 and 15 add up to 25 percent, which makes 15 of the second target of 20. The first
        // target of 11 is already passed and stays as it was.
        building.ProgressionList.Take(3).ShouldBe([11, 15, 27]);

        // A discount that comes while the level is prepared stays for it.
        using IDisposable perk = level.Manager.OnSessionPreparingAsObservable()
            .Subscribe(_ => level.Productions.AddProgressDiscount(first));
        level.Start(11);
        level.Productions.AddProgressDiscount(new Discount(10));
        // Only the discount from the preparation and the new one apply, together 20 percent: 11
        // becomes 8.8 and is rounded up to 9, and 20 becomes 16. Had the earlier ones stayed, the
        // targets would be lower.
        level.PlaceBuildingAboutToPay().ProgressionList.Take(3).ShouldBe([9, 16, 28]);
    }

    [Theory]
    [InlineData(true)] // As by a gift.
    [InlineData(false)] // As by a talent that is bought on the map.
    public void A_target_that_drops_to_what_its_building_has_pays_once(bool inLevel)
    {
        using var level = new ProductionFixture();
        level.PlaceBuildingAboutToPay();
        // Half of 11 is 5.5, and the building already has 6. The target is therefore reached
        // without another tile.
        var half = new Discount(50);
        int tiles = level.Tiles;
        if (inLevel)
        {
            level.Productions.AddProgressDiscount(half);
            level.Tiles.ShouldBe(tiles + 1, "It may have come with the last tile, and then no placement follows.");
        }

        using IDisposable everyLevel = level.Manager.OnSessionPreparingAsObservable().Subscribe(_ => level.Productions.AddProgressDiscount(half));

        // The discount comes anew with each start. The first visit pays if the level hasn't paid
        // yet, and the second shows that a level that is paid for isn't paid again.
        for (int visit = 0; visit < 2; visit++)
        {
            level.Manager.ExitToMainMenu("");
            level.Game.StepUntil(() => level.Manager.Session.Value == null);
            level.Start(11, isContinue: true);
            (level.Tiles, level.Productions.Productions.Single().CurRewardNum.Value).ShouldBe((tiles + 1, 1));
        }
    }

    /// <summary>
    /// A fixed percentage, which stands for whatever grants a discount in the game.
    /// </summary>
    private sealed class Discount(int percent) : IProdProgressDiscount
    {
        public int GetPercentDiscount() => percent;
    }
}
