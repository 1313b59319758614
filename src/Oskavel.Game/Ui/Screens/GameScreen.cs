using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Ui.Screens;

/// <summary>What lies over the board while a level is played. Which counters show depends on the kind of level.</summary>
public sealed partial class GameScreen : ScreenBase
{
    private const float ShowDuration = 0.3f;

    private readonly List<Group> _canvasGroups = [];
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private readonly List<SceneObject> _fadeOutTargets = [];
    private readonly List<SceneObject> _hideOnSuperTilesSelect = [];
    private SceneObject _levelProgressIndicator = null!;
    private SceneObject _levelProgressSimpleIndicator = null!;
    private SceneObject _levelBonusIndicator = null!;
    private SceneObject _bonusRoundIndicator = null!;
    private SceneObject _bonusHorizontalBar = null!;
    private ConfirmUI _confirmUI = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GoalsManager _goalsManager = null!;
    private AuthoredTween _showAnimation = null!;
    private int _frameOfBeginning;

    public GameScreen() => ShowOnGameStates = [GameStates.Game, GameStates.LevelEnd];

    /// <summary>Seconds until the counters are gone after the last tile.</summary>
    public float FadeOutDuration { get; init; } = 2;

    protected override void OnShow()
    {
        base.OnShow();
        _showAnimation.Restart();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _gameManager.Session.Subscribe(ChooseIndicators).AddTo(_compositeDisposable);
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowState).AddTo(_compositeDisposable);
        _confirmUI.SuperTileSelectionPanel?.OnSelectionStateChangedAsObservable()
            .Subscribe(OnSuperTilesSelectionPanelStateChanged)
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _sessionCompositeDisposable.Dispose();
        base.OnDestroy();
    }

    private void ChooseIndicators(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        ClearFades();
        LevelTypes? type = session?.LevelType;
        bool hasGoals = _goalsManager.IsEnabled();
        bool isWon = session?.IsComplete.Value == true;
        _levelProgressIndicator.SetActive(!hasGoals && !isWon && type is LevelTypes.Main or LevelTypes.Extra or LevelTypes.Predefined);
        _levelProgressSimpleIndicator.SetActive(type == LevelTypes.Endless);
        _levelBonusIndicator.SetActive(!hasGoals && type == LevelTypes.Bonus);
        _bonusRoundIndicator.SetActive(type is LevelTypes.Main or LevelTypes.Extra or LevelTypes.Endless);
        _bonusHorizontalBar.SetActive(type is LevelTypes.Bonus or LevelTypes.Predefined);
        if (session == null || hasGoals || session.WasComplete)
            return;

        session.State.Where(state => state == Session.States.Continued && !session.IsStayOnLevelModeEnabled())
            .Subscribe(_ => ShowStarsAlone())
            .AddTo(_sessionCompositeDisposable);
    }

    /// <summary>
    /// A player who builds on after a win has no target left, so only the stars show. Where the level had goals, or was won before, they
    /// show under the <see cref="NextLevelComponent"/> instead.
    /// </summary>
    private void ShowStarsAlone()
    {
        _levelProgressIndicator.SetActive(false);
        _levelProgressSimpleIndicator.SetActive(true);
    }

    private void FollowState(GameStates state)
    {
        if (state is GameStates.LevelStart or GameStates.Game)
        {
            ClearFades();
            _frameOfBeginning = Runtime.Current.Clock.Frame;
        }
        else if (state == GameStates.LevelEnd && _gameManager.Session.Value is { } session)
            Fade(session.IsStayOnLevelModeEnabled());
    }

    /// <summary>
    /// The counters take no taps any more, so that the offers among them sell nothing for a level that is over. A level that only resumes for
    /// its results never shows its counters.
    /// </summary>
    private void Fade(bool staysSeen)
    {
        ClearFades();
        bool wereShown = Runtime.Current.Clock.Frame != _frameOfBeginning;
        if (!wereShown)
            _showAnimation.Complete();

        // The counters of the wallet stay for coins that are still paid, and go as the results come.
        if (!staysSeen)
        {
            Runtime.Current.Timers.After(_gameManager.Config.LevelEndDuration - ShowDuration, _showAnimation.PlayBackwards)
                .AddTo(_sessionCompositeDisposable);
        }

        foreach (SceneObject target in _fadeOutTargets)
        {
            var group = target.Add<Group>(static group => group.BlocksInput = false);
            _canvasGroups.Add(group);
            if (staysSeen)
                continue;
            if (wereShown)
                group.FadeTo(0, FadeOutDuration);
            else
                group.Alpha = 0;
        }
    }

    private void ClearFades()
    {
        foreach (Group group in _canvasGroups)
            group.Destroy();
        _canvasGroups.Clear();
    }

    private void OnSuperTilesSelectionPanelStateChanged(bool isShown)
    {
        foreach (IHideOnSuperTileSelection part in _hideOnSuperTilesSelect.Select(thing => thing.Get<IHideOnSuperTileSelection>()).OfType<IHideOnSuperTileSelection>())
        {
            if (isShown)
                part.Hide();
            else
                part.Restore();
        }
    }
}
