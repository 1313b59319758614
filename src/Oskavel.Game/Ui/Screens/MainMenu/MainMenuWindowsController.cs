/*
 * Follows MainMenuManager.State. Each state gets its window created if needed, activated and given
 * a header, and the other windows are deactivated; None destroys them all. Apart from the windows,
 * a flag per state tells whether there is new content. The flags start from the preferences, are
 * raised by talents, lands, gallery and shop, and are lowered when their window opens.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>
/// Makes the windows of the main menu as the player comes to them, shows one at a time, and remembers which have new content.
/// </summary>
public sealed class MainMenuWindowsController : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    /// <summary>
    /// Holds just the windows made since the menu was last cleaned up, so a missing state means not
    /// opened yet or without a window.
    /// </summary>
    private readonly ReactiveMap<MainMenuStates, MainMenuWindow> _windows = [];
    /// <summary>
    /// Filled on demand by NewsOf. An entry is never replaced or removed, so those who watch a flag
    /// keep the right object, even before its window exists and after CleanUpAll.
    /// </summary>
    private readonly Dictionary<MainMenuStates, ReactiveValue<bool>> _newContentAvailable = [];
    [Peer] private UIManager _uiManager = null!;
    [Peer] private MainMenuManager _mainMenuManager = null!;
    [Peer] private LocationsManager _locationsManager = null!;
    [Peer] private PerkManager _perkManager = null!;
    [Peer] private AdvancedGalleryManager _advancedGalleryManager = null!;
    [Peer] private ShopManager _shopManager = null!;
    /// <summary>
    /// Counts visits to the shop. Until the first one, each change of state checks the shop's
    /// products again; afterwards that stops, so the mark does not come back.
    /// </summary>
    private int _shopOpensCount;

    public required IReadOnlyList<WindowConfig> WindowConfigs { get; init; }

    public required Label ScreenHeaderName { get; init; }

    public required Label ScreenHeaderDescr { get; init; }

    public required UiNode DefaultHeader { get; init; }

    /// <summary>Takes the headers that windows bring.</summary>
    public required UiNode HeaderRoot { get; init; }

    public IReadOnlyReactiveMap<MainMenuStates, MainMenuWindow> Windows => _windows;

    public MainMenuWindow? GetWindow(MainMenuStates state) => _windows.GetValueOrDefault(state);

    public WindowConfig? GetWindowConfig(MainMenuStates state) => WindowConfigs.FirstOrDefault(config => config.WindowType == state);

    /// <summary>
    /// The guarded cases apply only while their condition holds; otherwise the state falls through
    /// to its WindowConfig. With Quendle enabled, a shop_enabled of 0 turns the shop off whatever
    /// its config says. A state without a config counts as disabled.
    /// </summary>
    public bool IsWindowEnabled(MainMenuStates state) => state switch
    {
        MainMenuStates.Shop when QuendleExt.IsQuendleEnabled => QuendleExt.GetQuendleGameConfig().shop_enabled > 0,
        MainMenuStates.Endless when QuendleExt.IsQuendleEnabled => QuendleExt.GetQuendleGameConfig().game_endless_mode > 0,
        MainMenuStates.Talents => _perkManager.IsEnabled(),
        MainMenuStates.Gallery when AdvancedGalleryConfig.IsInUse => _advancedGalleryManager.IsEnabled(),
        _ => GetWindowConfig(state)?.IsEnabled == true,
    };

    /// <summary>Whether a window has something that the player has not seen yet.</summary>
    public ReadOnlyReactiveValue<bool> GetNewAvailableProperty(MainMenuStates state) => NewsOf(state);

    /// <summary>The window that is showing is never marked as having new content.</summary>
    public void SetNewContentAvailable(MainMenuStates state, bool available)
    {
        // Only raising the flag of the current state is refused. Lowering it must pass, as
        // OnMenuStateChanged does that for the state just entered.
        if (!available || state != _mainMenuManager.State.Value)
            NewsOf(state).Value = available;
    }

    /// <summary>Null for a state that has no window in the skin.</summary>
    public MainMenuWindow? CreateOrGet(MainMenuStates state)
    {
        if (GetWindow(state) is { } known)
            return known;
        // The config is needed for the parent node and the prefab for the window itself; without
        // either, nothing is stored and the next call tries again.
        if (GetWindowConfig(state) is not { } config || _uiManager.Config.GetWindowPrefab(state)?.Create(config.InstRoot) is not MainMenuWindow window)
            return null;

        // Runs before the window is listed, so whoever watches Windows meets one that is already
        // set up.
        window.OnCreated();
        _windows[state] = window;
        return window;
    }

    protected override void OnStart()
    {
        _mainMenuManager.State.Subscribe(OnMenuStateChanged).AddTo(_compositeDisposable);
        foreach (MainMenuStates state in Enum.GetValues<MainMenuStates>())
        {
            if (state != MainMenuStates.None)
                SetNewContentAvailable(state, Runtime.Current.Preferences.GetInt(GameKeys.MenuWindowNewContentKey(state)) > 0);
        }

        // Only ever raises the flag; opening the talents lowers it.
        _perkManager.OnAvailabilityChangedAsObservable()
            .Where(_ => _perkManager.CanBeUpgradedCount() > 0)
            .Subscribe(_ => SetNewContentAvailable(MainMenuStates.Talents, true))
            .AddTo(_compositeDisposable);
        _locationsManager.IsUnlocked
            .Where(isUnlocked => isUnlocked && _locationsManager.UnlockedUsageCount == 0)
            .Subscribe(_ => SetNewContentAvailable(MainMenuStates.Endless, true))
            .AddTo(_compositeDisposable);
        SetupGalleryNotifications();
        // The kits are read only once the shop manager reports that it is ready.
        _shopManager.IsInitialized.Where(static isReady => isReady).Subscribe(_ => SetupShopNotifications()).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private ReactiveValue<bool> NewsOf(MainMenuStates state)
    {
        if (!_newContentAvailable.TryGetValue(state, out ReactiveValue<bool>? news))
            _newContentAvailable[state] = news = new ReactiveValue<bool>();
        return news;
    }

    private void SetupGalleryNotifications()
    {
        // Prepend makes the first check run at once, so rewards that were pending before the
        // subscription count too. Its 0 is ignored, since Select asks the manager instead.
        Observable<bool> hasNews = AdvancedGalleryConfig.IsInUse
            ? _advancedGalleryManager.PendingUnlockRewards.CountChanged.Prepend(0).Select(_ => _advancedGalleryManager.HasAnyPendingRewards())
            : Runtime.Current.World.Require<UniqueTilesManager>().NewContentIsAvailable;
        hasNews.Subscribe(isNew => SetNewContentAvailable(MainMenuStates.Gallery, isNew)).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Looks once and subscribes to nothing, which is why OnMenuStateChanged calls it again. One
    /// product with a notification is enough.
    /// </summary>
    private void SetupShopNotifications() => SetNewContentAvailable(
        MainMenuStates.Shop, _shopManager.Kits.Any(static kit => kit.Products.Any(static product => product.HasNotification())));

    private void OnMenuStateChanged(MainMenuStates state)
    {
        if (state == MainMenuStates.None)
        {
            CleanUpAll();
            return;
        }

        // Can be null for a state without a window. The header, the flags and the hiding of other
        // windows still go ahead.
        MainMenuWindow? window = CreateOrGet(state);
        window?.Activate();
        ShowHeader(GetWindowConfig(state), window);
        SetNewContentAvailable(state, false);
        // Opening the gallery lowers its flag even if rewards are left there. This raises it again
        // once the player moves on to another window; while the gallery is showing, the call is
        // refused.
        if (AdvancedGalleryConfig.IsInUse)
            SetNewContentAvailable(MainMenuStates.Gallery, _advancedGalleryManager.HasAnyPendingRewards());
        if (_shopOpensCount < 1)
            SetupShopNotifications();
        if (state == MainMenuStates.Shop)
            _shopOpensCount++;
        AnalyticsManager.Instance.TrackScreen(state.ToString());
        // Runs after the new window was activated, so there is no moment without a window.
        // Deactivate returns at once for those already off.
        foreach ((MainMenuStates other, MainMenuWindow created) in _windows)
        {
            if (other != state)
                created.Deactivate();
        }
    }

    private void ShowHeader(WindowConfig? config, MainMenuWindow? window)
    {
        ScreenHeaderName.Text = Localize(config?.NameLocalizationCode);
        ScreenHeaderDescr.Text = Localize(config?.DescrLocalizationCode);
        // A missing config or a blank name code leaves the text empty, and that hides the default
        // header just as a custom one does.
        DefaultHeader.SetActive(ScreenHeaderName.Text.Length > 0 && window?.HasCustomHeader != true);
        if (window?.HasCustomHeader == true)
            window.SetupCustomHeader(HeaderRoot);

        static string Localize(string? code) => string.IsNullOrEmpty(code) ? "" : Localization.LocalizeCode(code);
    }

    /// <summary>
    /// Windows are destroyed without Deactivate, so OnDeactivate does not run here. Clearing the
    /// map makes CreateOrGet build new ones next time.
    /// </summary>
    private void CleanUpAll()
    {
        foreach ((_, MainMenuWindow window) in _windows)
            window.Object.Destroy();
        _windows.Clear();
    }

    /// <param name="InstRoot">Receives the window.</param>
    /// <param name="NameLocalizationCode">Blank for a window without a header.</param>
    public sealed record WindowConfig(
        MainMenuStates WindowType, UiNode InstRoot, string NameLocalizationCode, string DescrLocalizationCode, bool IsEnabled = true);
}
