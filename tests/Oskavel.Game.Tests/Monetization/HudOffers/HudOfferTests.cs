/*
 * Runs the offers that appear during a level inside a real game: which one is chosen, what it
 * pays, what holds it back and how it outlives a restart. Start writes the offer list and its
 * timing into the settings, stores the progress and opens that level. The tests then call
 * TryToShowHudBonus or advance turns, and read the result from CurrentOffer. Saved data lives in a
 * temporary folder, which the restart test hands to a second game and Dispose removes.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.HudOffers;
using Oskavel.Game.Monetization.HudOffers.Kinds;
using Oskavel.Game.Monetization.HudOffers.Views;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using R3;

namespace Oskavel.Game.Tests.Monetization.HudOffers;

public sealed class HudOfferTests : IDisposable
{
    private const string Button = "Take the offer";
    private const string NoWait = "StartRealTimeCooldown: 0, UniqueAndBonusOffset: {X: -999, Y: -999}";
    private const string AllKindsOn = """
        "game_unique_tiles_enabled": 1, "game_feature_supertiles_enabled": 1, "game_feature_prod_simple_enabled": 1, "game_feature_chameleon_enable": 1
        """;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("oskavel-");
    /// <summary>
    /// The restart test replaces this game, so World, Offers and Player go through the field at
    /// each use instead of keeping objects of the first one.
    /// </summary>
    private TestGame _game = new();

    private World World => _game.Runtime.World;
    private HudOfferManager Offers => World.Require<HudOfferManager>();
    private Player Player => new(_game);
    private int Tiles => Player.Session.GetResourceCount(SessionResourceTypes.Tiles);
    private bool IsOffered => Offers.CurrentOffer.Value != null;

    public void Dispose()
    {
        _game.Dispose();
        _folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData(38, false)]
    [InlineData(39, true)]
    public void As_shipped_tiles_are_offered_from_the_fortieth_level_once_when_they_run_out(int id, bool isOffered)
    {
        Start(offers: "", progress: id);
        Offers.TryToShowHudBonus(isForced: true);
        IsOffered.ShouldBeFalse();

        // Brings the count to exactly five, whatever the level gave, since the full hand was just
        // shown to bring no offer.
        Player.Session.ChangeResource(SessionResourceTypes.Tiles, 5 - Tiles);
        Offers.TryToShowHudBonus(isForced: true);
        IsOffered.ShouldBe(isOffered);

        // A choice that finds nothing leaves the offer on the screen as it is.
        Offers.TryToShowHudBonus(isForced: true);
        (Offers.CurrentOffer.Value as TilesHudOffer)?.TargetRewardCount.ShouldBe(5);
        // The offer is still there after 90 seconds and gone after 32 more. Five tiles are still
        // left by then, so the forced choice that follows proves that the offer is not made a
        // second time.
        _game.Step(900, 0.1f);
        IsOffered.ShouldBe(isOffered, "The player may think for a while.");
        _game.Step(320, 0.1f);
        Offers.TryToShowHudBonus(isForced: true);
        IsOffered.ShouldBeFalse();
    }

    /// <summary>
    /// The list names a reward of 3 for whichever type is tested, but the super tile, production
    /// and unique kinds bring a single tile. Plain Tiles is the one kind that leaves the current
    /// tile in hand as it was.
    /// </summary>
    [Theory]
    [InlineData(HudOfferTypes.Tiles, 3, false)]
    [InlineData(HudOfferTypes.TilesOfType, 3, true)]
    [InlineData(HudOfferTypes.Chameleon, 3, true)]
    [InlineData(HudOfferTypes.SuperTile, 1, true)]
    [InlineData(HudOfferTypes.ProductionSimple, 1, true)]
    [InlineData(HudOfferTypes.Unique, 1, true)]
    public void Each_kind_pays_once_for_its_advertisement(HudOfferTypes type, int tiles, bool changesHand)
    {
        Start(Offer(type), progress: 8, settings: AllKindsOn);
        Offers.TryToShowHudBonus(isForced: true);
        _game.Play(1.1f);
        (int before, HexCoverData? current) = (Tiles, Player.Hand.CurrentTile.Value);

        _game.Tap(Button);
        // Asks again while the request from the tap is still running. This must not pay twice,
        // which the tile count and the usage count of 1 check below.
        TaskUtils.AvoidUnobserved(Offers.GetCurrentOffer(default));
        _game.StepUntil(() => !IsOffered, seconds: 0.1f);
        if (type == HudOfferTypes.Unique)
        {
            _game.StepUntil(() => World.Require<PopupManager>().OpenedPopupsCount.Value > 0);
            _game.Play(1);
            World.Require<UniqueTilesUnlockPopup>().CloseWithResult(true);
        }

        _game.Play(3);
        Tiles.ShouldBe(before + tiles);
        (Player.Hand.CurrentTile.Value != current).ShouldBe(changesHand);
        Offers.ExportSaveData().OfferUsageCount.ShouldBe(new Dictionary<HudOfferTypes, int> { [type] = 1 });
        World.Find<HudOfferUIItem>().ShouldBeNull();
    }

    [Theory]
    [InlineData("closed early")]
    [InlineData("switched off")]
    [InlineData("level restarted")]
    public void An_offer_that_is_interrupted_pays_nothing(string how)
    {
        Start(Offer(HudOfferTypes.Tiles));
        Offers.TryToShowHudBonus(isForced: true);
        _game.Play(1.1f);
        int before = Tiles;
        _game.Tap(Button);
        _game.Play(0.5f);

        if (how == "closed early")
            _game.Tap("Close");
        else if (how == "switched off")
            Offers.SetEnable(false, devLockState: false);
        else
            Player.StartLevel(LevelTypes.Main, 1);
        // Leaves time for a reward that was still on its way to reach the tile count.
        _game.Play(4);

        (Tiles, IsOffered, ((IMayBringTiles)Offers).IsBusy.Value).ShouldBe((before, false, false));
    }

    /// <summary>
    /// The first offer comes at the start cooldown and the next ones follow the turn cooldown: 2
    /// and 3 give turns 2, 5 and 8. In the rows with an advertisement it is watched on turn 2,
    /// after that turn's offer has appeared. With AfterAdsSecondsCooldown at 0 offers resume on
    /// turn 6; without that setting none returns before the loop ends. A real-time cooldown of 100
    /// likewise outlasts the remaining turns.
    /// </summary>
    [Theory]
    [InlineData("TurnCooldown: 3, StartCooldownRange: {X: 2, Y: 2}", -1, new[] { 2, 5, 8 })]
    [InlineData("TurnCooldown: 0, StartCooldownRange: {X: 6, Y: 6}", -1, new[] { 6, 7, 8 })]
    [InlineData("TurnCooldown: 1, StartCooldownRange: {X: 1, Y: 1}, AfterAdsSecondsCooldown: 0", 2, new[] { 1, 2, 6, 7, 8 })]
    [InlineData("TurnCooldown: 1, StartCooldownRange: {X: 1, Y: 1}", 2, new[] { 1, 2 })]
    [InlineData("TurnCooldown: 1, StartCooldownRange: {X: 1, Y: 1}, RealTImeCooldown: 100", -1, new[] { 1 })]
    public void Offers_keep_their_cooldowns(string timing, int turnOfAdvertisement, int[] turns)
    {
        Start(Offer(HudOfferTypes.Tiles), $"{NoWait}, {timing}");
        var monetization = World.Require<MonetizationManager>();
        monetization.SetAdsMode(AdsModes.Silent);
        List<int> shown = [];
        using IDisposable watching = Offers.CurrentOffer.Where(offer => offer != null).Subscribe(_ => shown.Add(Player.Session.Turn.Value));

        for (int turn = 1; turn <= 8; turn++)
        {
            Player.Session.TurnInc();
            if (turn == turnOfAdvertisement)
                TaskUtils.AvoidUnobserved(monetization.ShowRewardedAsync("ad_rewarded_tiles"));
            _game.Step(3);
        }

        shown.ShouldBe(turns);
    }

    [Fact]
    public void The_time_stands_still_under_a_popup_and_runs_on_after_a_restart()
    {
        Start(Offer(HudOfferTypes.TilesOfType), "OfferDuration: 10");
        Player.PlaceWell();
        Offers.TryToShowHudBonus(isForced: true);
        CoverTypes cover = ((TilesOfTypeHudOffer)Offers.CurrentOffer.Value!).TargetCoverType;
        _game.Play(5);
        World.Require<PopupManager>().OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(new ConfirmPopupArgs());
        _game.Play(3);
        // Six seconds are left after five were played, so the count holds about one second more
        // than OfferDuration. Had the three seconds under the popup counted too, about three would
        // be left.
        Offers.ShowOfferDelay.Value.ShouldBe(6, tolerance: 0.1);

        _game.Runtime.Events.Pause(true);
        _game.Dispose();
        _game = new TestGame();
        // The second game is given neither the offer list nor the timing again; the folder links
        // it to the first. The offer must come back with its reward, cover type and remaining
        // time, and must not count as shown once more.
        _game.StartFirstLevel(new StartConditions { DataFolder = _folder.FullName, Settings = """ "feature_hud_offer_enable": 1 """ });

        var resumed = Offers.CurrentOffer.Value.ShouldBeOfType<TilesOfTypeHudOffer>();
        (resumed.TargetRewardCount, resumed.TargetCoverType).ShouldBe((3, cover));
        Offers.ShowOfferDelay.Value.ShouldBe(6, tolerance: 0.2);
        Offers.ExportSaveData().OfferShowedCount![HudOfferTypes.TilesOfType].ShouldBe(1);
        _game.Play(7.2f);
        IsOffered.ShouldBeFalse();
    }

    [Fact]
    public void An_offer_that_matches_twice_is_listed_twice_with_one_weight_and_the_last_reward()
    {
        // At level 1 the first two entries match; the third fails its spawn condition and the
        // fourth its level range. They share one weight: 10 + 5 - 2 is 13, and the 70 is left out
        // because its limit of 0 tiles is not met. The reward is 2, from the later match. The
        // second choice lists both again at 7, as the previous offer loses weight.
        Start("""
            [{Type: '2', WeightBase: 10, SpawnSettings: [{LevelType: 'Main', Configuration: [
                {LevelRange: {X: 0, Y: 1}, RewardCount: 1, PriorityConditions: [{Type: 'TilesInHandLeft', TilesLeft: 999, WeightModifyAmount: 5}]},
                {LevelRange: {X: 1, Y: 1}, RewardCount: 2, SpawnConditions: [{Type: 'SessionCompletePercentMax'}, {Type: 'SessionMaxUsageCount'}],
                 PriorityConditions: [{Type: 2, TilesLeft: 999, WeightModifyAmount: -2}, {Type: 2, TilesLeft: 0, WeightModifyAmount: 70}]},
                {LevelRange: {X: 1, Y: 1}, RewardCount: 3, SpawnConditions: [{Type: '5', TilesInHandBorderValue: 1}]},
                {LevelRange: {X: 2, Y: 9}, RewardCount: 4}]}]}]
            """, "PrevOfferWeightReduceAmount: -3");
        List<int> weights = [];
        using IDisposable watching = Offers.OnOffersCached.Subscribe(valid => weights.AddRange(valid.Select(offer => offer.GetWeight())));

        Offers.TryToShowHudBonus(isForced: true);
        Offers.TryToShowHudBonus(isForced: true);

        weights.ShouldBe([13, 13, 7, 7]);
        Offers.CurrentOffer.Value.ShouldBeOfType<TilesHudOffer>().TargetRewardCount.ShouldBe(2);
    }

    /// <summary>
    /// Broken text, an unknown offer type and an unusable condition deep inside an entry have the
    /// same effect: the whole list is dropped, not just the bad entry.
    /// </summary>
    [Theory]
    [InlineData("[{")]
    [InlineData("[{Type: 'Gold'}]")]
    [InlineData("[{Type: 'Tiles', SpawnSettings: [{Configuration: [{PriorityConditions: [{Type: 0}]}]}]}]")]
    public void An_unreadable_list_gives_the_authored_offers(string offers)
    {
        Start(offers);
        Offers.Config.GetOffers().ShouldBeSameAs(Offers.Config.Bonuses);
        _game.ExpectErrors("feature_hud_offers");
    }

    [Fact]
    public void A_wave_tile_holds_offers_back_in_its_own_level_only()
    {
        Start(Offer(HudOfferTypes.Tiles), $"{NoWait}, OfferTurnCooldown: 0, OfferDuration: 2, CoverWaveTurnCooldown: 50");
        HexCoverData wave = World.Require<TileGenerator>().Generator.GenerateCommonTileOfType(CoverTypes.Forest)!;
        wave.CreateCoverWave(0);
        World.Require<GameManager>().GiveTileToHead(wave, "test");
        // An offer may already be up from before the wave tile was given. It has to run out first,
        // or the next check would see it instead of the effect of the wave.
        _game.StepUntil(() => !IsOffered, seconds: 0.1f);
        Offers.TryToShowHudBonus(isForced: false);
        IsOffered.ShouldBeFalse();

        Player.StartLevel(LevelTypes.Main, 2);
        _game.Play(1);
        Offers.TryToShowHudBonus(isForced: false);
        IsOffered.ShouldBeTrue();
    }

    private static string Offer(HudOfferTypes type) =>
        $$"""[{Type: '{{type}}', WeightBase: 1, SpawnSettings: [{LevelType: 'Main', Configuration: [{LevelRange: {X: 0, Y: 99}, RewardCount: 3}]}]}]""";

    /// <summary>
    /// The offer list passes through Json.Write and may contain quotes. The timing is put between
    /// quotes as it is, so it must not contain a double quote. StartLevel follows StartFirstLevel
    /// so that the level played agrees with the stored progress.
    /// </summary>
    private void Start(string offers, string timing = "", int progress = 1, string settings = "")
    {
        _game.StartFirstLevel(new StartConditions
        {
            DataFolder = _folder.FullName,
            Stored = store => store.SetInt(GameKeys.Progress, progress),
            Settings = $$"""
                "feature_hud_offer_enable": 1, "feature_hud_offers": {{Json.Write(offers)}}, "feature_hud_offer_configuration": "{{(timing == "" ? "" : $"{{ {timing} }}")}}", {{settings}}
                """,
        });
        Player.StartLevel(LevelTypes.Main, progress);
        _game.Play(1);
    }
}
