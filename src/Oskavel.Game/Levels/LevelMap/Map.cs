using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels.Layouts;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>
/// The landscape on which the levels lie. It is there as long as the scene, and its object is on exactly while the main menu
/// shows it. It is extended ahead of the player; a level's state change while the map is hidden is animated the next time it
/// shows.
/// </summary>
public sealed partial class Map : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly ReactiveValue<float> _mapPosition = new();
    private readonly ReactiveValue<bool> _isCurrentOnScreen = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private MainMenuManager _mainMenuManager = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    [Peer] private LevelDecorationManager _levelDecorationManager = null!;
    private Camera _gameCamera = null!;
    private bool _isScrollingDisable;
    private Vector3 _cachedCurrentLevelPos;

    public MapConfig Config { get; set; } = ConfigAssets.Get<MapConfig>();

    public required ITemplate<RoadItem> RoadItem { get; init; }

    public required ITemplate<LevelItemBase> LevelItem { get; init; }

    /// <summary>Whether the player's current level is in view.</summary>
    public ReadOnlyReactiveValue<bool> IsCurrentOnScreen => _isCurrentOnScreen;

    public void FocusOnCurrentLevel() => SetFocusPosition(GetCurrLevelPos().Z);

    /// <summary>Scrolls there, as far as the map reaches. Does nothing while navigation is locked to a window.</summary>
    public void SetFocusPosition(float z)
    {
        if (_isScrollingDisable)
            return;

        Vector2 margins = Config.GetSettings().FocusPosClampOffsets;
        float from = GetFirstChunkStartPos().Z + margins.X, to = GetLastChunkEndPos().Z + margins.Y;
        _mapPosition.Value = z < from ? from : Math.Min(z, to);
        LookForCurrentLevel();
    }

    protected override void OnWake() => _gameCamera = Runtime.Current.World.Require<CameraController>().GetCamera()!;

    protected override void OnStart()
    {
        // The first level is unlocked before the map subscribes.
        GameModel.SetIntParam(GetMapLevelStateKey(LevelTypes.Main, 0), (int)LevelStates.Unlocked);
        FollowInput();
        for (int i = 0; i < Config.GetSettings().StartChunksCount; i++)
            CreateChunk();
        GameModel.GetIntParam(GameKeys.Progress, 0).Subscribe(_ =>
        {
            TryTroCreateChunks();
            GoToCurrentLevel();
        }).AddTo(_compositeDisposable);
        _levelsManager.OnLevelStateChangedAsObservable().Subscribe(FollowLevel).AddTo(_compositeDisposable);
        _mapPosition.Subscribe(_gameManager.SetMapFocusPosition).AddTo(_compositeDisposable);
        _mainMenuManager.NavigationConstraints
            .Subscribe(window => _isScrollingDisable = window != MainMenuStates.None)
            .AddTo(_compositeDisposable);
        // A level that the game begins with should not wait for the landscapes.
        _gameManager.IsGameLoaded.Where(static isLoaded => isLoaded).Take(1).Subscribe(_ => MakeLandscapes()).AddTo(_compositeDisposable);
        _mainMenuManager.State.Subscribe(window => Object.SetActive(window == MainMenuStates.Map)).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void MakeLandscapes()
    {
        // Without a window they are never drawn.
        if (DrawList.Current.DrawNow == null)
            return;

        // The player sees the current level first.
        foreach (Chunk chunk in _chunks.OrderBy(chunk => MathF.Abs(chunk.Object.Position.Z + chunk.Length / 2 - _cachedCurrentLevelPos.Z)))
            chunk.Country?.MakeLater();
    }

    private void GoToCurrentLevel()
    {
        _cachedCurrentLevelPos = GetCurrLevelPos();
        FocusOnCurrentLevel();
        LookForCurrentLevel();
    }

    private void LookForCurrentLevel()
    {
        Vector2 range = Config.GetSettings().MapFocusOffsetRange;
        float fromCurrent = _mapPosition.Value - _cachedCurrentLevelPos.Z;
        _isCurrentOnScreen.Value = fromCurrent >= range.X && fromCurrent <= range.Y;
    }
}
