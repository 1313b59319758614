using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Ui.Screens.MainMenu;
using R3;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Points at the tab under which the player's first endless land is kept.</summary>
public sealed class LocationsButtonTutorialStep : TutorialStep
{
    private readonly SerialDisposable _startTimer = new();
    [Peer] private LocationsManager _locationsManager = null!;

    public string StepMessageText { get; init; } = "tutorial_lands_tab";

    /// <summary>In interface units.</summary>
    public Vector2 FocusSize { get; init; } = new(156, 100);

    /// <summary>Seconds in the main menu before it starts.</summary>
    public float StartDelay { get; init; } = 0.5f;

    private static NavigationPanelTabItem? Tab => Runtime.Current.World.Find<NavigationPanel>()?.GetTab(MainMenuStates.Endless);

    public override bool CanStartStep() =>
        _locationsManager.Saves.Count > 0 && _gameManager.GameState.Value == GameStates.MainMenu && Tab != null;

    protected override void OnInitializeStep()
    {
        _startTimer.AddTo(_compositeDisposable);
        On(_gameManager.OnAfterGameStateChangedAsObservable(), _ =>
            _startTimer.Disposable = Runtime.Current.Timers.After(StartDelay, TryToStartStep));

        // The value changes before the session does, which would only stop the step.
        CompleteOn(_gameManager.GameState);
        On(Runtime.Current.World.Require<MainMenuManager>().State.Where(static state => state == MainMenuStates.Endless), _ => CompleteStep());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Func<Vector3> tab = Over(Tab!.GetButtonUiWorldPos);
        GetFocus().Show(tab, FocusSize);
        ShowTaps(tab);
        Say(StepMessageText);
    }
}
