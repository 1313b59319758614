/*
 * Guides the player to the chests that can be opened for free. Consider reacts to the menu and the
 * shop, and either schedules a start or completes the step when chests exist but none is free. A
 * run points at the shop's tab first or enters the shop directly, as _hasMapStep decides, and then
 * goes from one free chest to the next as they are opened. EnterShop locks the shop's scrolling,
 * and OnStepStopped unlocks it again.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Screens.MainMenu;
using R3;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>Leads from the map to the shop's tab, and there to each chest whose first opening is free.</summary>
public sealed class ShopChestTutorialStep : TutorialStep
{
    private const int FirstProgress = 4;
    private const float StartDelay = 0.25f, ScrollDelay = 0.2f, CompleteDelay = 1;

    /// <summary>
    /// Assigning a new timer disposes the one before, so repeated calls of Consider leave only one
    /// start pending.
    /// </summary>
    private readonly SerialDisposable _startTimer = new();
    [Peer] private MainMenuManager _mainMenuManager = null!;
    [Peer] private ShopManager _shopManager = null!;
    [Peer] private ChestManager _chestManager = null!;
    /// <summary>
    /// Set by EnterShop and cleared when the run stops. It stays null if the window is no
    /// ShopWindow, and then nothing is locked or scrolled.
    /// </summary>
    private ShopUI? _shopUI;
    private bool _hasMapStep;

    /// <summary>Those that can be opened. The settings may leave a chest empty.</summary>
    private IEnumerable<ChestShopProduct> Chests =>
        _shopManager.Kits.Where(static kit => kit.IsAvailable()).SelectMany(static kit => kit.GetAvailableProducts()).OfType<ChestShopProduct>()
            .Where(chest => _chestManager.IsChestExist(chest.GetPlacement()));

    private IEnumerable<ChestShopProduct> FreeChests => Chests.Where(static chest => chest.IsFree());

    /// <summary>
    /// With the map step the player must be on the map, far enough, and done with the step for the
    /// next level. Without it, the player must already be in the shop.
    /// </summary>
    private bool IsDue => _gameManager.GameState.Value == GameStates.MainMenu && _shopManager.IsInitialized.Value && _chestManager.IsEnabled()
        && (_hasMapStep
            ? _mainMenuManager.State.Value == MainMenuStates.Map && GameModel.Progress >= FirstProgress && IsMapKnown
            : _mainMenuManager.State.Value == MainMenuStates.Shop);

    private bool IsMapKnown => _tutorialController.IsStepCompleted(nameof(StartNextLevelTutorialStep));

    public override bool CanStartStep() => IsDue && FreeChests.Any();

    protected override void OnInitializeStep()
    {
        _hasMapStep = ShopConfig.ChestTutorialMapStep;
        _startTimer.AddTo(_compositeDisposable);
        On(_mainMenuManager.State, _ => Consider());
        On(_shopManager.IsInitialized, _ => Consider());
        StopOn(_shopManager.IsInitialized.Where(static isReady => !isReady));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        // The state emits its current value on subscribing. Without the skip, a run that starts on
        // the map would take that value for leaving and stop at once.
        _mainMenuManager.State.Skip(1).Subscribe(FollowMenu).AddTo(_runDisposable);
        _chestManager.OnBeforeChestOpenedAsObservable().Subscribe(OnChestOpening).AddTo(_runDisposable);
        _chestManager.OnAfterChestOpenedAsObservable().Subscribe(_ => PointAtNextChest()).AddTo(_runDisposable);
        if (_hasMapStep)
            PointAt(nameof(MainMenuStates.Shop), "tutorial_shop_tab");
        else
            EnterShop();
    }

    protected override void OnStepStopped()
    {
        // The lock must not outlast the run, or the player could no longer scroll the shop.
        _shopUI.OrNone()?.UnlockScroll();
        _shopUI = null;
        base.OnStepStopped();
    }

    private void Consider()
    {
        if (Started || !IsDue)
            return;

        // If there are no chests at all, neither branch runs, and the step stays open for a later
        // change to decide.
        if (FreeChests.Any())
            _startTimer.Disposable = Runtime.Current.Timers.After(StartDelay, TryToStartStep);
        else if (Chests.Any())
            CompleteStep();
    }

    private void FollowMenu(MainMenuStates state)
    {
        if (state == MainMenuStates.Shop)
            EnterShop();
        else
            StopStep();
    }

    private void EnterShop()
    {
        HideAll();
        _shopUI = (Runtime.Current.World.Require<MainMenuWindowsController>().CreateOrGet(MainMenuStates.Shop) as ShopWindow)?.ShopUI;
        _shopUI?.LockScroll();
        _shopManager.ShowKit(ShopKitProductsTypes.Chest);
        // ShopUI scrolls to a requested type only in its late frame, so pointing waits until the
        // list has moved.
        After(ScrollDelay, PointAtNextChest);
    }

    private void OnChestOpening(ChestPlacement placement)
    {
        HideAll();
        // This comes before the opening, when the chest may still count as free, so placements are
        // compared. With two free chests of different placements, opening the first doesn't match
        // the second and the run goes on. With only the opened one left, completion is scheduled.
        if (FreeChests.All(chest => chest.GetPlacement() == placement))
            After(CompleteDelay, CompleteStep);
    }

    private void PointAtNextChest()
    {
        if (FreeChests.FirstOrDefault() is not { } chest)
        {
            CompleteStep();
            return;
        }

        // Scrolling is skipped when the kit has no view, but the chest is pointed at all the same.
        if (_shopManager.GetKitWithProduct(chest) is { } kit && _shopUI?.GetKitUI(kit) is { } view)
            _shopUI.ScrollTo(view);
        // The target's id is the name of the placement, such as "RareX1", so the chest's view must
        // be registered under that name.
        PointAt(chest.GetPlacement().ToString(), "tutorial_shop_chest");
    }

    /// <summary>Completes the step when the target doesn't exist.</summary>
    private void PointAt(string targetId, string textCode)
    {
        if (_uiManager.GetUiTarget(targetId) is not { } target)
        {
            CompleteStep();
            return;
        }

        UiNode node = target.GetRectTransform();
        GetAdvancedBlackout().Show([node]);
        ShowTaps(Over(node));
        // The text goes to the other half of the screen: a target at height 0.3 gets it above, one
        // at 0.7 below.
        Say(textCode, _uiManager.UiWorldPosToViewPortPos(target.GetButtonUiWorldPos()).Y < 0.5f ? TextBoxPosition.Up : TextBoxPosition.Down);
    }

    private void HideAll()
    {
        GetAdvancedBlackout().Hide();
        FallSilent();
        StopTaps();
    }
}
