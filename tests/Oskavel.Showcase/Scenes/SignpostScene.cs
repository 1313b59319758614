/*
 * Shows text standing in the world beside an interface sign that stays with a moving tile. Build
 * makes three tiles with names, sets the last one moving, and lays a canvas over the world whose
 * sign is tied to that tile by a Pinned component. The names are children of their tiles and so
 * move with them, while the sign needs the world's camera to find its place on screen.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Showcase.Scenes;

/// <summary>Names that stand among the things of the world, and a sign of the interface that follows one of them.</summary>
public sealed class SignpostScene : IShowcaseScene
{
    public string Name => "Signposts";

    public void Build(Runtime runtime)
    {
        Scene scene = runtime.World.Scene;
        Camera camera = Miniatures.AddSunAndCamera(scene, 6f, Color.Parse("E8DDC8"));
        TextStyle style = Theme.Current.Heading with { Color = Color.White, Outline = 4, OutlineColor = Theme.Current.Ink };
        // One source serves all the tiles, so their scatter differs from tile to tile yet repeats
        // on each run.
        var random = new RandomSource(3);
        string[] names = ["Willow Bend", "Old Mill", "Fox Hollow"];
        for (int i = 0; i < names.Length; i++)
        {
            SceneObject tile = scene.Add(names[i]);
            tile.Position = new Vector3((i - 1) * 1.2f, 0, (i - 1) * 0.6f);
            Miniatures.Add(tile, Miniatures.Grass, Miniatures.Solid);
            Miniatures.Scatter(tile, random, 0.2f, (Miniatures.House, Miniatures.Solid, 2), (Miniatures.Tree, Miniatures.Foliage, 4));
            UiNode name = tile.AddWorldText(names[i], 0.16f, style).Node;
            name.LocalPosition = new Vector3(0, 0.62f, 0);
            name.Rotation = camera.Object.Rotation;
        }

        // The last root is the third tile at this point. ShowcaseCanvas.Add appends roots of its
        // own, so this must be read before it.
        SceneObject walker = scene.Roots[^1];
        walker.MoveTo(walker.Position + new Vector3(0.6f, 0, -0.9f), 2f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth);
        UiNode canvas = ShowcaseCanvas.Add(runtime, background: null);
        Image sign = canvas.AddPanel();
        sign.Node.SizeDelta = new Vector2(110, 56);
        // The pivot at the middle of the bottom edge makes the sign stand on its pinned point,
        // 0.85 above the tile and so higher than the name at 0.62.
        sign.Node.Pivot = new Vector2(0.5f, 0);
        sign.Node.AddText("+5 <sprite name=star>").Node.Fill();
        sign.Node.Add(new Pinned { Camera = camera, Thing = walker, Point = new Vector3(0, 0.85f, 0) });
    }
}
