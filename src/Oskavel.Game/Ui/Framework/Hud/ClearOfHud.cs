using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Hud;

/// <summary>Keeps a text over the board out from under the HUD. It lies beside the <see cref="Pinned"/> that places the text.</summary>
[Order(FrameOrder.PlacedThroughCameras + 1)]
public sealed class ClearOfHud : Component
{
    /// <summary>How quickly the text glides when it comes beneath a counter, or a counter over it, per second.</summary>
    private const float GlideRate = 14;

    private HudLayout? _hud;

    /// <summary>Null until the text is first seen, which is at its place then.</summary>
    private Vector2? _offset;

    /// <summary>What has to be seen.</summary>
    public required UiNode Look { get; init; }

    // A new text that appears late in a frame is drawn before its first late frame.
    protected override void OnStart() => GiveWay();

    protected override void OnLateFrame() => GiveWay();

    protected override void OnDisable() => _offset = null;

    private void GiveWay()
    {
        _hud = _hud.OrNone() ?? Runtime.Current.World.Find<HudLayout>();
        if (_hud == null || Look.Canvas is not { } canvas)
            return;

        Vector2 way = _hud.FindWayInwards(canvas.Node.RectOf(Look));
        _offset = Vector2.Lerp(way, _offset ?? way, MathF.Exp(-GlideRate * Runtime.Current.Clock.RealDeltaTime));
        Object.LocalPosition += new Vector3(_offset.Value, 0);
    }
}
