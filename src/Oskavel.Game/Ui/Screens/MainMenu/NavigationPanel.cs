/*
 * Builds a tab for each listed window that is enabled and has an entry in the config, and shows
 * the extra node that belongs to the current window. The tabs are made once, at start, because
 * they need the menu's manager and the windows controller from the world. A press is handled by
 * the tab itself; the panel only follows the manager's State.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>The bar of tabs that lead from one window of the main menu to the others.</summary>
public sealed class NavigationPanel : Component
{
    private readonly NavigationPanelConfig _config = ConfigAssets.Get<NavigationPanelConfig>();
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly List<NavigationPanelTabItem> _tabs = [];

    /// <summary>In the order of the tabs.</summary>
    public required IReadOnlyList<ScreenConfig> Screens { get; init; }

    public required ITemplate<NavigationPanelTabItem> TabItemTemplate { get; init; }

    public required UiNode TabsRoot { get; init; }

    public NavigationPanelTabItem? GetTab(MainMenuStates screenType) => _tabs.Find(tab => tab.State == screenType);

    /// <summary>The origin when there is no such tab.</summary>
    public Vector3 GetTabUiPos(MainMenuStates screenType) => GetTab(screenType)?.GetButtonUiWorldPos() ?? Vector3.Zero;

    protected override void OnStart()
    {
        MainMenuManager mainMenuManager = Runtime.Current.World.Require<MainMenuManager>();
        MainMenuWindowsController windows = Runtime.Current.World.Require<MainMenuWindowsController>();
        foreach (ScreenConfig screen in Screens)
        {
            // A window that is switched off or has no entry in the config gets no tab, so GetTab
            // returns null for it.
            if (!windows.IsWindowEnabled(screen.ScreenType) || _config.GetScreenConfig(screen.ScreenType) is not { } config)
                continue;

            NavigationPanelTabItem tab = TabItemTemplate.Create(TabsRoot);
            // Init sets the tab's State, by which GetTab finds it later.
            tab.Init(mainMenuManager, windows, config);
            _tabs.Add(tab);
        }

        mainMenuManager.State.Subscribe(state =>
        {
            // This goes over the whole list, also the windows without a tab, so a state that isn't
            // listed hides all the roots.
            foreach (ScreenConfig screen in Screens)
                screen.ScreenRoot?.SetActive(screen.ScreenType == state);
        }).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    /// <param name="ScreenRoot">What shows while the window does, if anything.</param>
    public sealed record ScreenConfig(MainMenuStates ScreenType, UiNode? ScreenRoot = null);
}
