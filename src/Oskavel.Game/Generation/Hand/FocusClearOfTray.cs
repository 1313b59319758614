using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Generation.Hand;

/// <summary>
/// Shifts the board's view so that its focus lies in the part of the window that counters, tray, a lesson's text box and a card leave free.
/// Its object is the tray's canvas.
/// </summary>
public sealed class FocusClearOfTray : Component
{
    /// <summary>What the counters take along the upper edge, in units of the interface.</summary>
    private const float CountersHeight = 92;

    /// <summary>How far the focus gives way to a tray that lies beside it, as a share of the tray's width.</summary>
    private const float SidewaysShare = 0.125f;

    /// <summary>The room between the focus and a text box above or below it, in units of the interface.</summary>
    private const float ClearanceAbove = 150, ClearanceBelow = 120;

    /// <summary>Seconds for which the view stays aside after a text box, so that it doesn't swing back between two messages.</summary>
    private const float ReturnDelay = 0.6f;

    /// <summary>The rate, per second, at which the view glides aside and back.</summary>
    private const float GlideRate = 8;

    private GameCamera? _camera;
    private HudLayout? _hud;
    private TutorialController? _tutorialController;
    private Vector2 _shift;
    private Vector2 _wantedShift;
    private float _obstacleSeenAt;

    public required UiNode Tray { get; init; }

    /// <summary>
    /// Covers the board at the left of a wide window or at the top of an upright one. Null while there is no such card.
    /// </summary>
    public UiNode? Card { get; set; }

    protected override void OnWake()
    {
        _camera = Runtime.Current.World.Find<GameCamera>();
        _tutorialController = Runtime.Current.World.Find<TutorialController>();
    }

    protected override void OnFrame()
    {
        var canvas = (UiNode)Object;
        Rect window = canvas.Rect, tray = canvas.RectOf(Tray);
        float sideways = tray.X > window.Center.X ? tray.Width * SidewaysShare : 0;
        var middle = new Vector2(window.Center.X - sideways, (tray.YMax + window.YMax - CountersHeight) / 2);
        if (window is not { Width: > 0, Height: > 0 })
            return;

        GiveWay(window, tray, middle);
        _camera?.LensShiftAtRest = (middle - window.Center) / window.Size;
        _camera?.View.LensShift = _camera.LensShiftAtRest + _shift / window.Size;
    }

    private void GiveWay(Rect window, Rect tray, Vector2 middle)
    {
        Runtime runtime = Runtime.Current;
        if (FindShift(window, tray, middle) is { } shift)
            (_obstacleSeenAt, _wantedShift) = (runtime.Clock.Time, shift);
        else if (runtime.Clock.Time - _obstacleSeenAt > ReturnDelay)
            _wantedShift = Vector2.Zero;

        // The board must not slide away beneath a pointer that turns a tile.
        if (runtime.Input.Pressed.Count > 0)
            return;

        float share = MathF.Min(1, GlideRate * runtime.Clock.DeltaTime);
        _shift = Vector2.Distance(_wantedShift, _shift) < 0.5f ? _wantedShift : Vector2.Lerp(_shift, _wantedShift, share);
    }

    /// <returns>Null when nothing covers the focus.</returns>
    private Vector2? FindShift(Rect window, Rect tray, Vector2 middle)
    {
        // What is said about a card stands below it.
        if (Card?.Canvas?.Node is not { } canvas)
            return _tutorialController?.CurrentStep.Value is { } lesson ? FindShift(window, middle, lesson) : null;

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
            (panel, portrait) = (FromViewport(box.Covers.Panel), FromViewport(box.Covers.Portrait));
            shift = new Vector2(0, panel.Center.Y > window.Center.Y
                ? MathF.Min(0, panel.Y - ClearanceAbove - middle.Y)
                : MathF.Max(0, panel.YMax + ClearanceBelow - middle.Y));
        }

        if (!_hud.Alive())
            _hud = Runtime.Current.World.Find<HudLayout>();
        if (lesson.ShownOnBoard is not { } seen || _camera == null || _hud == null)
            return shift;

        Vector2 shiftOfNow = (_camera.Camera.LensShift - _camera.LensShiftAtRest) * window.Size, toCome = (shift ?? Vector2.Zero) - shiftOfNow;
        Rect shown = FromViewport(seen);
        shown = Rect.FromCorners(shown.Min + toCome, shown.Max + toCome);
        Vector2 way = shift == null ? _hud.FindWayClear(shown) : _hud.FindWayClear(shown, panel, portrait);
        return (shift ?? Vector2.Zero) + way;

        Rect FromViewport(Rect part) => Rect.FromCorners(window.Min + part.Min * window.Size, window.Min + part.Max * window.Size);
    }
}
