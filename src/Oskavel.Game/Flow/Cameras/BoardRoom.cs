using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// The part of the window that counters, tray, a lesson's text box and a card leave free for the board. It shifts the view so that the
/// focus lies there. Its object is the tray's canvas.
/// </summary>
public sealed class BoardRoom : Component
{
    /// <summary>How far the focus gives way to a tray that lies beside it, as a share of the tray's width.</summary>
    private const float SidewaysShare = 0.125f;

    /// <summary>The room between the focus and a text box above or below it, in units of the interface.</summary>
    private const float ClearanceAbove = 150, ClearanceBelow = 120;

    /// <summary>Seconds for which the view stays aside after a text box, so that it doesn't swing back between two messages.</summary>
    private const float ReturnDelay = 0.6f;

    /// <summary>How softly the view goes aside and back, as <see cref="Smoothing"/> takes it.</summary>
    private const float GlideTime = 0.3f;

    private static readonly Rect[] WindowEdges = [new(0, 0.01f, 1, 0), new(0, 0.99f, 1, 0), new(0.01f, 0, 0, 1), new(0.99f, 0, 0, 1)];

    [Peer] private GameCamera _camera = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private InputManager _inputManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    private HudLayout? _hud;
    private Vector2 _shift;
    private Vector2 _shiftVelocity;
    private Vector2 _wantedShift;
    private float _obstacleSeenAt;
    private float _textSeenAt;

    public required UiNode Tray { get; init; }

    /// <summary>
    /// Covers the board at the left of a wide window or at the top of an upright one. Null while there is no such card.
    /// </summary>
    public UiNode? Card { get; set; }

    /// <summary>What lies over the board, in viewport units.</summary>
    public IEnumerable<Rect> Hud => FindHud()?.LastingPieces ?? [];

    /// <summary>Changes with the room.</summary>
    public int Hash => FindHud()?.LastingHash ?? 0;

    /// <summary>How far the view is aside from where it rests, in viewport units.</summary>
    public Vector2 Shift => _camera.View.LensShift - _camera.LensShiftAtRest;

    /// <summary>
    /// The room is bounded by a straight line in front of each piece of the HUD and each edge of the window, at right angles to the way
    /// there.
    /// </summary>
    /// <param name="shift">How far the view is shifted from where it rests, in viewport units.</param>
    /// <returns>
    /// The nearest point of each line on the ground, from the focus, for a camera at height 1, and the direction in which the focus goes
    /// to see what lies beyond it. That is sideways at the left and right edge of the window: farther away more is seen between them, but a
    /// wide land would end up at the top of an upright window.
    /// </returns>
    public (Vector2 Nearest, Vector2 Way)[] FindSides(Vector2 shift = default)
    {
        Quaternion facing = Rotations.AboutY(_gameManager.CameraRotation.Value);
        return [.. Hud.Concat(WindowEdges).Select(FindSide)];

        (Vector2, Vector2) FindSide(Rect piece)
        {
            Vector2[] corners =
            [
                .. new[] { piece.Min, new(piece.XMax, piece.Y), piece.Max, new(piece.X, piece.YMax) }
                .Select(corner => _camera.GroundAt(corner - shift)),
            ];
            Vector2 nearest = corners.Select((corner, i) => NearestToFocus(corner, corners[(i + 1) % 4])).MinBy(static point => point.LengthSquared());
            return (Turn(nearest), Vector2.Normalize(Turn(piece is { Height: 1 } ? nearest with { Y = 0 } : nearest)));
        }

        Vector2 Turn(Vector2 onGround)
        {
            Vector3 turned = Vector3.Transform(new Vector3(onGround.X, 0, onGround.Y), facing);
            return new Vector2(turned.X, turned.Z);
        }
    }

