/*
 * Guides the player from the main menu to the talents' tab. A delayed timer tries to start the
 * step after the menu is entered, and from then on FollowMenu reacts to each menu state: it points
 * at the tab, explains the talents once their window opens, and completes when the text is closed
 * or the player leaves the window. _wasWindowShown separates the time before that visit from the
 * time after it.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.MainMenu;
using R3;

namespace Oskavel.Game.Features.Talents;

/// <summary>Leads to the talents' tab when the player can first afford one.</summary>
public sealed class GetFirstPerkTutorialStep : TutorialStep
{
    private readonly SerialDisposable _startTimer = new();
    [Peer] private MainMenuManager _mainMenuManager = null!;
    [Peer] private PerkManager _perkManager = null!;
    private bool _wasWindowShown;

    public string FirstMessage { get; init; } = "tutorial_talents";

    /// <summary>Seconds in the main menu before it starts.</summary>
    public float StartDelay { get; init; } = 1.5f;

    private static NavigationPanelTabItem? Tab => Runtime.Current.World.Find<NavigationPanel>()?.GetTab(MainMenuStates.Talents);

    public override bool CanStartStep() =>
        _gameManager.GameState.Value == GameStates.MainMenu && _perkManager.CanBeUpgradedCount() > 0 && Tab != null;

    protected override void OnInitializeStep()
    {
        _startTimer.AddTo(_compositeDisposable);
        // Assigning to a SerialDisposable disposes the timer before it. Leaving the menu after one
        // second therefore cancels the start, and coming back begins the full delay again.
        On(_gameManager.OnAfterGameStateChangedAsObservable(), state =>
            _startTimer.Disposable = state == GameStates.MainMenu ? Runtime.Current.Timers.After(StartDelay, TryToStartStep) : null);
        CompleteOn(_gameManager.GameState);
        CompleteOn(_perkManager.OnPerkUpgradedAsObservable());
        StopOn(_perkManager.IsEnabledReactiveProperty);
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _wasWindowShown = false;
        // Menu changes outside the main menu are dropped, and the subscription lasts only as long
        // as this run.
        _mainMenuManager.State.Where(_ => _gameManager.GameState.Value == GameStates.MainMenu).Subscribe(FollowMenu).AddTo(_runDisposable);
    }

    private void FollowMenu(MainMenuStates state)
    {
        if (state == MainMenuStates.Talents)
        {
            _wasWindowShown = true;
            Switches.HoldMenuOn(MainMenuStates.None);
            StopTaps();
            HideBlackout();
            Say(FirstMessage, TextBoxPosition.Down, CompleteStep);
            return;
        }

        // The player went to another tab without closing the text; having seen the window is
        // enough.
        if (_wasWindowShown)
        {
            CompleteStep();
            return;
        }

        // CanStartStep has already required that the tab exists.
        UiNode tab = Tab!.GetRectTransform();
        Switches.HoldMenuOn(MainMenuStates.Talents);
        Highlight(tab);
        ShowTaps(Over(tab));
        Say("tutorial_talents_tab", TextBoxPosition.Up);
    }
}
