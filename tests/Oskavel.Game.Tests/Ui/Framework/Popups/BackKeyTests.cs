/*
 * Presses the back key at popups that give a result, and checks that it answers by a harmless
 * button or not at all. Cases pairs each popup with a way to open it and the buttons that the key
 * has to press, in order. The test first compares this list with the popup types in the game's
 * assembly. It then opens the cases of its skin one after the other, strikes the key until the
 * buttons are through, and looks whether the popup has closed. The nested classes run all this
 * once for each skin.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Skills.Recharge;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.SpecialOffers.Popups;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.ViewManager;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Offers;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Tests.Ui.Framework.Popups;

/// <summary>Players press the back key by habit, also at a question that they haven't read.</summary>
public abstract class BackKeyTests(UISetTypes skin) : FirstLevelFixture(new StartConditions
{
    Settings = $""" "game_ui_set_type": {(int)skin}, "shop_enabled": 1, "game_levels_continue_from_progress": 60 """,
    Stored = static store => store.SetInt(GameKeys.Progress, 52),
})
{
    /// <summary>The buttons that the key presses, in their order. None where every answer chooses, or gives up what the player has.</summary>
    private static readonly Case[] Cases =
    [
        Ask<AddSkillPopup, AddSkillPopupArgs, AddSkillResults>(
            new() { SkillType = SkillTypes.Hint, OfferPrice = 5, OfferResourceType = GameResourceTypes.HardCurrency, Earned = static _ => { } }, "Close"),
        new(typeof(BonusSelectionPopup), AskForGift, [], UISetTypes.Classic),
        new(typeof(BonusSelectionPopupContemporary), AskForGift, [], UISetTypes.Contemporary),
        AskToPay<BiomeOfferPopup>("StandardOffer1"),
        Ask<ChestPopup, ChestPopUpData, bool>(new(ChestPlacement.Level, Coins()), "Skip", "Continue"),
        Ask<ConfirmPopup, ConfirmPopupArgs, bool>(new(), "Yes"),
        Ask<ConfirmPopup, ConfirmPopupArgs, bool>(new() { IsCancelable = true }, "No"),
        Ask<ConfirmPopup, ConfirmPopupArgs, bool>(new() { IsCancelable = true, GivesUpLand = true }, "No"),
        Ask<KeysForAdsPopup, int, bool>(10, "Close"),
        Ask<LevelCompletePopup, LevelCompletePopupArgs, bool>(new() { IsAds = true }, "Close"),
        Ask<LevelEndAdsPopup, LevelEndAdsPopupArgs, bool>(new() { ShowRewardedButton = true }),
        new(typeof(PurchaseMethodPopup), static world => world.Require<PopupManager>().OpenWithDataAndResult<PurchaseMethodPopup, PurchaseMethodPopup.Data, bool>(
            new(0.2f, world.Require<StoreManager>(), default, "", 0, "")), ["Close"]),
        Ask<RegionUnlockConfirmPopup, int, bool>(10, "Close"),
        Ask<RegionUnlockForAdsPopup, RegionUnlockForAdsPopupArgs, bool>(new(), "Decline"),
        Ask<ResultFailPopup, ResultFailPopupArgs, bool>(new(1, 2), "Back"),
        new(typeof(ResultPopup), static world => world.Require<PopupManager>().OpenWithResult<ResultPopup, bool>(), ["Keep building"]),
        AskToPay<SpecialOfferCommonPopup>("StarterBundle"),
        AskToPay<StarterPackSpecialOfferPopup>("StarterBundle"),
        AskToPay<StarterPackSpecialOfferPopupContemporary>("StarterBundle"),
        new(typeof(StartLevelPopupClassic), AskToPlay, ["Close"], UISetTypes.Classic),
        new(typeof(StartLevelPopupContemporary), AskToPlay, ["Close"], UISetTypes.Contemporary),
        Ask<SuperTileSelectionPopup, SuperTileSelectionPopupData, SuperTileSelectionPopupResult>(new([])),
        Ask<TilesAddPopup, TilesAddPopupArgs, bool>(new TilesAddPopupArgs(20), "Close"),
        Ask<UniqueTilesUnlockPopup, UniqueTilesUnlockPopupArgs, bool>(new() { CoverTypes = CoverTypes.Town }),
        Ask<UniqueTilesUnlockPopup, UniqueTilesUnlockPopupArgs, bool>(new() { CoverTypes = CoverTypes.Town, IsReward = true }, "Decline"),
        Ask<UniqueTilesUnlockPopup, UniqueTilesUnlockPopupArgs, bool>(new() { CoverTypes = CoverTypes.Town, IsHardEnable = true }, "Close"),
    ];

    [Fact]
    public void It_answers_a_popup_only_by_a_button_that_can_be_pressed_and_gives_up_nothing()
    {
        // Finds the concrete types that implement an interface whose name begins with
        // IResultSender, so a new popup with a result fails the test until it has a Case. Distinct
        // is needed because ConfirmPopup and UniqueTilesUnlockPopup have several cases with
        // different data.
        typeof(Popup).Assembly.GetTypes()
            .Where(static type => type is { IsAbstract: false } && type.GetInterfaces().Any(static part => part.Name.StartsWith("IResultSender", StringComparison.Ordinal)))
            .ShouldBe(Cases.Select(static popup => popup.Type).Distinct(), ignoreOrder: true);

        // A case without a skin runs in both classes. StartLevelPopupClassic, for example, is left
        // out of the Contemporary run.
        foreach (Case popup in Cases.Where(popup => popup.Skin == null || popup.Skin == skin))
        {
            IContext opening = popup.Open(World)!;
            Game.Step(2);
            // The order matters: the chest has to show and take Skip before Continue is looked
            // for.
            foreach (string button in popup.Buttons)
                PressUntilItShows(button, opening);
            // Sixty more strikes of five frames each, 300 frames in all, give the key every chance
            // to close a popup that it must leave open.
            for (int frame = 0; frame < 60; frame++)
                Strike();
            // A popup with buttons must be closed by now, and one without must still be open.
            // LevelEndAdsPopup has none, so for it the expected value is false.
            opening.WaitForCloseComplete().IsCompleted.ShouldBe(popup.Buttons.Length > 0, popup.Type.Name);
            // Closes what the key had to leave open, so that the next case starts with an empty
            // screen.
            Popups.CloseLast();
            Game.Play(2 * Moment);
            Open.ShouldBeEmpty(popup.Type.Name);
        }
    }

    // For popups whose data can be made without a running game. The data is built once with the
    // static list and shared by the runs of both skins, while the world is handed in only when the
    // popup is opened.
    private static Case Ask<TPopup, TData, TResult>(TData data, params string[] buttons)
        where TPopup : Popup, IDataReceiver<TData>, IResultSender<TResult> =>
        new(typeof(TPopup), world => world.Require<PopupManager>().OpenWithDataAndResult<TPopup, TData, TResult>(data), buttons);

    // The offer has to be looked up in the shop of the running world, so this happens at opening
    // and not when the list is built. First throws if the shop has no offer with that ID.
    private static Case AskToPay<TPopup>(string offer)
        where TPopup : SpecialOffersPopupBase => new(
        typeof(TPopup),
        world =>
        {
            var shop = world.Require<ShopManager>();
            return world.Require<PopupManager>().OpenWithDataAndResult<TPopup, SpecialOfferPopupData, (bool, PayOption)>(
                new(shop.SpecialOffers.First(known => known.SpecialOfferShopProduct.ID == offer), 0, "", shop));
        },
        ["Close"]);

    // Asks for the base type, so one opener serves the popups of both skins. The Skin in the Case
    // decides in which run it is used.
    private static IContext? AskForGift(World world) => world.Require<PopupManager>()
        .OpenWithDataAndResult<BonusSelectionPopupBase, BonusSelectionPopupArgs, BonusSelectionPopupResult?>(
            new([ConfigAssets.Get<BonusManagerConfig>().GetBonusByType(BonusTypes.RotationBlockBooster)!], RewardBonusesMaxCount: 1));

    // Opened by its base type like the gift selection. The level and the save belong to the world,
    // so the arguments can't be prepared in the list.
    private static IContext? AskToPlay(World world) => world.Require<PopupManager>()
        .OpenWithDataAndResult<StartLevelPopupBase, StartLevelPopupArgs, int>(
            StartLevelPopupArgs.Of(world.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 0)!, world.Require<SaveManager>()));

    private static DropResult Coins()
    {
        var drop = new DropResult();
        drop.AddResource(GameResourceTypes.Soft, 10);
        drop.AddResource(GameResourceTypes.HardCurrency, 10);
        return drop;
    }

    /// <summary>Until then the key closes nothing.</summary>
    private void PressUntilItShows(string name, IContext opening)
    {
        // Looks for the button first and strikes only while it is missing. The waiting thus tests
        // the key at a popup that doesn't offer its answer yet.
        Game.StepUntil(() =>
        {
            if (opening.GetView().Object.GetAllInChildren<Button>().Exists(button => button.Object.Name == name))
                return true;
            // Stands before the strike, so it catches a closing that the strike of an earlier
            // round set off.
            opening.WaitForCloseStart().IsCompleted.ShouldBeFalse($"{opening.GetView()} before {name} shows");
            Strike();
            return false;
        });
        // The button is there now, so this is the strike that has to press it.
        Strike();
    }

    private void Strike()
    {
        PressEscape();
        // Gives the popup a few frames to react before the key is struck again.
        Game.Step(5);
    }

    // The base class is abstract and takes the skin as an argument, so its test runs only through
    // these two.
    public sealed class Classic() : BackKeyTests(UISetTypes.Classic);

    public sealed class Contemporary() : BackKeyTests(UISetTypes.Contemporary);

    /// <param name="Skin">Null for a popup of both.</param>
    private sealed record Case(Type Type, Func<World, IContext?> Open, string[] Buttons, UISetTypes? Skin = null);
}
