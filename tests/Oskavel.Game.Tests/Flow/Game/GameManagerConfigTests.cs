/*
 * Checks what GameManagerConfig answers from its authored values and from remote settings, and
 * that the resource configs cover their enums. Tests with remote settings first call
 * QuendleApp.init and step a frame, then change the object that GetQuendleGameConfig returns and
 * ask the config again. Where a config is created in the test, its authored values differ from the
 * expected remote ones, so the result shows which source was used.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Tests.Flow.Game;

public sealed class GameManagerConfigTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Ground_pays_stars_gold_pays_coins_and_the_rest_nothing()
    {
        GameManagerConfig config = ConfigAssets.Get<GameManagerConfig>();

        // Walks the enum by its numeric order, both ends included. A cover type inserted between
        // Field and Oil must therefore pay stars too.
        for (CoverTypes cover = CoverTypes.Field; cover <= CoverTypes.Oil; cover++)
            config.GetResourceTypeForCoverMatching(cover).ShouldBe(SessionResourceTypes.Stars);
        config.GetResourceTypeForCoverMatching(CoverTypes.Gold).ShouldBe(SessionResourceTypes.Soft);
        config.GetResourceTypeForCoverMatching(CoverTypes.Mystic).ShouldBeNull();
        config.GetRewardMultForRarity(CoverRarityTypes.Unique).ShouldBe(2);
        config.GetRewardMultForRarity(CoverRarityTypes.Common).ShouldBe(1);
        config.GetTileRewardByConnections(6).ShouldBe(0);
        // None of the lookups above may log anything, including the one for Mystic that finds no
        // resource.
        _game.Lines.ShouldBeEmpty();
    }

    [Fact]
    public void Remote_settings_win_over_authored_ones_and_may_change()
    {
        QuendleApp.init();
        _game.Step();
        // The authored 4 and true contrast with the 0 and false expected below, which can only
        // come from the remote settings.
        GameManagerConfig config = new() { StayOnLevelModeEnabledFromLevel = 4, EraserEnabled = true };

        config.StayOnLevelModeEnabledFromLevel.ShouldBe(0);
        config.EraserEnabled.ShouldBeFalse();
        config.GetFPSSettings().ShouldBeFalse();

        // Changed after the config was created, so the config has to read the remote values on
        // each request instead of keeping them.
        QuendleExt.GetQuendleGameConfig().game_is_low_fps = 1;
        QuendleExt.GetQuendleGameConfig().game_camera_swipe_speed_mult = 1.5f;
        config.GetFPSSettings().ShouldBeTrue();
        config.SwipeSpeedMult.ShouldBe(1.5f);
    }

    /// <summary>
    /// With the counts [20, 30], continuation 0 gives 20 and 1 gives 30. Continuations 2 and 9 lie
    /// beyond the list and keep its last entry. The prices are the remote ones, as the authored
    /// list would give 1.
    /// </summary>
    [Theory]
    [InlineData(0, 20, 5)]
    [InlineData(1, 30, 5)]
    [InlineData(2, 30, 10)]
    [InlineData(9, 30, 15)]
    public void The_price_of_going_on_rises_from_the_first_offer_that_has_one(int continuations, int tiles, int price)
    {
        QuendleApp.init();
        _game.Step();
        QuendleExt.GetQuendleGameConfig().ads_rewarded_levelendtiles_count = "[20, 30]";
        GameManagerConfig config = new() { BuyCosts = [1] };
        config.GetLevelEndTilesCount(continuations).ShouldBe(tiles);
        config.GetLevelEndBuyCost(continuations).ShouldBe(price);
        // Text that can't be read as a list makes the config fall back to BuyCosts. Its single
        // entry answers for 9 continuations as well as for 0, and the error is logged.
        QuendleExt.GetQuendleGameConfig().game_buy_tiles_buy_costs = "a fortune";
        config.GetLevelEndBuyCost(continuations).ShouldBe(1);
        _game.ExpectErrors("game_buy_tiles_buy_costs can't be read");
    }

    [Fact]
    public void Every_resource_has_its_icon()
    {
        GameResourceConfig player = ConfigAssets.Get<GameResourceConfig>();
        // Goes through the whole enum, so a new resource type needs an entry in the asset, and its
        // SaveKey must equal the name of the enum member.
        foreach (GameResourceTypes type in Enum.GetValues<GameResourceTypes>())
            player.GetResourceConfig(type).ShouldNotBeNull().SaveKey.ShouldBe(type.ToString());

        SessionResourceConfig level = ConfigAssets.Get<SessionResourceConfig>();
        foreach (SessionResourceTypes type in Enum.GetValues<SessionResourceTypes>())
            level.GetSpriteForResource(type).ShouldNotBeNull();
    }
}
