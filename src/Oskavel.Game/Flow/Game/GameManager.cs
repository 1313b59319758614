/*
 * Turns input, board events, state changes and busy features into subscriptions when the manager
 * wakes, and their handlers then drive the level. A new state passes through SetGameState to
 * FollowGameState, which does the work of entering it, such as refilling tiles or starting the
 * level-end timer. OnWake must finish its wiring before OnStart starts the game. Subscriptions
 * made here share _compositeDisposable, while those of a session have a disposable of their own.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Owed;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// Runs the game around the board. It has no logic of its own in each frame: it turns what the player does, what happens on the
/// board and what features are busy with into the course of a level.
/// </summary>
public sealed partial class GameManager : ManagerBase<GameManagerConfig>
{
    private readonly ReactiveValue<bool> _isGameLoaded = new();
    [Peer] private InputManager _inputManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private CameraController _cameraController = null!;
    [Peer] private LandInView _landInView = null!;
    [Peer] private VibrationsManager _vibrationsManager = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private RegionsManager _regionsManager = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    /// <summary>
    /// Filled once in OnWake, before FollowBusyFeatures walks through it; a source that is created
    /// later is not followed.
    /// </summary>
    private List<IMayBringTiles> _tileSources = [];
    [Peer] private MovingPointsController _movingPointsController = null!;
    [Peer] private PerkManager _perkManager = null!;
    [Peer] private SkillsManager _skillsManager = null!;
    [Peer] private ScoreManager _scoreManager = null!;
    [Peer] private ShopManager _shopManager = null!;
    [Peer] private ChestManager _chestManager = null!;
    [Peer] private OwedRewards _owedRewards = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private SaveManager _saveManager = null!;
    [Peer] private UnlocksManager _unlocksManager = null!;
    [Peer] private TutorialController _tutorialController = null!;

    /// <summary>The player sees a level or the main menu for the first time.</summary>
    public ReadOnlyReactiveValue<bool> IsGameLoaded => _isGameLoaded;

    protected override void OnWake()
    {
        base.OnWake();
        _tileSources = Runtime.Current.World.FindAll<IMayBringTiles>(includeInactive: true);
        // Raised before FollowGameState subscribes, so entering Init doesn't run the cleanup that
        // later state changes begin with.
        SetGameState(GameStates.Init);
        _onAfterGameStateChanged.Subscribe(FollowGameState).AddTo(_compositeDisposable);
        _onSessionStarted.Subscribe(FollowSession).AddTo(_compositeDisposable);
        FollowFrameRate();
        FollowSwipeSpeed();
        _isGameLoaded.Subscribe(static _ => AnalyticsManager.Instance.TrackAppLoaded()).AddTo(_compositeDisposable);
        FollowCameraRotation();
        FollowBoard();
        FollowInput();
        FollowBusyFeatures();
        // FeelTurn needs the angle before and after. Angles move in steps of 60, which exceeds its
        // threshold of 40: from 30, a drag of 0.6 gives 30 - 36 = -6, which rounds down to -60, so
        // the pair is 0 and -60.
        _curGameHexRotationEuler.Pairwise()
            .Subscribe(turn => FeelTurn(turn.Previous, turn.Current))
            .AddTo(_compositeDisposable);
        SeedPlayerSettings();
        SetConnectionResultReward(Config.ConnectionResultReward);
        // Without these settings, the shadows stay as the draw list already has them.
        if (QuendleExt.IsQuendleEnabled)
            DrawList.Current.HasShadows = QuendleExt.GetQuendleGameConfig().game_is_shadow_enable > 0;
    }

    protected override void OnStart() => GameStartAsync();

    /// <summary>
    /// The level-end timer must go too, or FinishLevelEnd could still run on a destroyed manager.
    /// </summary>
    protected override void OnDestroy()
    {
        CancelLoading();
        _levelEnd?.Dispose();
        _sessionCompositeDisposable.Dispose();
        base.OnDestroy();
    }

    /// <summary>A feature that stops being busy may leave the player without tiles.</summary>
    private void FollowBusyFeatures()
    {
        CheckWhen(_regionsManager.OutOfPlace, becomes: true);
        foreach (IMayBringTiles source in _tileSources)
            CheckWhen(source.IsBusy, becomes: false);
    }

    /// <summary>
    /// Reacts to one direction of the flag only: running out of place asks for true, a source that
    /// ends its work for false. The opposite change triggers no check.
    /// </summary>
    private void CheckWhen(ReadOnlyReactiveValue<bool> flag, bool becomes) => flag
        .Where(value => value == becomes)
        .Subscribe(_ => CheckIsItEnoughResourcesToPlay())
        .AddTo(_compositeDisposable);
}
