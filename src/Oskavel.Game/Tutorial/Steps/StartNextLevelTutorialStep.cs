using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Holds the player on the map and points at the next level, until a level's popup opens.</summary>
public sealed class StartNextLevelTutorialStep : TutorialStep
{
    private readonly SerialDisposable _startTimer = new();
    [Peer] private MainMenuManager _mainMenuManager = null!;
    [Peer] private LevelsManager _levelsManager = null!;

    /// <summary>Seconds on the map before it starts.</summary>
    public float StartDelay { get; init; } = 1.5f;

    // A locked level opens no popup, so the player would be held for ever.
    public override bool CanStartStep() =>
        _gameManager.GameState.Value == GameStates.MainMenu
        && _mainMenuManager.State.Value == MainMenuStates.Map
        && _levelsManager.GetLevelState(LevelTypes.Main, GameModel.Progress) != LevelStates.Locked;

    protected override void OnInitializeStep()
    {
        _startTimer.AddTo(_compositeDisposable);
        On(_mainMenuManager.State, state =>
            _startTimer.Disposable = state == MainMenuStates.Map ? Runtime.Current.Timers.After(StartDelay, TryToStartStep) : null);
        CompleteOn(_gameManager.GameState);
        CompleteOn(PopupManager.OnPopupOpenStarted.Where(static popup => popup is StartLevelPopupBase));

        // The tabs are held, but the game may still open another window. The step comes again with the map.
        StopOn(_mainMenuManager.State.Where(_ => _gameManager.GameState.Value == GameStates.MainMenu));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Map map = Runtime.Current.World.Require<Map>(includeInactive: true);

        // A map that is held can't be scrolled, so the level has to be in view first.
        map.FocusOnCurrentLevel();
        Switches.HoldMenuOn(MainMenuStates.Map);
        Func<Vector3> level = () => GameWorldPosToUIWorldPos(map.GetCurrLevelPos());
        Highlight(level, 0.15f);
        ShowTaps(level);
        Say("tutorial_next_on_map", TextBoxPosition.Bottom); // Higher up it could cover the level.
    }
}
