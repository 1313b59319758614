using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Behaviours;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Board.Looks;

/// <summary>A round badge with a number that floats over a tile and faces the camera. The results show the land without it.</summary>
public sealed class CountBadge : Component
{
    private const float Scale = 0.0085f;
    private const float Size = 66;

    private Camera? _camera;

    public required Label Number { get; init; }

    public static CountBadge AddTo(SceneObject parent, float height, Color rim)
    {
        SceneObject turning = parent.AddChild("Count");
        turning.LocalPosition = new Vector3(0, height, 0);
        UiNode sign = turning.AddChild(new UiNode("Badge") { LocalScale = new Vector3(Scale), SizeDelta = new Vector2(Size) });
        sign.Add<Canvas>();
        sign.AddPanel(new PanelStyle(new PanelShape { Radius = Size / 2 }, rim)).Node.Fill();
        sign.AddPanel(new PanelStyle(new PanelShape { Radius = Size / 2 - 6 }, Color.Parse("FFF9EE"))).Node.Fill(new Insets(6, 6));
        Label number = sign.AddText("", Theme.Current.Heading);
        (number.Align, number.Node.LocalScale) = (Align.Center, new Vector3(1.3f));
        sign.Add<HideInResults>();
        return turning.Add(new CountBadge { Number = number });
    }

    protected override void OnWake() => _camera = Runtime.Current.World.Find<CameraController>()?.GetCamera();

    // Its tile may be turned too, so it is not enough to follow the camera's changes.
    protected override void OnFrame() => Object.Rotation = _camera?.Object.Rotation ?? Object.Rotation;
}
