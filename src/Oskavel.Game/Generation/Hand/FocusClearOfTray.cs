using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Generation.Hand;

/// <summary>Shifts the board's view so that its focus lies in the free part of the window. Its object is the tray's canvas.</summary>
public sealed class FocusClearOfTray : Component
{
    /// <summary>What the counters take along the upper edge, in units of the interface.</summary>
    private const float CountersHeight = 92;

    /// <summary>How far the focus gives way to a tray that lies beside it, as a share of the tray's width.</summary>
    private const float SidewaysShare = 0.125f;

    private GameCamera? _camera;

    public required UiNode Tray { get; init; }

    protected override void OnWake() => _camera = Runtime.Current.World.Find<GameCamera>();

    protected override void OnFrame()
    {
        var canvas = (UiNode)Object;
        Rect window = canvas.Rect, tray = canvas.RectOf(Tray);
        float sideways = tray.X > window.Center.X ? tray.Width * SidewaysShare : 0;
        var middle = new Vector2(window.Center.X - sideways, (tray.YMax + window.YMax - CountersHeight) / 2);
        if (window is { Width: > 0, Height: > 0 })
            _camera?.View.LensShift = (middle - window.Center) / window.Size;
    }
}
