using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>Counts the tiles that are placed beside mystic hexes, and turns a hex into land when it has had enough of them.</summary>
public sealed partial class MysticManager : ManagerBase<MysticManagerConfig>, IMayBringTiles, IGoalKindSource, IAnalyticsContextSource,
    ISessionAdditionalScoreProvider
{
    private readonly ReactiveValue<bool> _anyMysticInProcess = new();
    private readonly EventStream<GameHex> _onAfterMysticActivated = new();

    /// <summary>Timers and subscriptions that end with the level.</summary>
    private readonly CompositeDisposable _sessionDisposable = new();

    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private ProductionSimpleManager _productionSimpleManager = null!;
    [Peer] private ChameleonManager _chameleonManager = null!;
    [Peer] private UITextManager _uiTextManager = null!;
    [Peer] private BordersGridBehaviour _bordersGridBehaviour = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    private int _delayedActivations;

    /// <summary>
    /// True from the moment a tile is placed until all that it has woken is done. It toggles with every placed tile, so code
    /// that waits for the end of a turn can subscribe to it.
    /// </summary>
    public ReadOnlyReactiveValue<bool> AnyMysticInProcess => _anyMysticInProcess;

    /// <summary>An activated hex, once its new content is in place.</summary>
    public Observable<GameHex> OnAfterMysticActivated => _onAfterMysticActivated;

    /// <summary>The mystic hexes of the level's layout.</summary>
    public int TotalSessionMysticCount { get; private set; }

    /// <summary>The activations since the level was begun or resumed.</summary>
    public int ActivatesSessionMysticCount { get; private set; }

    public GoalKind GoalKind { get; } = GoalKind.Of<MysticTilesActivationGoal>(
        GoalType.MysticTilesActivation, static (item, goal) => new MysticTilesActivationGoalItemLogic(item, goal));

    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => AnyMysticInProcess;

    /// <summary>The placements that a hex still needs; null for anything but a mystic hex.</summary>
    public static int? GetMissingTouches(GameHex? hex) =>
        hex?.HexState.Value == HexStates.Mystic ? hex.HexCoverData?.MysticHexData?.NeighboursToActivateCount : null;

    public void Describe(AnalyticsManager.Context context) =>
        (context.Mystics, context.MysticsTotal) = (ActivatesSessionMysticCount, TotalSessionMysticCount);

    /// <summary>The stars of the stones that the tile would wake.</summary>
    public int GetAdditionalScore(GameHex tile) => tile.Neighbors.Values
        .Where(static hex => GetMissingTouches(hex) <= 1)
        .Select(static hex => hex.HexCoverData!.MysticHexData!)
        .Where(static mystic => mystic.ActivationResultType != MysticActivationResultType.None)
        .Sum(static mystic => mystic.Reward);

    protected override void OnWake()
    {
        base.OnWake();

        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
        _gameManager.OnSessionStartedAsObservable().Subscribe(_ => ActivateEnclosedHexes()).AddTo(_compositeDisposable);
        _gridBehaviour.OnAfterGameHexPlacedAsObservable().Subscribe(TouchNeighbours).AddTo(_compositeDisposable);
        _gridBehaviour.OnGameHexRegisteredAsObservable().Subscribe(registered => ShowCount(registered.GameHex, shake: true)).AddTo(_compositeDisposable);
        _gridBehaviour.OnHexBecameVisible.Subscribe(hex => ShowCount(hex, shake: true)).AddTo(_compositeDisposable);
        _gridBehaviour.OnAfterGridCreatedAsObservable()
            .Subscribe(_ => ShowCounts(_gridBehaviour.GameHexes.Keys, shake: true)).AddTo(_compositeDisposable);
        Runtime.Current.World.Require<SuperTilesManager>().OnSuperTileMovedBordersToUpdate()
            .Subscribe(places => ShowCounts(places, shake: false)).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _sessionDisposable.Dispose();
        base.OnDestroy();
    }

    private static void ShowCount(GameHex? hex, bool shake)
    {
        if (hex is not { HexCoverData.MysticHexData: { } mystic, HexVisual: GameHexVisual visual })
            return;

        foreach (MysticCover cover in visual.Covers.OfType<MysticCover>())
            cover.SetNeighboursToActivateCount(mystic.NeighboursToActivateCount, shake);
    }

    private void ShowCounts(IEnumerable<HexCoord> places, bool shake)
    {
        foreach (HexCoord place in places)
            ShowCount(_gridBehaviour.GetGameHex(place), shake);
    }

    private void FollowSession(Session? session)
    {
        _sessionDisposable.Clear();
        (_delayedActivations, ActivatesSessionMysticCount) = (0, 0);
        TotalSessionMysticCount = session?.GetCustomData().GetValueOrDefault(GameManager.PredefineKey) is { } layout
            ? _levelsManager.GetMysticCountByPredefineId(layout)
            : 0;
        _anyMysticInProcess.Value = false;
    }

    /// <summary>A level can be left before a delayed activation. If that hex has no free side, no later placement could make up for it.</summary>
    private void ActivateEnclosedHexes()
    {
        foreach (GameHex hex in _gridBehaviour.GameHexes.Values.Where(static hex => GetMissingTouches(hex) == 0 && hex.Neighbors.Count == 6).ToList())
        {
            if (hex.Neighbors.Values.FirstOrDefault(static neighbour => neighbour.HexState.Value == HexStates.Active) is { } activating)
                ProcessHex(hex, activating.GridPos);
        }
    }

    private void TouchNeighbours(GameHex placed)
    {
        _anyMysticInProcess.Value = true;
        ShowCount(placed, shake: true);
        if (placed.HexState.Value == HexStates.Active)
        {
            int completed = 0;
            foreach (HexCoord place in placed.GridPos.Neighbors())
            {
                if (_gridBehaviour.GetGameHex(place) is not { HexState.Value: HexStates.Mystic, HexCoverData.MysticHexData: { } mystic } hex)
                    continue;

                SoundManager.Instance.PlaySound(Config.MysticTouchedSound);
                if (mystic.AddTouchAndCheckActivation())
                    ActivateInTurn(hex, placed.GridPos, completed++);
                ShowCount(hex, shake: true);
            }
        }

        _anyMysticInProcess.Value = _delayedActivations > 0;
    }

    private void ActivateInTurn(GameHex hex, HexCoord activating, int turn)
    {
        if (turn == 0)
        {
            ProcessHex(hex, activating);
            return;
        }

        _delayedActivations++;
        Runtime.Current.Timers.After(Config.ActivationDelayStep * turn, () =>
        {
            if (!hex.IsDestroyed)
                ProcessHex(hex, activating);
            _anyMysticInProcess.Value = --_delayedActivations > 0;
        }).AddTo(_sessionDisposable);
    }

    private void ProcessHex(GameHex hex, HexCoord activating)
    {
        if (hex is not { HexState.Value: HexStates.Mystic, HexCoverData.MysticHexData: { } mystic } || _gameManager.Session.Value is not { } session)
            return;

        hex.SetHexState(HexStates.Active); // Before the content changes: the supplies of the mystic tile are collected on this change.
        ActivatesSessionMysticCount++;
        if (mystic.ActivationResultType == MysticActivationResultType.None)
            return;

        AnalyticsManager.Instance.TrackMysticActivated(mystic.Touches, mystic.Reward);
        PayLater(session, hex.WorldPos, mystic.Reward);
        SetResult(hex, mystic, activating);
        _gridBehaviour.UpdateTriInGridPos(hex.GridPos);
        _chameleonManager.AdaptTo(hex.GridPos);
        _gridBehaviour.UpgradeTiles(hex.GridPos);
        _gridBehaviour.CollectPlacedCellStats(hex);
        _gridBehaviour.NotifyLandChanged(hex);
        _onAfterMysticActivated.Raise(hex);
        Celebrate(hex);
        _bordersGridBehaviour.UpdateHexBorders(hex.GridPos, withTween: false);
        _bordersGridBehaviour.UpdateHexIntersections(hex.GridPos, withTween: false);
    }

    /// <summary>The stars are booked at once, so that a level that is saved before they fly has them.</summary>
    private void PayLater(Session session, Vector3 position, int stars)
    {
        session.ChangeMovingResource(SessionResourceTypes.Stars, stars);
        Runtime.Current.Timers.After(Config.MysticUITextDelay, Show, realTime: true).AddTo(_sessionDisposable);

        void Show() => _uiTextManager.Show(
            MysticUITextItem.Template, position + Vector3.UnitY * Config.MysticUITextVerticalOffset, text => text.SetData(stars), LetFly);

        void LetFly()
        {
            if (stars <= 0)
                return;

            // In this order, because a level without tiles ends as soon as no stars are on their way.
            _gameManager.AddScoreInWorldPos(position, stars);
            session.ChangeMovingResource(SessionResourceTypes.Stars, -stars);
        }
    }

    private void Celebrate(GameHex hex)
    {
        SoundManager.Instance.PlaySound(Config.MysticActivatedSound);
        if (Config.ActivationFx != null)
            Pool.Instance.CreateObject(Config.ActivationFx, Pool.Instance.Object, hex.WorldPos, Vector3.Zero);
        if (Config.IsActivationBounceEnable && hex.HexVisual is { } visual)
        {
            new Sequence()
                .Append(visual.Object.ScaleTo(0.3f, 0.3f).Ease(Ease.InBounce))
                .Append(visual.Object.ScaleTo(1, 0.4f).Ease(Ease.OutBounce))
                .TiedTo(visual);
        }
    }
}
