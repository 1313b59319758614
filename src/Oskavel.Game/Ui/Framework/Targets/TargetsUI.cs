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

    /// <summary>
    /// How near to the middle of a hex a pointer must be to come to its area, and to stay there. So it doesn't blink while it slides along the
    /// jagged border.
    /// </summary>
    private const float ReachToCome = 0.8f, ReachToStay = 1.15f;

    private readonly List<BaseTargetsUiLogic> _logics = [];

    /// <summary>
    /// The pointers that are seen, with the middle of each. Each gives way to earlier ones; those with an area and those at the edge of the screen
    /// give way to all over the board. Without a size, a pointer over the board may be covered.
    /// </summary>
    private readonly List<(TargetPointerBase Pointer, Vector2 Place)> _seen = [];
    private readonly EventStream<Unit> _onViewChanged = new();
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private CameraController _cameraController = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private LandInView _landInView = null!;
    [Peer] private BoardRoom _boardRoom = null!;
    private HudLayout? _hud;
    private (Vector3 CameraPosition, Vector2 LensShift, Rect SafeArea, int? Hud) _view;

    /// <summary>What bounds the room of the board in this frame; null until a pointer asks for it.</summary>
    private (Vector2 Nearest, Vector2 Way)[]? _sides;

    public TargetsUIConfig Config { get; } = ConfigAssets.Get<TargetsUIConfig>();

    /// <summary>The parent of every pointer.</summary>
    public required UiNode VisualRoot { get; init; }

    /// <summary>Off-screen pointers are drawn inside this node.</summary>
    public required UiNode SafeArea { get; init; }

    /// <summary>Hiding the pointers doesn't stop their logics.</summary>
    public bool IsVisible
    {
        get;
        set
        {
            field = value;
            VisualRoot.Require<Group>().Show(value);
        }
    } = true;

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
    /// <param name="area">
    /// Where else the pointer may stand. It is then on screen where it finds room over the area, wherever the point itself is.
    /// </param>
    public void ProcessPointer(TargetPointerBase? pointer, Vector3 worldPos, IReadOnlyCollection<HexCoord>? area = null)
    {
        if (!pointer.Alive() || _cameraController.GetCamera() is not { } camera)
            return;

        Vector2? room = area == null ? null : FindRoom(pointer, camera, worldPos, area);
        bool isOffscreen = area == null ? !IsInView(camera, worldPos) && !IsComingIntoView(worldPos) : room == null;
        pointer.SetOffscreen(isOffscreen);
        if (!pointer.IsSeen && pointer.VisualRoot.ActiveSelf)
            return; // It fades as it was seen.

        Vector2 place = PlaceOf(camera, worldPos);
        if (area != null)
            place = MoveInside(pointer, place); // So it doesn't jump when the area leaves the view or comes into it.
        else if (isOffscreen)
            place = Vector2.Clamp(place, Node.Rect.Min, Node.Rect.Max);
        pointer.Object.LocalPosition = new Vector3(place, 0);
        if (isOffscreen)
            KeepInView(pointer, place);
        else if (pointer.IsSeen && pointer.LookSize.X > 0)
            PutOverBoard(pointer, place, room ?? FindHeight(pointer, camera, place));

        Vector2 outwards = place - Node.Rect.Center;
        Vector2 direction = outwards.Length() > 1e-5f ? Vector2.Normalize(outwards) : Vector2.Zero;
        pointer.UpdateDir(isOffscreen ? new Vector3(direction, 0) : -Vector3.UnitZ);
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
        _sides = null;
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

    private void PutOverBoard(TargetPointerBase pointer, Vector2 target, Vector2 middle)
    {
        pointer.SetOffsets(toSafeArea: Vector2.Zero, middle - (target + new Vector2(0, pointer.LookHeight)));
        _seen[IndexOf(pointer)] = (pointer, middle);
    }

    /// <summary>
    /// Finds the place nearest to a point at which a pointer stands over its area and is seen whole, clear of the HUD, of free slots and of all
    /// other pointers. On a crowded board it may hang from the area where it is clear of them, with only its upper part over the area; else it is the
    /// place that covers the fewest pointers, and then the fewest slots. At the edge of the screen the pointer stays while the area passes beneath it.
    /// Null where the area is out of view or behind the HUD.
    /// </summary>
    private Vector2? FindRoom(TargetPointerBase pointer, Camera camera, Vector3 worldPos, IReadOnlyCollection<HexCoord> area)
    {
        var lift = new Vector2(0, pointer.LookHeight);
        float reach = pointer.IsOffScreen ? ReachToCome : ReachToStay;
        ((bool HangsInTheWay, int Pointers, int Slots) Flaws, Vector2 Middle)? best = null;
        foreach (Vector3 hex in area.Select(static hex => hex.WorldPosition()).OrderBy(hex => Vector3.Distance(hex, worldPos)))
        {
            foreach (bool hangs in (ReadOnlySpan<bool>)[false, true])
            {
                Vector2 rise = hangs ? -lift : lift, inside = MoveInside(pointer, PlaceOf(camera, hex) + rise);
                Vector2 middle = inside + FindWayPastHud(pointer, inside);
                if (!IsOverArea(middle - rise))
                    continue;

                (int Pointers, int Slots) covered = CountCovered(middle);
                if (!hangs && covered == (0, 0))
                    return middle;

                (bool, int, int) flaws = (hangs && covered != (0, 0), covered.Pointers, covered.Slots);
                if (best == null || flaws.CompareTo(best.Value.Flaws) < 0)
                    best = (flaws, middle);
            }
        }

        return best?.Middle;

        bool IsOverArea(Vector2 place) =>
            camera.ViewportRay((place - Node.Rect.Min) / Node.Size).TryHitHeight(0, out Vector3 ground)
            && area.Any(hex => Vector3.Distance(hex.WorldPosition(), ground) < reach);

        (int Pointers, int Slots) CountCovered(Vector2 middle) => (
            _seen.Count(other => IsTaken(middle, pointer, other)),
            _gridBehaviour.BoundHexes.Keys.Count(slot => pointer.Hides(PlaceOf(camera, slot.WorldPosition()) - middle)));
    }

    /// <summary>A pointer without an area rises or sinks until it is clear of the HUD and of earlier pointers, and hides as few slots as possible.</summary>
    private Vector2 FindHeight(TargetPointerBase pointer, Camera camera, Vector2 target)
    {
        int index = IndexOf(pointer);
        var lift = new Vector2(0, pointer.LookHeight);
        Vector2 middle = target + lift;
        IEnumerable<HexCoord> hideable = pointer.OpaqueParts.Length > 0 ? _gridBehaviour.BoundHexes.Keys : [];
        Vector2[] slots = [.. hideable.Select(static hex => hex.WorldPosition()).Where(hex => IsInView(camera, hex)).Select(hex => PlaceOf(camera, hex))];
        if (IsClearOfHud(middle) && IsClearOfOthers(middle) && CountHidden(middle) == 0)
            return middle;

        IEnumerable<Vector2> choice = Enumerable.Range(-MostSteps, 2 * MostSteps + 1).Select(step => middle + step * Step * lift);
        Vector2[] places = [.. choice.Where(IsClearOfHud).OrderBy(CountHidden).ThenBy(place => Vector2.DistanceSquared(place, middle)), middle];
        return places.Where(IsClearOfOthers).FirstOrDefault(places[0]);

        bool IsClearOfHud(Vector2 place) => place.Y + pointer.LookSize.Y / 2 <= Node.Rect.YMax && FindWayPastHud(pointer, place) == Vector2.Zero;

        int CountHidden(Vector2 place) => slots.Count(slot => pointer.Hides(slot - place));

        bool IsClearOfOthers(Vector2 place) => !_seen.Take(index).Any(other => IsTaken(place, pointer, other));
    }

    /// <summary>Whether a pointer would cover another one over the board.</summary>
    private static bool IsTaken(Vector2 place, TargetPointerBase pointer, (TargetPointerBase Pointer, Vector2 Place) other)
    {
        if (other.Pointer == pointer || !other.Pointer.Alive() || other.Pointer is not { IsSeen: true, IsOffScreen: false })
            return false;

        Vector2 apart = Vector2.Abs(place - other.Place), least = (pointer.LookSize + other.Pointer.LookSize) / 2;
        return apart.X < least.X && apart.Y < least.Y;
    }

    /// <summary>Beyond the bounds the HUD lies over much of the board.</summary>
    private bool IsInView(Camera camera, Vector3 point) => Config.TargetsBounds.Contains(ViewportPosOf(camera, point)) || _landInView.IsSeen(point);

    /// <summary>Whether the view is on its way to where a point is seen. A pin at the edge of the screen would only flash.</summary>
    private bool IsComingIntoView(Vector3 point)
    {
        Vector3 focus = _gameManager.FocusPosition.Value;
        _sides ??= _boardRoom.FindSides(_boardRoom.Shift); // A card or a text box moves the land aside.
        return PlacesInRoom.IsSeen(new Vector2(point.X, point.Z), _sides, new Vector2(focus.X, focus.Z), _cameraController.HeightAtRest);
    }

    private Vector2 PlaceOf(Camera camera, Vector3 point) => Node.Rect.Min + ViewportPosOf(camera, point) * Node.Size;

    /// <summary>A point behind the camera is projected to the opposite side, so it is mirrored back and moved out of the view.</summary>
    private static Vector2 ViewportPosOf(Camera camera, Vector3 worldPos)
    {
        Vector3 seen = camera.WorldToViewport(worldPos);
        return seen.Z > 0 ? new Vector2(seen.X, seen.Y) : new Vector2(1 - seen.X, 0);
    }

    private void KeepInView(TargetPointerBase pointer, Vector2 place)
    {
        Vector2 inside = MoveInside(pointer, place);
        Vector2 free = inside + FindWayPastHud(pointer, inside);
        for (int i = 0; i < MostMoves && pointer.IsSeen; i++)
        {
            Vector2 aside = MoveInside(pointer, GiveWay(pointer, free, Node.RectOf(SafeArea).Center));
            if (aside == free)
                break;

            free = aside + FindWayPastHud(pointer, aside);
        }

        pointer.SetOffsets(inside - place, free - inside);
    }

    private Vector2 MoveInside(TargetPointerBase pointer, Vector2 place)
    {
        Vector2 half = pointer.LookSize / 2;
        Rect room = Node.RectOf(SafeArea);
        return Vector2.Clamp(place, room.Min + half, room.Max - half);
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

            Vector2 least = (pointer.LookSize + other.LookSize) / 2;
            if (pointer.ArrowRect != null || other.ArrowRect != null) // The size of others has no room for a tip.
                least = new Vector2(least.X * LeastDistance);
            Vector2 apart = Vector2.Abs(place - taken);
            if (apart.X > least.X - 0.5f || apart.Y > least.Y - 0.5f)
                continue;

            place = isAtSide
                ? place with { Y = taken.Y - MathF.CopySign(least.Y, fromCenter.Y) }
                : place with { X = taken.X - MathF.CopySign(least.X, fromCenter.X) };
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
