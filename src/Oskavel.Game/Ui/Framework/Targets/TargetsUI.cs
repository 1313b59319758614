using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Ui.Framework.Hud;
using R3;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>
/// Points out what matters on the board, also where it lies out of view. A feature adds a logic for its kind of thing while it
/// is switched on; see <see cref="TargetsUiLogic{TTarget}"/>. It lies on a node that fills the screen.
/// </summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed class TargetsUI : Component
{
    /// <summary>How far pins at the edge keep from others, as a part of their size. The size includes the room for their tips.</summary>
    private const float LeastDistance = 0.72f;

    /// <summary>A pointer over the board rises or sinks in such steps, out of the way of the HUD and of others. A step is a part of its height.</summary>
    private const float Step = 0.15f;

    /// <summary>So low it covers its target.</summary>
    private const int MostSteps = 10;

    /// <summary>Past the HUD a pin may meet another, and beside that one the HUD again. Each move brings it nearer to the middle.</summary>
    private const int MostMoves = 6;

    private readonly List<BaseTargetsUiLogic> _logics = [];

    /// <summary>
    /// The pointers that are seen, with the middle of each. Each gives way to earlier ones, and those at the edge of the screen to all over the
    /// board. Without a size, a pointer over the board may be covered.
    /// </summary>
    private readonly List<(TargetPointerBase Pointer, Vector2 Place)> _seen = [];
    private readonly EventStream<Unit> _onViewChanged = new();
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private CameraController _cameraController = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private LandInView _landInView = null!;
    private HudLayout? _hud;
    private (Vector3 CameraPosition, Vector2 LensShift, Rect SafeArea, int? Hud) _view;

    public TargetsUIConfig Config { get; } = ConfigAssets.Get<TargetsUIConfig>();

    /// <summary>The parent of every pointer.</summary>
    public required UiNode VisualRoot { get; init; }

    /// <summary>Off-screen pointers are drawn inside this node.</summary>
    public required UiNode SafeArea { get; init; }

    /// <summary>Hiding the pointers doesn't stop their logics.</summary>
    public bool IsVisible
    {
        get => VisualRoot.ActiveSelf;
        set => VisualRoot.SetActive(value);
    }

    /// <summary>Raised in each frame in which the camera has moved, or the window or the HUD has changed.</summary>
    public Observable<Unit> OnViewChanged => _onViewChanged;

    private UiNode Node => (UiNode)Object;

    /// <returns>A handle that removes the logic again.</returns>
    public IDisposable AddLogicComponent(BaseTargetsUiLogic logic)
    {
        logic.Init(this, Config, _gameManager, _cameraController);
        _logics.Add(logic);
        return Disposable.Create(() => RemoveLogicComponent(logic));
    }

    /// <returns>A handle that removes the logics again.</returns>
    public IDisposable AddLogicComponents(params IEnumerable<BaseTargetsUiLogic> logics) => new CompositeDisposable(logics.Select(AddLogicComponent));

    /// <summary>Disposes the logic, which destroys its pointers.</summary>
    public void RemoveLogicComponent(BaseTargetsUiLogic logic)
    {
        logic.Dispose();
        _logics.Remove(logic);
    }

    public void RemoveLogicComponents(IEnumerable<BaseTargetsUiLogic> logics)
    {
        foreach (BaseTargetsUiLogic logic in logics)
            RemoveLogicComponent(logic);
    }

    /// <summary>Puts a pointer over a point of the board, or at the edge of the screen with its arrow towards that point.</summary>
    /// <param name="area">Where the pointer may stand as well when the point is covered, or has slots beside it that would be hidden.</param>
    public void ProcessPointer(TargetPointerBase? pointer, Vector3 worldPos, IEnumerable<HexCoord>? area = null)
    {
        if (!pointer.Alive() || _cameraController.GetCamera() is not { } camera)
            return;

        bool isOffscreen = !IsInView(worldPos);
        Vector2 place = PlaceOf(worldPos);
        pointer.Object.LocalPosition = new Vector3(place, 0);
        pointer.SetOffscreen(isOffscreen);
        if (isOffscreen)
            KeepInView(pointer, place);
        else if (pointer.IsSeen && pointer.LookSize.X > 0)
            PutOverBoard(pointer, place, FindSeen(area), [.. FindSeen(pointer.OpaqueParts.Length > 0 ? _gridBehaviour.BoundHexes.Keys : [])]);

        Vector2 outwards = place - Node.Rect.Center;
        Vector2 direction = outwards.Length() > 1e-5f ? Vector2.Normalize(outwards) : Vector2.Zero;
        pointer.UpdateDir(isOffscreen ? new Vector3(direction, 0) : -Vector3.UnitZ);

        IEnumerable<Vector2> FindSeen(IEnumerable<HexCoord>? hexes) =>
            (hexes ?? []).Select(static hex => hex.WorldPosition()).Where(IsInView).Select(PlaceOf);

        // Beyond the bounds the HUD lies over much of the board.
        bool IsInView(Vector3 point) => Config.TargetsBounds.Contains(ViewportPosOf(camera, point)) || _landInView.IsSeen(point);

        Vector2 PlaceOf(Vector3 point) => Node.Rect.Min + Vector2.Clamp(ViewportPosOf(camera, point), Vector2.Zero, Vector2.One) * Node.Size;
    }

    /// <summary>For a pointer or a slot that has appeared. In the next frame all are placed again, and give way to each other.</summary>
    internal void PlaceAgain() => _view = default;

    protected override void OnStart()
    {
        _hud = Runtime.Current.World.Find<HudLayout>(includeInactive: true);
        TilesHandRoom.PutUnderTray(Require<Canvas>());
        _gameManager.OnBeforeGameStateChangedAsObservable()
            .Subscribe(state => IsVisible = Config.ActiveOnGameStatesList.Contains(state))
            .AddTo(_compositeDisposable);
        _gridBehaviour.BoundHexes.Added.Subscribe(_ => PlaceAgain()).AddTo(_compositeDisposable);
    }

    protected override void OnLateFrame()
    {
        Camera? camera = _cameraController.GetCamera();
        (Vector3, Vector2, Rect, int?) view = (camera?.Object.Position ?? default, camera?.LensShift ?? default, SafeArea.Rect, _hud?.DrawnHash);
        if (view != _view)
        {
            _view = view;
            _onViewChanged.Raise(Unit.Default);
        }

        for (int i = 0; i < _logics.Count; i++)
        {
            if (_logics[i].NeedUpdate)
                _logics[i].LateUpdate();
        }
    }

    protected override void OnDestroy()
    {
        RemoveLogicComponents([.. _logics]);
        _compositeDisposable.Dispose();
    }

    /// <param name="area">Empty for a pointer that may only rise or sink. It is worked out only for one that has to give way.</param>
    private void PutOverBoard(TargetPointerBase pointer, Vector2 target, IEnumerable<Vector2> area, Vector2[] slots)
    {
        int index = IndexOf(pointer);
        var lift = new Vector2(0, pointer.LookHeight);
        Vector2 middle = target + lift, free = middle;
        if (!IsClearOfHud(middle) || !IsClearOfOthers(middle) || CountHidden(middle) > 0)
        {
            Vector2[] inArea = [.. area];
            IEnumerable<Vector2> choice = inArea.Length > 0
                ? inArea.Concat(inArea.Select(place => place + lift))
                : Enumerable.Range(-MostSteps, 2 * MostSteps + 1).Select(step => middle + step * Step * lift);
            Vector2[] places = [.. choice.Where(IsClearOfHud).OrderBy(CountHidden).ThenBy(place => Vector2.DistanceSquared(place, middle)), middle];
            free = places.Where(IsClearOfOthers).FirstOrDefault(places[0]);
        }

        pointer.SetOffsets(toSafeArea: Vector2.Zero, free - middle);
        _seen[index] = (pointer, free);

        bool IsClearOfHud(Vector2 place) => place.Y + pointer.LookSize.Y / 2 <= Node.Rect.YMax && FindWayPastHud(pointer, place) == Vector2.Zero;

        int CountHidden(Vector2 place) => slots.Count(slot => pointer.Hides(slot - place));

        bool IsClearOfOthers(Vector2 place)
        {
            for (int i = 0; i < index; i++)
            {
                (TargetPointerBase other, Vector2 taken) = _seen[i];
                Vector2 apart = Vector2.Abs(place - taken), least = (pointer.LookSize + other.LookSize) / 2;
                if (!other.IsOffScreen && apart.X < least.X && apart.Y < least.Y)
                    return false;
            }

            return true;
        }
    }

    /// <summary>A point behind the camera is projected to the opposite side, so it is mirrored back and moved out of the view.</summary>
    private static Vector2 ViewportPosOf(Camera camera, Vector3 worldPos)
    {
        Vector3 seen = camera.WorldToViewport(worldPos);
        return seen.Z > 0 ? new Vector2(seen.X, seen.Y) : new Vector2(1 - seen.X, 0);
    }

    private void KeepInView(TargetPointerBase pointer, Vector2 place)
    {
        Vector2 half = pointer.LookSize / 2;
        Rect room = Node.RectOf(SafeArea);
        Vector2 inside = Vector2.Clamp(place, room.Min + half, room.Max - half);
        Vector2 free = inside + FindWayPastHud(pointer, inside);
        for (int i = 0; i < MostMoves && pointer.IsSeen; i++)
        {
            Vector2 aside = Vector2.Clamp(GiveWay(pointer, free, room.Center), room.Min + half, room.Max - half);
            free = aside + FindWayPastHud(pointer, aside);
            if (free == aside)
                break;
        }

        pointer.SetOffsets(inside - place, free - inside);
    }

    private Vector2 FindWayPastHud(TargetPointerBase pointer, Vector2 middle)
    {
        Vector2 half = pointer.LookSize / 2;
        return _hud.Alive() ? _hud.FindWayInwards(Rect.FromCorners(middle - half, middle + half)) : Vector2.Zero;
    }

    /// <summary>Where earlier pointers would be covered, a pointer moves on along the edge, towards the middle of that edge.</summary>
    private Vector2 GiveWay(TargetPointerBase pointer, Vector2 place, Vector2 center)
    {
        int index = IndexOf(pointer);
        Vector2 fromCenter = place - center;
        bool isAtSide = MathF.Abs(fromCenter.X) * Node.Size.Y > MathF.Abs(fromCenter.Y) * Node.Size.X;
        for (int i = 0; i < _seen.Count; i++)
        {
            (TargetPointerBase other, Vector2 taken) = _seen[i];
            if (i >= index && (other == pointer || other.IsOffScreen))
                continue;

            float distance = (pointer.LookSize.X + other.LookSize.X) / 2 * LeastDistance;
            Vector2 apart = Vector2.Abs(place - taken);
            if (MathF.Max(apart.X, apart.Y) > distance - 0.5f)
                continue;

            place = isAtSide
                ? place with { Y = taken.Y - MathF.CopySign(distance, fromCenter.Y) }
                : place with { X = taken.X - MathF.CopySign(distance, fromCenter.X) };
            i = -1; // It may now cover one that it was clear of.
        }

        _seen[index] = (pointer, place);
        return place;
    }

    /// <summary>Adds a pointer that is not there yet, and drops those that are no longer seen.</summary>
    private int IndexOf(TargetPointerBase pointer)
    {
        _seen.RemoveAll(other => other.Pointer != pointer && (!other.Pointer.Alive() || !other.Pointer.IsSeen));
        int index = _seen.FindIndex(other => other.Pointer == pointer);
        if (index >= 0)
            return index;

        _seen.Add((pointer, default));
        return _seen.Count - 1;
    }
}
