using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Generation.Hand;

/// <summary>
/// Shifts the board's view so that its focus lies in the part of the window that counters, tray and a lesson's text box leave free.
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
    private TutorialController? _tutorialController;
    private float _lift;
    private float _wantedLift;
    private float _textBoxSeenAt;

    public required UiNode Tray { get; init; }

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

        GiveWayToTextBox(window, middle.Y);
        _camera?.View.LensShift = (middle + new Vector2(0, _lift) - window.Center) / window.Size;
    }

    private void GiveWayToTextBox(Rect window, float focusY)
    {
        Runtime runtime = Runtime.Current;
        if (_tutorialController?.CurrentStep.Value?.CurrentTextBox is { IsHidden: false, Edges: var (bottom, top) })
        {
            _textBoxSeenAt = runtime.Clock.Time;
            _wantedLift = bottom + top > 1
                ? MathF.Min(0, window.Y + bottom * window.Height - ClearanceAbove - focusY)
                : MathF.Max(0, window.Y + top * window.Height + ClearanceBelow - focusY);
        }
        else if (runtime.Clock.Time - _textBoxSeenAt > ReturnDelay)
        {
            _wantedLift = 0;
        }

        // The board must not slide away beneath a pointer that turns a tile.
        if (runtime.Input.Pressed.Count > 0)
            return;

        float share = MathF.Min(1, GlideRate * runtime.Clock.DeltaTime);
        _lift = MathF.Abs(_wantedLift - _lift) < 0.5f ? _wantedLift : float.Lerp(_lift, _wantedLift, share);
    }
}
