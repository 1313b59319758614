using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Board.Looks;

/// <summary>A round badge with a number that floats over a tile and faces the camera. The results show the land without it.</summary>
public sealed class CountBadge : Component
{
    private const float Scale = 0.0085f;
    private const float Size = 66;

    private Camera? _camera;
    private IDisposable? _following;

    public required Label Number { get; init; }

    public required Group Visibility { get; init; }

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
        return turning.Add(new CountBadge { Number = number, Visibility = sign.Add<Group>() });
    }

    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        _camera = world.Find<CameraController>()?.GetCamera();
        _following = world.Find<GameManager>()?.GameState.Skip(1).Subscribe(state => Visibility.Show(state != GameStates.LevelResults));
    }

    protected override void OnDestroy() => _following?.Dispose();

    // Its tile may be turned too, so it is not enough to follow the camera's changes.
    protected override void OnFrame() => Object.Rotation = _camera?.Object.Rotation ?? Object.Rotation;
}
