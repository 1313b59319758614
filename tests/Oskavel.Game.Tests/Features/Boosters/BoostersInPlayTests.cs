/*
 * Plays short games with boosters switched on and checks what a player sees of them and how they
 * add up: the button and its list, the strip that shows a trigger, forecasts, coins, bonus tiles
 * and the state after a kill. Each test builds its own BuildingSite from a settings fragment. The
 * usual booster is ForestStars: Pick activates it, and PlaceForest then lays tiles whose shared
 * edges it pays for. Tests of resuming save and kill one site, then build another over the folder
 * that it left.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.Boosters.Views;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.SpecialTiles.BonusTiles;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Features.SuperTiles;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Tests.Features.Boosters;

public sealed class BoostersInPlayTests
{
    /// <summary>
    /// Spliced into longer settings, so it has neither braces nor a comma at its end.
    /// </summary>
    private const string SwitchedOn = """ "game_feature_bonuses_enabled": 1, "game_feature_bonus_tiles_enabled": 1 """;

    private static readonly HexCoord East = new(1, 0);

    [Theory]
    [InlineData(UISetTypes.Classic, "+1", 9)]
    [InlineData(UISetTypes.Contemporary, "+2", 12)]
    public void The_button_comes_with_the_first_booster_and_its_list_explains_it(UISetTypes skin, string description, int cells)
    {
        using var site = new BuildingSite($""" {SwitchedOn}, "game_ui_set_type": {(int)skin} """);
        UiNode button = site.World.Require<UIManager>().GetUiTarget(BonusViewButton.TargetId)!.GetRectTransform();
        // With withUse off the button has to stay hidden, so it is the picks below that bring it
        // out.
        site.World.Require<BonusManager>().Use(ForestStars(site), withUse: false);
        button.IsActive.ShouldBeFalse();

        Pick(site);
        Pick(site);
        site.Game.Play(1);
        site.Game.Tap("Boosters");
        site.Game.Play(1);
        site.Game.Tap("Booster");

        // Only one kind of booster is active, so these 9 or 12 children include cells that show no
        // booster.
        site.Game.Find("Boosters grid").Children.Count.ShouldBe(cells);
        // Each pick adds 1: the Classic text is expected to hold the +1 of a single pick, the
        // Contemporary one the +2 of both.
        site.Game.Find("Description").GetInChildren<Label>()!.Text.ShouldContain(description);
    }

    [Fact]
    public void A_rule_that_makes_the_level_harder_does_not_look_like_a_gift()
    {
        using var site = new BuildingSite(SwitchedOn);
        UiNode button = site.World.Require<UIManager>().GetUiTarget(BonusViewButton.TargetId)!.GetRectTransform();
        BonusManager bonuses = site.World.Require<BonusManager>();
        // The harder rule goes first and stays active, so the second check shows that one real
        // gift beside it is enough for the gift image.
        bonuses.Use(bonuses.Config.GetBonusByType(BonusTypes.RotationBlockBooster)!, withUse: true);
        LooksLikeGift().ShouldBeFalse();

        Pick(site);
        LooksLikeGift().ShouldBeTrue();

        // Looks through the images anew at each call, since the look changes between the two
        // checks.
        bool LooksLikeGift() => button.GetAllInChildren<Image>().Exists(image => image.Sprite == Sprites.Get("gift"));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Production_boosters_are_not_offered_while_productions_hibernate(int hibernated, bool isOffered)
    {
        using var site = new BuildingSite(
            $""" {SwitchedOn}, "game_feature_prod_simple_enabled": 1, "game_production_simple_hibernated": {hibernated} """);

        // Asking for as many as 100 keeps a chance miss from passing for a bonus that is not on
        // offer. Random bonuses and bonus tiles come from different managers, so both are asked.
        site.World.Require<BonusManager>().GetRandomBonuses(100).Exists(bonus => bonus is ProductionSimpleRewardBooster).ShouldBe(isOffered);
        site.World.Require<BonusTilesManager>().GetAvailalbleBonuses().Exists(bonus => bonus is ProductionSimpleRewardBooster).ShouldBe(isOffered);
    }

    [Fact]
    public void A_trigger_sums_up_a_placement_and_is_not_shown_in_the_next_level()
    {
        using var site = new BuildingSite($""" {SwitchedOn}, "game_ui_set_type": 1 """);
        TriggerBonusView strip = site.World.FindAll<TriggerBonusView>(includeInactive: true).Single();
        Pick(site);
        PlaceForest(site, default);
        PlaceForest(site, East);
        // The edge between the first two tiles has set off a trigger of its own. It must run out
        // here, or the strip could still show it when the next placement is read.
        site.Game.Step(30, 0.1f);
        strip.Object.IsActive.ShouldBeFalse();

        // (0, 1) touches both Forest tiles, and at one star for each edge the strip has to show a
        // single sum of 2.
        PlaceForest(site, new HexCoord(0, 1));
        site.Game.Step();
        (strip.Object.IsActive, strip.Amount.Text).ShouldBe((true, "+2"));

        PlaceForest(site, new HexCoord(1, 1)); // Its trigger waits in the queue.
        Start(site, BuildingSite.LevelId);
        Pick(site);
        PlaceForest(site, default);
        PlaceForest(site, East);
        site.Game.Step();
        // One edge gives +1 here, while the trigger left over from the last level would read +2,
        // as (1, 1) touches both (1, 0) and (0, 1).
        strip.Amount.Text.ShouldBe("+1");
    }

    [Fact]
    public void A_trigger_keeps_clear_of_the_counters_in_an_upright_window()
    {
        using var site = new BuildingSite($""" {SwitchedOn}, "game_ui_set_type": 1 """);
        // Set before the pick, so that the strip first appears in the upright window.
        site.Game.Runtime.Screen.Set(720, 1280);
        Pick(site);
        site.Game.Play(1);
        PlaceForest(site, default);
        PlaceForest(site, East);
        site.Game.Play(0.5f);

        UiNode strip = site.Game.FindNode("Trigger"), canvas = strip.Canvas!.Node;
        // RectOf puts both rectangles into the space of one canvas; otherwise their overlap would
        // mean nothing.
        site.World.Require<HudLayout>().ShownPieces.ShouldAllBe(piece => !canvas.RectOf(piece).Overlaps(canvas.RectOf(strip)));
    }

    [Fact]
    public void The_rules_of_levels_act_once_and_end_with_their_levels()
    {
        using var site = new BuildingSite(SwitchedOn);
        var boosters = site.World.Require<BoosterManager>();
        Start(site, 33);
        // Switching off and on brings the rule of the level in again; if it were added on top, the
        // 25 would become 50.
        site.World.Require<BonusManager>().SetEnable(false, devLockState: false);
        site.World.Require<BonusManager>().SetEnable(true, devLockState: false);
        boosters.GetBonusValue<RotationBlockBoosterHandler>().ShouldBe(25);

        Start(site, 50);
        boosters.GetBonusValue<RotationBlockBoosterHandler>().ShouldBe(0);
        for (int turn = 1; turn <= 11; turn++)
        {
            PlaceForest(site, new HexCoord(turn - 1, 0));
            // The boost grows by 0.03 a turn and starts over at the tenth: 0.27 after turn 9, 0
            // after turn 10, 0.03 after turn 11. The eleventh turn also leaves a value above 0,
            // without which the check in the next level would prove nothing. The tolerance absorbs
            // float rounding.
            boosters.UselessTileBoost.Value.ShouldBe(turn % 10 * 0.03f, tolerance: 0.001f);
        }

        Start(site, 51);
        boosters.UselessTileBoost.Value.ShouldBe(0);
    }

    [Fact]
    public void A_gift_that_is_taken_over_a_pending_tile_counts_in_its_forecast()
    {
        using var site = new BuildingSite(SwitchedOn);
        PlaceForest(site, default);
        // The tile stays pending through the pick, so the forecast has to be renewed without the
        // tile being put again.
        ProductionFixture.Put(site.World, East, CoverTypes.Forest, isProduction: false);
        int before = site.Session.CurrentReward.Value;

        Pick(site);

        int forecast = site.Session.CurrentReward.Value;
        forecast.ShouldBeGreaterThan(before);
        // The two tiles share one edge, so there is one connection and its share must equal the
        // whole forecast.
        site.Session.CurConnectionRewardDict.Values.ShouldHaveSingleItem()!.RewardCount.ShouldBe(forecast);
        // Read after the pick and before the commit, so that the rise is just what the pending
        // tile pays.
        int stars = site.Stars;
        site.Manager.ApplyGameHexManipulation();
        site.Stars.ShouldBe(stars + forecast);
    }

    [Fact]
    public void A_kill_during_a_wave_keeps_the_coins_of_its_booster()
    {
        using var site = new BuildingSite($""" {SwitchedOn}, "game_feature_coverwave_enabled": 1 """);
        var bonuses = site.World.Require<BonusManager>();
        var waves = site.World.Require<CoverWaveManager>();
        bonuses.Use(bonuses.Config.GetBonusByType(BonusTypes.CoverWaveRewardBooster)!, withUse: true);
        PlaceForest(site, default);
        PlaceForest(site, East);
        int before = Stored();

        waves.CreateWave(default, side: 0);
        // Read without a step in between: the store must already hold the full reward of the wave
        // and the extra of the booster, as this is what a kill at that moment would leave.
        int duringWave = Stored();
        duringWave.ShouldBeGreaterThan(before + waves.Waves[0].RewardTotal);
        site.Game.StepUntil(() => waves.Waves.Count == 0, seconds: 0.1f);
        // Gives coins still on their way time to arrive. The stored amount must not grow any more,
        // which would be a second payment, and the balance in play must have caught up with it.
        site.Game.Step(30, 0.1f);
        (Stored(), GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value).ShouldBe((duringWave, duringWave));

        // Reads the saved balance and not the one in GameModel, because memory does not outlive a
        // kill.
        int Stored() => site.Game.Runtime.Preferences.GetInt(nameof(GameResourceTypes.Soft));
    }

    [Fact]
    public void Asking_for_a_value_allocates_nothing()
    {
        using var site = new BuildingSite(SwitchedOn);
        var boosters = site.World.Require<BoosterManager>();
        site.World.Require<BonusManager>().DebugAddAllBonuses();
        // The first call takes one-off allocations, such as those of compiling, so that the second
        // shows the steady cost. The counter covers the current thread only, which keeps tests on
        // other threads out of the result.
        Ask();

        long before = GC.GetAllocatedBytesForCurrentThread();
        Ask();
        (GC.GetAllocatedBytesForCurrentThread() - before).ShouldBe(0);

        void Ask() => boosters.GetBonusValue<StarRewardBoosterHandler>(CoverTypes.Forest);
    }

    [Fact]
    public void A_chosen_bonus_tile_is_one_more_tile_and_works_once_it_is_placed()
    {
        using var site = new BuildingSite(SwitchedOn);
        var bonusTiles = site.World.Require<BonusTilesManager>();
        PlaceForest(site, default);
        int tiles = site.Tiles;
        // The task is kept and not awaited, because the offer ends through the taps and steps that
        // follow in this same method.
        Task offer = bonusTiles.BonusSelection();
        site.Game.Play(2);
        site.Game.Tap("Gift 1");
        site.Game.Play(1);
        site.Game.Tap("No, thanks");
        site.Game.StepUntil(() => offer.IsCompleted, seconds: 0.1f);
        (site.Tiles, site.Hand.GetCurrentTile()!.TileType).ShouldBe((tiles + 1, CoverRarityTypes.Bonus));
        // A bonus tile in the hand must not work yet; only its placement below may activate it.
        site.World.Require<BoosterManager>().ActiveBoosters.ShouldBeEmpty();

        PlaceCurrent(site, East);
        site.Game.Play(1);
        site.World.FindAll<BonusTileOnScreenIndicator>().Count.ShouldBe(1);
        new Player(site.Game).Tap(East);
        site.Game.Step();
        // Taken from the manager, so that the check does not depend on the wording or on the bonus
        // behind the first gift.
        string description = bonusTiles.GetBonusTileInfo(East)!.GetDescriptionText(BiomeTypes.Standard);
        site.World.FindAll<Label>().ShouldContain(label => label.Text == description);
    }

    [Fact]
    public void Tiles_and_picks_of_a_booster_add_up_through_erasing_switching_and_a_kill()
    {
        DirectoryInfo left;
        using (var site = new BuildingSite(SwitchedOn))
        {
            var bonusTiles = site.World.Require<BonusTilesManager>();
            Pick(site);
            foreach (HexCoord place in new[] { default, East })
            {
                bonusTiles.GetAvailalbleBonuses().ShouldContain(bonus => bonus.Id == ForestStars(site).Id);
                bonusTiles.AddBonusTile("bonus_stars_forest");
                PlaceCurrent(site, place);
            }

            // One pick and two tiles make 3, at which the bonus is no longer on offer; in the loop
            // it still was, at 1 and 2. Erasing a tile takes 1 off, and switching bonus tiles off
            // leaves the 1 of the pick.
            Strength(site).ShouldBe(3);
            bonusTiles.GetAvailalbleBonuses().ShouldNotContain(bonus => bonus.Id == ForestStars(site).Id);
            site.Erase(East);
            Strength(site).ShouldBe(2);
            bonusTiles.SetEnable(false, devLockState: false);
            Strength(site).ShouldBe(1);
            bonusTiles.SetEnable(true, devLockState: false);
            Strength(site).ShouldBe(2);
            site.Save();
            left = site.Kill();
        }

        // Built only after the block above has disposed of the killed site, as both use the same
        // folder. The strength of 2 must come from the save: one pick and the tile at the origin.
        using var resumed = new BuildingSite(left, SwitchedOn);
        Strength(resumed).ShouldBe(2);
        resumed.Board.GetGameHex(default)!.HexCoverData!.GetCoverUnlockKey().ShouldBe("bonus_stars_forest");
        Start(resumed, 7);
        resumed.World.Require<BoosterManager>().ActiveBoosters.ShouldBeEmpty();

        static int Strength(BuildingSite site) => site.World.Require<BoosterManager>().GetBonusValue<StarRewardBoosterHandler>(CoverTypes.Forest);
    }

    [Fact]
    public void A_level_that_is_resumed_before_a_bonus_tile_still_has_it_ahead()
    {
        const string Settings = $""" {SwitchedOn}, "game_bonus_start_progress": 0 """;
        DirectoryInfo left;
        using (var site = new BuildingSite(Settings))
        {
            Start(site, 35);
            PlaceForest(site, default);
            site.Manager.AddScoreInWorldPos(default, 20);
            // Saves only once the bonus tile is the reward ahead, the point at which a resumed
            // level could pass over it.
            site.Game.StepUntil(() => NextReward(site) == ScoreRewardTypes.BonusTile, seconds: 0.1f);
            site.Save();
            left = site.Kill();
        }

        using var resumed = new BuildingSite(left, Settings);
        // Without these steps a reward that is skipped shortly after resuming would go unnoticed.
        resumed.Game.Step(30, 0.1f);
        NextReward(resumed).ShouldBe(ScoreRewardTypes.BonusTile);

        // Gives null while there is no current reward, so the wait goes on and the final check
        // fails with a comparison instead of an exception.
        static ScoreRewardTypes? NextReward(BuildingSite site) => site.World.Require<ScoreManager>().CurrentReward.Value?.Type;
    }

    /// <summary>
    /// Looks the bonus up in the config of the given site, so a resumed site does not work with an
    /// object of the killed one.
    /// </summary>
    private static Bonus ForestStars(BuildingSite site) =>
        site.World.Require<BonusManager>().Config.GetBonusByType(BonusTypes.CoverStarRewardBooster, CoverTypes.Forest)!;

    private static void Pick(BuildingSite site) => site.World.Require<BonusManager>().Use(ForestStars(site), withUse: true);

    private static void Start(BuildingSite site, int levelId) => new Player(site.Game).StartLevel(LevelTypes.Main, levelId, seconds: 0.1f);

    private static void PlaceForest(BuildingSite site, HexCoord place)
    {
        ProductionFixture.Put(site.World, place, CoverTypes.Forest, isProduction: false);
        site.Manager.ApplyGameHexManipulation();
    }

    /// <summary>
    /// Unlike PlaceForest, plays the current tile of the hand, which is how a bonus tile gets onto
    /// the board. The hand must not be empty, and a refused place fails here, before the commit.
    /// </summary>
    private static void PlaceCurrent(BuildingSite site, HexCoord place)
    {
        site.Manager.CreateHex(place.WorldPosition(), site.Hand.GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();
        site.Manager.ApplyGameHexManipulation();
    }
}
