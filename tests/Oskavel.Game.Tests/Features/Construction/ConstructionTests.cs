/*
 * Checks the shop that sells super tile blueprints for coins: its prices, what a purchase changes,
 * and what happens when super tiles are switched off. The constructor switches the feature on and
 * lets a second of play fill the slots that the tests buy from. Tests either go through the popup
 * with Tap or call TryBuy directly.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Construction;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Tests.Features.SuperTiles;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Features.Construction;

public sealed class ConstructionTests : IDisposable
{
    private readonly BuildingSite _site = new();

    public ConstructionTests()
    {
        // Empty before the feature is enabled, which proves that the slots seen later come from
        // enabling it.
        Slots.ShouldBeEmpty();
        _site.World.Require<ConstructionManager>().SetEnable(true, devLockState: false);
        _site.Game.Play(1);
    }

    /// <summary>
    /// Read from the manager on each access, so a test that needs the same slot across a purchase
    /// keeps it in a local.
    /// </summary>
    private IReadOnlyList<SuperTileSlot> Slots => _site.World.Require<ConstructionManager>().Slots.Value;

    public void Dispose() => _site.Dispose();

    [Fact]
    public void A_blueprint_is_bought_once_the_coins_suffice_and_survives_a_kill()
    {
        Slots.ShouldAllBe(slot => slot.Cost >= 50 && slot.Cost <= 299);
        SuperTileSlot slot = Slots[0];
        int tiles = _site.Tiles;
        // One coin short keeps the button disabled, and the exact cost further down is enough and
        // leaves 0. Together they pin the limit.
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, slot.Cost - 1);
        Tap("Buy a blueprint");
        _site.Game.Find($"Buy {slot.Config.UniqId}").Require<Button>().IsInteractable.ShouldBeFalse();
        // The popup renders at most three blueprints, or fewer when there are fewer slots.
        _site.World.FindAll<AdvancedGallerySupertileRenderRoom>().Count.ShouldBe(Math.Min(3, Slots.Count));

        GameModel.SetGameResourceParam(GameResourceTypes.Soft, slot.Cost);
        Tap($"Buy {slot.Config.UniqId}");
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(0);
        _site.World.Require<PopupManager>().IsBusy.ShouldBeFalse();
        _site.World.FindAll<AdvancedGallerySupertileRenderRoom>().ShouldBeEmpty();

        DirectoryInfo left = _site.Kill();
        _site.Game.Dispose();
        // The resumed game must hold one tile more than before the purchase, and its current tile
        // must offer the bought blueprint as the sole option.
        using var resumed = new BuildingSite(left);
        resumed.Tiles.ShouldBe(tiles + 1);
        resumed.Hand.GetCurrentTile()!.SuperTileHexData!.SelectionOptions.ShouldHaveSingleItem().Name.ShouldBe(slot.Config.UniqId);
    }

    [Fact]
    public void A_purchase_while_tiles_fly_counts_those_and_the_bought_one()
    {
        int tiles = _site.Tiles;
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, Slots[0].Cost);
        _site.Manager.AddTilesInWorldPos(default, 3, "", connectionsCount: 0);
        // No play time passes between the two calls, so the three tiles are still on their way
        // when the purchase is made: 3 + 1 gives the 4 expected below.
        _site.World.Require<ConstructionManager>().TryBuy(Slots[0]).ShouldBeTrue();

        _site.Tiles.ShouldBe(tiles + 4);
    }

    [Fact]
    public void Nothing_is_sold_while_super_tiles_are_off()
    {
        // The popup is opened first, to show that switching super tiles off also closes a shop
        // that is already on screen.
        Tap("Buy a blueprint");
        _site.Supers.SetEnable(false, devLockState: false);
        _site.Game.Play(1);

        Slots.ShouldBeEmpty();
        _site.World.Require<PopupManager>().IsBusy.ShouldBeFalse();
        _site.World.Require<ConstructionButton>().Object.GetInChildren<Button>().ShouldBeNull();
    }

    private void Tap(string name)
    {
        _site.Game.Tap(name);
        // Gives the popup time to open or close before the caller looks at the result.
        _site.Game.Play(0.8f);
    }
}
