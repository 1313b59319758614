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
    private InputManager _inputManager = null!;
    private GridBehaviour _gridBehaviour = null!;
    private CameraController _cameraController = null!;
    private VibrationsManager _vibrationsManager = null!;
    private TilesHand _tilesHand = null!;
    private MonetizationManager _monetizationManager = null!;
    private RegionsManager _regionsManager = null!;
    private LevelsManager _levelsManager = null!;
    private List<IMayBringTiles> _tileSources = [];
    private MovingPointsController _movingPointsController = null!;
    private PerkManager _perkManager = null!;
    private SkillsManager _skillsManager = null!;
    private ScoreManager _scoreManager = null!;
    private ShopManager _shopManager = null!;
    private ChestManager _chestManager = null!;
    private PopupManager _popupManager = null!;
    private SaveManager _saveManager = null!;
    private UnlocksManager _unlocksManager = null!;
    private TutorialController _tutorialController = null!;

    /// <summary>The player sees a level or the main menu for the first time.</summary>
    public ReadOnlyReactiveValue<bool> IsGameLoaded => _isGameLoaded;

    protected override void OnWake()
    {
        base.OnWake();
        FindPeers(Runtime.Current.World);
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
        _curGameHexRotationEuler.Pairwise()
            .Subscribe(turn => FeelTurn(turn.Previous, turn.Current))
            .AddTo(_compositeDisposable);
        SeedPlayerSettings();
        SetConnectionResultReward(Config.ConnectionResultReward);
        if (QuendleExt.IsQuendleEnabled)
            DrawList.Current.HasShadows = QuendleExt.GetQuendleGameConfig().game_is_shadow_enable > 0;
    }

    protected override void OnStart() => GameStartAsync();

    protected override void OnDestroy()
    {
        CancelLoading();
        _laterFocus?.Dispose();
        _levelEnd?.Dispose();
        _sessionCompositeDisposable.Dispose();
        base.OnDestroy();
    }

    private void FindPeers(World world)
    {
        _inputManager = world.Require<InputManager>();
        _gridBehaviour = world.Require<GridBehaviour>();
        _cameraController = world.Require<CameraController>();
        _vibrationsManager = world.Require<VibrationsManager>();
        _tilesHand = world.Require<TilesHand>();
        _monetizationManager = world.Require<MonetizationManager>();
        _regionsManager = world.Require<RegionsManager>();
        _levelsManager = world.Require<LevelsManager>();
        _tileSources = world.FindAll<IMayBringTiles>(includeInactive: true);
        _movingPointsController = world.Require<MovingPointsController>();
        _perkManager = world.Require<PerkManager>();
        _skillsManager = world.Require<SkillsManager>();
        _scoreManager = world.Require<ScoreManager>();
        _shopManager = world.Require<ShopManager>();
        _chestManager = world.Require<ChestManager>();
        _popupManager = world.Require<PopupManager>();
        _saveManager = world.Require<SaveManager>();
        _unlocksManager = world.Require<UnlocksManager>();
        _tutorialController = world.Require<TutorialController>();
    }

    /// <summary>A feature that stops being busy may leave the player without tiles.</summary>
    private void FollowBusyFeatures()
    {
        CheckWhen(_regionsManager.OutOfPlace, becomes: true);
        foreach (IMayBringTiles source in _tileSources)
            CheckWhen(source.IsBusy, becomes: false);
    }

    private void CheckWhen(ReadOnlyReactiveValue<bool> flag, bool becomes) => flag
        .Where(value => value == becomes)
        .Subscribe(_ => CheckIsItEnoughResourcesToPlay())
        .AddTo(_compositeDisposable);
}
