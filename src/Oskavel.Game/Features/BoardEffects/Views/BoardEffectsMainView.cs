/*
 * Mirrors the model of board effects in the scene, with a view for each cell, a preview of the
 * pending tile's scheme, and flights for thrown effects. OnEnable subscribes to the board and the
 * game, and Follow runs for each controller that the manager publishes, dropping the old views
 * before it builds those of the new model. From then on the model's events lead to CreateHexView
 * and RemoveHexView, which keep _viewHexes in step with the scene. One group of subscriptions
 * lasts while the component is enabled, the other while a controller is followed.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Looks;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>Keeps a <see cref="HexView"/> for each cell with effects, and the canvas that their items on the screen share.</summary>
public sealed class BoardEffectsMainView : Component
{
    public static readonly ITemplate<BoardEffectsMainView> Template = new Template<BoardEffectsMainView>("Board effects", static root => root.Add<BoardEffectsMainView>());

    private readonly BoardEffectsMainViewConfig _mainViewConfig = ConfigAssets.Get<BoardEffectsMainViewConfig>();
    /// <summary>
    /// Emptied with Clear and not disposed, so that it can be filled again at the next enabling.
    /// </summary>
    private readonly CompositeDisposable _toggleCompositeDisposable = new();
    /// <summary>
    /// Emptied at each Follow, so that a model that is no longer followed can't change the views.
    /// </summary>
    private readonly CompositeDisposable _modelCompositeDisposable = new();
    private readonly Dictionary<HexCoord, HexView> _viewHexes = [];
    private GridBehaviour _gridBehaviour = null!;
    private GameManager _gameManager = null!;
    private UIManager _uiManager = null!;
    private UICanvas _uiCanvas = null!;
    /// <summary>
    /// Null while no controller is followed.
    /// </summary>
    private Model? _model;
    private SchemeView? _placingView;

    private BiomeTypes CurrentBiome => _gameManager.Session.Value?.Biome.Value ?? default;

    private LevelTypes CurrentLevelType => _gameManager.Session.Value?.LevelType ?? default;

    public HexView? GetHexView(HexCoord hexCoord) => _viewHexes.GetValueOrDefault(hexCoord);

    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        (_gridBehaviour, _gameManager, _uiManager) = (world.Require<GridBehaviour>(), world.Require<GameManager>(), world.Require<UIManager>());
    }

    protected override void OnEnable()
    {
        _uiCanvas = _uiManager.CreateDynamicCanvas(this);
        TilesHandRoom.PutUnderTray(_uiCanvas.Canvas!);
        // The current controller is delivered at once on subscribing, so cell views may be built
        // during this call, and the canvas that they are given must exist by then.
        Runtime.Current.World.Require<BoardEffectsManager>().Controller.Subscribe(Follow).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.CurrentGameHex.Subscribe(OnCurrentGameHexChanged).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRotatedAsObservable().Subscribe(turn => _placingView?.SetRotation(turn.SextantRotation)).AddTo(_toggleCompositeDisposable);
        // A slot that comes or goes on a cell decides whether the cell shows its own outline.
        _gridBehaviour.BoundHexes.Added.Merge(_gridBehaviour.BoundHexes.Removed).Subscribe(slot => SwitchBounds(GetHexView(slot.Key))).AddTo(_toggleCompositeDisposable);
        _gameManager.GameState.Subscribe(OnGameStateChanged).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnDisable()
    {
        _toggleCompositeDisposable.Clear();
        // The views are taken down before the canvas that they were given is removed.
        Follow(null);
        _uiManager.RemoveDynamicCanvas(this);
    }

    private void Follow(BoardEffectsController? controller)
    {
        _modelCompositeDisposable.Clear();
        CleanupViews();
        _model = controller?.Model;
        if (controller == null)
            return;

        Model model = controller.Model;
        controller.OnEffectThrownAsObservable().Subscribe(ShowFlight).AddTo(_modelCompositeDisposable);
        model.OnHexCreatedAsObservable().Subscribe(CreateHexView).AddTo(_modelCompositeDisposable);
        model.OnHexUpdatedAsObservable().Subscribe(OnModelHexUpdated).AddTo(_modelCompositeDisposable);
        model.OnHexRemovedAsObservable().Subscribe(OnModelHexRemoved).AddTo(_modelCompositeDisposable);
        model.OnEffectAddedOnHexAsObservable().Merge(model.OonLockedEffectRemovedAsObservable())
            .Subscribe(hexCoord => PlayFx(_mainViewConfig.EffectAppearFx, hexCoord)).AddTo(_modelCompositeDisposable);
        model.OnClearAsObservable().Subscribe(_ => CleanupViews()).AddTo(_modelCompositeDisposable);
        model.OnHexesFromSaveCreatedAsObservable().Subscribe(_ => GroupLockedAreas()).AddTo(_modelCompositeDisposable);
        // Cells that the model had before the subscriptions were made raise no event here, so they
        // are gone through by hand. This comes before the grouping, which looks up their views.
        foreach ((HexCoord hexCoord, _) in model.Hexes)
            OnModelHexUpdated(hexCoord);
        GroupLockedAreas();

        Runtime.Current.World.Require<TargetsUI>().AddLogicComponent(new KeyTargetsUiLogic(model)).AddTo(_modelCompositeDisposable);
    }

    private void CreateHexView(HexCoord hexCoord)
    {
        // An existing view is kept as it is. Cells that come up during the level results get no
        // view now; OnGameStateChanged makes up for it when the game goes on.
        if (_viewHexes.ContainsKey(hexCoord) || _gameManager.GameState.Value == GameStates.LevelResults || _model?.GetHex(hexCoord) is not { } hex)
            return;

        // The template is chosen once, by the lock state, biome and level type at this moment, and
        // the view keeps it until it is removed.
        ITemplate<HexView> template = hex.IsLocked
            ? _mainViewConfig.GetHexLockedViewPrefab(CurrentBiome, CurrentLevelType)
            : _mainViewConfig.GetHexPinViewPrefab(CurrentBiome, CurrentLevelType);
        HexView view = _viewHexes[hexCoord] = template.Create(Object);
        view.Object.Position = hexCoord.WorldPosition();
        view.Init(hex, _uiCanvas, Runtime.Current.World.Require<CameraController>().GetCamera()!);
        SwitchBounds(view);
        view.PlayAppearAnimations();
        // While loading hides the game nobody would see the cell grow, so its scaling is brought
        // to the end at once.
        if (LoadingManager.Instance.HidesGame)
            view.ScaleAnimation.Complete();
    }

    /// <summary>A cell that was empty for a while gets its view back here, since it is not created again.</summary>
    private void OnModelHexUpdated(HexCoord hexCoord)
    {
        // For a cell that the model no longer has the comparison is null against true, hence
        // false, and its view goes like that of an empty one.
        if (_model?.GetHex(hexCoord)?.HasEffects() == true)
            CreateHexView(hexCoord);
        else
            RemoveHexView(hexCoord);
    }

    private void OnModelHexRemoved(HexCoord hexCoord)
    {
        // Asked before the removal, because the view itself tells whether locked ground was
        // showing.
        if (GetHexView(hexCoord) is { LockedGround.ActiveSelf: true })
            PlayFx(_mainViewConfig.EffectAppearFx, hexCoord);
        RemoveHexView(hexCoord);
    }

    private void RemoveHexView(HexCoord hexCoord)
    {
        // A cell without a view is passed over, so removing twice does no harm.
        if (!_viewHexes.Remove(hexCoord, out HexView? view))
            return;

        view.Clear();
        view.Object.Destroy();
    }

    private void CleanupViews()
    {
        // Goes over a copy of the keys, because RemoveHexView takes entries out of the dictionary.
        foreach (HexCoord hexCoord in _viewHexes.Keys.ToArray())
            RemoveHexView(hexCoord);
        // Flights come from the pool and hang under this object, so they are given back and not
        // destroyed.
        Object.GetAllInChildren<ThrowingView>().ForEach(static flight => flight.ReturnToPool());
    }

    private void ShowFlight(ThrownEffect thrown) =>
        Pool.Instance.CreateObject(CellTemplates.Throwing, Object)!.Throw(thrown.Source.WorldPosition(), thrown.Target.WorldPosition(), thrown.Duration);

    private void PlayFx(ITemplate<PoolableFx>? template, HexCoord hexCoord)
    {
        // Nothing bursts outside of play, for example when cells change during the level results.
        if (template != null && _gameManager.GameState.Value == GameStates.Game)
            Pool.Instance.CreateObject(template, Pool.Instance.Object, hexCoord.WorldPosition(), Quaternion.Identity);
    }

    /// <summary>
    /// Needs a followed model and finished cell views, as it hands each area to the view of its
    /// flag's cell.
    /// </summary>
    private void GroupLockedAreas()
    {
        ProcessSubGroups<LockWithKeysEffect, FlagForLocksEffect>();
        ProcessSubGroups<LockWithTurnsEffect, FlagForLocksTurnEffect>();
    }

    private void ProcessSubGroups<TLock, TFlag>()
        where TFlag : ISubGroupedBoardEffect
    {
        // A cell is listed once for each matching effect. If three cells are locked with subgroup
        // 2 and one of them also has the flag, the area has four entries, which Distinct below
        // brings down to three cells.
        IEnumerable<IGrouping<int, Hex>> areas = _model!.Hexes
            .SelectMany(cell => cell.Value.Effects.Where(static effect => effect is TLock or TFlag), (cell, effect) => (Hex: cell.Value, Effect: (ISubGroupedBoardEffect)effect))
            .GroupBy(static pair => pair.Effect.GetSubGroupId(), static pair => pair.Hex);
        foreach (IGrouping<int, Hex> area in areas)
        {
            // The subgroup is compared again because a cell in the area may carry the flag of
            // another one. An area without its own flag stays ungrouped.
            if (area.FirstOrDefault(hex => hex.Effects.OfType<TFlag>().Any(flag => flag.GetSubGroupId() == area.Key)) is not { } flagHex)
                continue;

            if (GetHexView(flagHex.HexCoord) is { } view)
                view.SetSubGroupedHexes([.. area.Distinct()]);
            else
                GameDebug.LogError($"Can't find view for {area.Key}");
        }
    }

    private void OnCurrentGameHexChanged(GameHex? tile)
    {
        // The old preview goes in any case, also when there is no new tile or the new one has no
        // scheme.
        _placingView?.Object.Destroy();
        _placingView = null;
        if (tile?.HexCoverData?.BoardEffectsScheme != null)
        {
            _placingView = _mainViewConfig.GetPlacingViewPrefab(CurrentBiome, CurrentLevelType).Create(Object);
            _placingView.Object.Position = tile.GridPos.WorldPosition();
            _placingView.Init();
            // Sets the rotation that the tile already has; later turns arrive through the
            // subscription made in OnEnable.
            _placingView.SetRotation(tile.SextantRotation.Value);
        }

        // The outline of a cell depends on where the pending tile is, so a change of tile can
        // affect any view.
        foreach (HexView view in _viewHexes.Values)
            SwitchBounds(view);
    }

    /// <summary>A cell's outline makes way for the pending tile, or without one for the outline of a slot.</summary>
    private void SwitchBounds(HexView? view) => view?.EnableBounds(
        _gridBehaviour.CurrentGameHex.Value is { } tile ? tile.GridPos != view.Hex.HexCoord : !_gridBehaviour.CheckBound(view.Hex.HexCoord));

    /// <summary>The results show the land alone. A player who builds on has the cells back, and those that have come meanwhile.</summary>
    private void OnGameStateChanged(GameStates state)
    {
        foreach (HexView view in _viewHexes.Values)
            view.EnableEffects(state != GameStates.LevelResults);
        if (state != GameStates.Game || _model == null)
            return;

        // Views that exist are left alone by CreateHexView, so this adds the missing ones and
        // removes those whose cells have lost their effects.
        foreach ((HexCoord hexCoord, _) in _model.Hexes)
            OnModelHexUpdated(hexCoord);
    }
}
