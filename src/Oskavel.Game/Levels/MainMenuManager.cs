using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Levels;

/// <summary>Holds which window the main menu shows: the map on entering the menu, MainMenuStates.None outside it.</summary>
public sealed class MainMenuManager : ManagerBase<MainMenuManagerConfig>
{
    private readonly ReactiveValue<MainMenuStates> _state = new();
    private readonly EventStream<MainMenuStates> _onAfterStateChanged = new();
    private readonly ReactiveValue<MainMenuStates> _navigationConstraints = new();
    private readonly ReactiveValue<bool> _mapButtonBounceEnabled = new();
    [Peer] private GameManager _gameManager = null!;

    /// <summary>Shines in the main menu only.</summary>
    public Light? Light { get; set; }

    /// <summary>MainMenuStates.None outside the main menu.</summary>
    public ReadOnlyReactiveValue<MainMenuStates> State => _state;

    /// <summary>Also publishes a state that was set again, as by a tap on the tab of the window that shows.</summary>
    public Observable<MainMenuStates> OnAfterStateChangedAsObservable => _onAfterStateChanged;

    /// <summary>The window to which navigation is locked; MainMenuStates.None for no lock.</summary>
    public ReadOnlyReactiveValue<MainMenuStates> NavigationConstraints => _navigationConstraints;

    /// <summary>The tab of the map bounces, to lead the player back from another window.</summary>
    public ReadOnlyReactiveValue<bool> MapButtonBounceEnabled => _mapButtonBounceEnabled;

    public void SetMapButtonBounce(bool isEnabled) => _mapButtonBounceEnabled.Value = isEnabled;

    public void SetState(MainMenuStates state)
    {
        _state.Value = state;
        _onAfterStateChanged.Raise(state);
    }

    public void SetMenuNavigationConstraints(MainMenuStates state) => _navigationConstraints.Value = state;

    protected override void OnStart() =>
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowGameState).AddTo(_compositeDisposable);

    private void FollowGameState(GameStates state)
    {
        bool isMainMenu = state == GameStates.MainMenu;
        SetState(isMainMenu ? MainMenuStates.Map : MainMenuStates.None);
        if (!isMainMenu)
            _navigationConstraints.Value = MainMenuStates.None;
        Light?.Enabled = isMainMenu;
    }
}
