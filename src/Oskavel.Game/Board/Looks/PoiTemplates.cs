/*
 * Builds the scene objects for three kinds of point of interest. Each template calls AddPost,
 * which puts the post, its sign and a beacon under the root, then fills the sign with an icon or a
 * label, and last adds the component to the root with references to the parts it has to change or
 * turn. The post mesh is made once and shared by all of them.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Board.Looks;

/// <summary>Points of interest: a sign on a post over the place, which tells what it pays.</summary>
public static class PoiTemplates
{
    /// <summary>
    /// The sign is laid out in interface units and shrunk to the size of the board: its 116 units
    /// come to 116 * 0.0075 = 0.87.
    /// </summary>
    private const float SignScale = 0.0075f;

    private static readonly Mesh Post = MakePost();

    public static readonly ITemplate<CoverPoiHex> Cover = new Template<CoverPoiHex>("Point for a cover", root =>
    {
        SceneObject turning = AddPost(root, out UiNode sign);
        Image icon = sign.AddChild(new UiNode("Icon") { SizeDelta = new Vector2(76) }).Add<Image>(image => image.KeepsAspect = true);
        return root.Add(new CoverPoiHex { Icon = icon, IconAlpha = 1, RotationRoot = turning });
    });

    public static readonly ITemplate<TilePoiHex> Tile = new Template<TilePoiHex>("Point for tiles", root =>
    {
        SceneObject turning = AddPost(root, out UiNode sign);
        return root.Add(new TilePoiHex { AmountLabel = AddAmount(sign, "tile"), RotationRoot = turning });
    });

    public static readonly ITemplate<ScoreMultPoiHex> ScoreMult = new Template<ScoreMultPoiHex>("Point for stars", root =>
    {
        SceneObject turning = AddPost(root, out UiNode sign);
        return root.Add(new ScoreMultPoiHex { MultLabel = AddAmount(sign, "star"), RotationRoot = turning });
    });

    private static SceneObject AddPost(SceneObject root, out UiNode sign)
    {
        SceneObject turning = root.AddChild("Turning");
        // Lowered by the depth of a tile, so that the post starts at the foot of the tiles and not
        // at the height of their land.
        turning.LocalPosition = new Vector3(0, -TileShape.Depth, 0);
        // A tenth of the full size, from which the tween below grows it to 1 in half a second.
        turning.LocalScale = new Vector3(0.1f);
        turning.Add(new AuthoredTween("Appear", static thing => thing.ScaleTo(1, 0.5f).Ease(Ease.OutBack)) { PlaysAtStart = true });
        // Hangs on the root and not on the turning part, so that the rings neither grow nor turn
        // with the sign.
        TileEffects.AddBeacon(root, "FFC83D", radius: 0.85f);
        turning.AddMesh(Post, Surfaces.Solid);
        sign = turning.AddChild(new UiNode("Sign") { LocalScale = new Vector3(SignScale), SizeDelta = new Vector2(116) });
        // Just above the end of the post, which is 0.85 high.
        sign.LocalPosition = new Vector3(0, 0.86f, -0.06f);
        sign.LocalEuler = new Vector3(35, 0, 0);
        sign.Add<Canvas>();
        sign.AddPanel(new PanelStyle(new PanelShape { Radius = 34 }, Color.Parse("FFF9EE"))).Node.Fill();
        return turning;
    }

    private static Label AddAmount(UiNode sign, string icon)
    {
        sign.AddIcon(icon, 58).Node.AnchoredPosition = new Vector2(0, 18);
        Label label = sign.AddText("", Theme.Current.Heading);
        (label.Align, label.Node.AnchoredPosition) = (Align.Center, new Vector2(0, -32));
        return label;
    }

    private static Mesh MakePost()
    {
        var builder = new MeshBuilder { Color = Color.Parse("A67B55") };
        builder.Column(Vector3.Zero, 0.85f, 0.045f, 0.035f, 7);
        builder.Color = Color.Parse("8F6748");
        builder.Column(Vector3.Zero, 0.07f, 0.16f, 0.12f, 9);
        return builder.Build("Post");
    }
}