    protected override void OnFrame()
    {
        var canvas = (UiNode)Object;
        Rect window = canvas.Rect, tray = canvas.RectOf(Tray);
        float sideways = tray.X > window.Center.X ? tray.Width * SidewaysShare : 0;
        var middle = new Vector2(window.Center.X - sideways, (tray.YMax + window.YMax - HudLayout.TopRow) / 2);
        if (window is not { Width: > 0, Height: > 0 })
            return;

        GiveWay(window, tray, middle);
        _camera.LensShiftAtRest = (middle - window.Center) / window.Size;
        _camera.View.LensShift = _camera.LensShiftAtRest + _shift / window.Size;
    }

    private static Vector2 NearestToFocus(Vector2 from, Vector2 to)
    {
        Vector2 way = to - from;
        float length = way.LengthSquared();
        return length == 0 ? from : from + way * Math.Clamp(-Vector2.Dot(from, way) / length, 0, 1);
    }

    private HudLayout? FindHud() => _hud = _hud.OrNone() ?? Runtime.Current.World.Find<HudLayout>();

    private void GiveWay(Rect window, Rect tray, Vector2 middle)
    {
        Runtime runtime = Runtime.Current;
        if (FindShift(window, tray, middle) is { } shift)
            (_obstacleSeenAt, _wantedShift) = (runtime.Clock.Time, shift);
        else if (runtime.Clock.Time - _obstacleSeenAt > ReturnDelay)
            _wantedShift = Vector2.Zero;

        // The board must not slide away beneath a pointer that turns a tile.
        if (_inputManager.IsPressed)
            _shiftVelocity = Vector2.Zero;
        else
            _shift = Smoothing.Step(_shift, _wantedShift, ref _shiftVelocity, GlideTime, runtime.Clock.DeltaTime);
    }

    /// <returns>Null when nothing covers the focus, or something may soon cover it again.</returns>
    private Vector2? FindShift(Rect window, Rect tray, Vector2 middle)
    {
        // What is said about a card stands below it.
        if (Card?.Canvas?.Node is not { } canvas)
            return _tutorialController.CurrentStep.Value is { } lesson ? FindShift(window, middle, lesson) : null;

        // The card lies on another canvas.
        Rect screen = canvas.Rect, card = canvas.RectOf(Card);
        Vector2 corner = window.Min + (new Vector2(card.XMax, card.Y) - screen.Min) / screen.Size * window.Size;
        return window.Width > window.Height
            ? new Vector2((corner.X + window.XMax) / 2 - middle.X, 0)
            : new Vector2(0, (corner.Y + tray.YMax) / 2 - middle.Y);
    }

    /// <summary>The focus gives way to the text box, and then what the lesson shows to all that still covers it.</summary>
    private Vector2? FindShift(Rect window, Vector2 middle, TutorialStep lesson)
    {
        Vector2? shift = null;
        Rect panel = default, portrait = default;
        if (lesson.CurrentTextBox is { IsHidden: false } box)
        {
            _textSeenAt = Runtime.Current.Clock.Time;
            (panel, portrait) = (FromViewport(box.Covers.Panel), FromViewport(box.Covers.Portrait));
            shift = new Vector2(0, panel.Center.Y > window.Center.Y
                ? MathF.Min(0, panel.Y - ClearanceAbove - middle.Y)
                : MathF.Max(0, panel.YMax + ClearanceBelow - middle.Y));
        }
        else if (Runtime.Current.Clock.Time - _textSeenAt <= ReturnDelay)
        {
            return null; // The next message may follow.
        }

        if (lesson.ShownOnBoard is not { } seen || FindHud() is not { } hud)
            return shift;

        Vector2 shiftOfNow = (_camera.Camera.LensShift - _camera.LensShiftAtRest) * window.Size, toCome = (shift ?? Vector2.Zero) - shiftOfNow;
        Rect shown = FromViewport(seen);
        shown = Rect.FromCorners(shown.Min + toCome, shown.Max + toCome);
        Vector2 way = shift == null ? hud.FindWayClear(shown) : hud.FindWayClear(shown, panel, portrait);
        return (shift ?? Vector2.Zero) + way;

        Rect FromViewport(Rect part) => Rect.FromCorners(window.Min + part.Min * window.Size, window.Min + part.Max * window.Size);
    }
}
