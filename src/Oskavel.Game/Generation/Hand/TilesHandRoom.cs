using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Generation.Hand;

/// <summary>
/// The next tiles in the lower right corner of the screen, over the board. They stand in a room of their own, upright before
/// a camera that looks down on them as the player looks down on the board.
/// </summary>
public static class TilesHandRoom
{
    /// <summary>The size of a tile's edge in units of the interface.</summary>
    private const float EdgeLength = 72;

    /// <summary>Higher than over the board, so that the shadows of trees stay on the tray.</summary>
    private const float SunHeight = 54;

    private static readonly Vector2 TraySize = new(432, 172);

    /// <summary>The middle of the first tile, from the lower left corner of the tray.</summary>
    private static readonly Vector2 FirstTile = new(84, 92);

    /// <summary>How far each tile stands to the right of the first, in edge lengths.</summary>
    private static readonly float[] Distances = [0, 1.94f, 3.5f];

    private static readonly PanelStyle Tray = new(new PanelShape { Radius = 36, Shadow = 10, ShadowDrop = 2 }, Color.Parse("FFF9EDE4"));

    public static SceneObject Create()
    {
        var root = new SceneObject("Next tiles") { LocalPosition = new Vector3(1050, 1000, 1000) };
        root.AddChild("Sun").Add<Light>(sun => sun.Object.LocalEuler = new Vector3(SunHeight, 130, 0));

        SceneObject eye = root.AddChild("Camera");
        eye.LocalEuler = new Vector3(45, 0, 0);
        Camera camera = eye.Add(new Camera { Order = 1, Background = null, IsOrthographic = true, Far = 40 });

        UiNode canvas = root.AddChild(new UiNode("Canvas"));
        canvas.Add<Canvas>(canvas => (canvas.Camera, canvas.Order) = (camera, -1)); // Buttons of the screens take taps before the tray.
        UiNode safeArea = canvas.AddChild("Safe area").Fill();
        safeArea.Add<SafeAreaController>();
        UiNode corner = safeArea.AddChild("Corner").At(Align.BottomRight, TraySize, new Vector2(-HudLayout.Margin, HudLayout.Margin));

        // On a full board the next tiles would be lost among those that lie there.
        UiNode tray = corner.AddPanel(Tray, "Tray").Node.Fill();
        tray.Add(new HudObstacle { KeepsRoom = true });
        canvas.Add(new BoardRoom { Tray = tray });

        SceneObject row = corner.AddChild("First tile").At(Align.BottomLeft, Vector2.Zero, FirstTile).AddChild(new SceneObject("Row"));
        row.LocalRotation = Quaternion.Inverse(eye.LocalRotation);
        row.LocalScale = new Vector3(EdgeLength);
        SceneObject tiles = row.AddChild("Tiles");
        tiles.AddChild("Table").AddMesh(MakeTable(), new Material("Table"), castsShadow: false);
        canvas.Add(new TileToPlace
        {
            VisualRoot = tiles,
            Stand = corner,
            Tray = tray.Add<Group>(),
            Positions = [.. Distances.Select(static distance => new Vector3(distance, 0, 0))],
            ScaleCurve = Curve.Straight((0, 1), (1, 0.6f)),
        });
        return root;
    }

    /// <summary>Moves a canvas from the interface camera, which draws after the hand, to between the board and the hand.</summary>
    public static void PutUnderTray(Canvas canvas)
    {
        Canvas tray = Runtime.Current.World.Require<TileToPlace>(includeInactive: true).Require<Canvas>();
        (canvas.Camera, canvas.Order, canvas.Object.Layer) = (tray.Camera, tray.Order - 1, tray.Object.Layer);
    }

    /// <summary>Places a node of another canvas over a tile of the hand. The node's parent must fill the safe area.</summary>
    public static UiNode CoverTile(UiNode node, int index)
    {
        var size = new Vector2(EdgeLength * (index == 0 ? 2 : 1.55f), TraySize.Y);
        float middle = FirstTile.X + Distances[index] * EdgeLength - TraySize.X - HudLayout.Margin;
        return node.At(Align.BottomRight, size, new Vector2(middle + size.X / 2, HudLayout.Margin));
    }

    /// <summary>What the tiles stand on. Only their shadows are seen there, so it reaches no farther than these.</summary>
    private static Mesh MakeTable()
    {
        const float Left = -1, Right = 5.5f, Near = -2, Far = 1, Height = -TileShape.Depth;
        var table = new MeshBuilder();
        table.Face(
            new Vector3(Left, Height, Near), new Vector3(Left, Height, Far), new Vector3(Right, Height, Far), new Vector3(Right, Height, Near));
        return table.Build("Table");
    }
}
