/*
 * Shows shader effects side by side, on named hexagonal tiles in the world and on pictures along
 * the bottom of the screen. Build holds a table of names and actions; for each entry it places a
 * grass tile, runs the action on it and adds the name. The actions swap materials, build meshes or
 * start tweens, and some of them rely on the grass tile being there already. AddInterface then
 * adds a second camera and canvas for the interface shaders.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Showcase.Scenes;

/// <summary>Every shader effect on a tile of its own, with its name; those of the interface stand in a row below.</summary>
public sealed class ShaderEffectsScene : IShowcaseScene
{
    private const float Apart = 1.6f;

    private static readonly Color Ink = Color.Parse("5A4A42");

    public string Name => "Shader effects";

    public void Build(Runtime runtime)
    {
        Scene scene = runtime.World.Scene;
        Camera camera = Miniatures.AddSunAndCamera(scene, 10.4f, Color.Parse("E8DDC8"));
        (string Name, Action<SceneObject> Show)[] effects =
        [
            ("Normal", tile => Furnish(tile, _ => { })),
            ("Highlighted", tile => Furnish(tile, material => material.Set("_Highlight", new Color(1, 0.9f, 0.6f, 0.4f)))),
            ("Disabled", tile => Furnish(tile, material => material.Set("_Grey", 0.9f))),
            ("Wind in trees", tile => Grove(tile)),
            ("Wind in fields", tile => Miniatures.Add(tile, Miniatures.Crops, Miniatures.Field)),
            ("Glitter on water", tile => Miniatures.Add(tile, Miniatures.Pond, Miniatures.Water)),
            ("Preview tile", Preview),
            ("Soft area", tile => Flat(tile, "Area", Color.Parse("FFF6D8CC"))),
            ("Locked area", LockedArea),
            ("Blueprint outline", Outline),
            ("Clouds that part", Clouds),
            ("Glow by rarity", tile => Flat(tile, "Glow", Color.Parse("B26CFF"), 0.8f)),
            ("Lines", Lines),
            ("Sparks and smoke", Particles),
        ];
        int columns = runtime.Screen.Width > runtime.Screen.Height ? 5 : 3;
        // Both operands are whole numbers, so this is the index of the last row and not a
        // fraction: 14 effects in 5 columns give 13 / 5 = 2.
        float lastRow = (effects.Length - 1) / columns;
        for (int i = 0; i < effects.Length; i++)
        {
            int row = i / columns;
            // A short last row is centred by its own count. With 5 columns, row 2 holds 14 - 10 =
            // 4 tiles, which start at x = -1.5 * 1.6 = -2.4.
            float inRow = Math.Min(columns, effects.Length - row * columns);
            SceneObject tile = scene.Add(effects[i].Name);
            tile.Position = new Vector3((i % columns - (inRow - 1) / 2) * Apart, 0, 0.7f + (lastRow / 2 - row) * Apart * 1.1f);
            // Must come before Show, because Furnish and Preview look up the grass renderer
            // through GetInChildren.
            Miniatures.Add(tile, Miniatures.Grass, Miniatures.Solid);
            effects[i].Show(tile);
            AddName(tile, camera, effects[i].Name);
        }

        AddInterface(scene);
    }

    /// <summary>
    /// Makes a small canvas of its own under the tile, so the name stands in the world just in
    /// front of it. The rotation is copied from the camera once, which is enough while the camera
    /// keeps its angle.
    /// </summary>
    private static void AddName(SceneObject tile, Camera camera, string name)
    {
        UiNode node = tile.AddChild(new UiNode("Name"));
        node.LocalPosition = new Vector3(0, -0.1f, -0.74f);
        node.Rotation = camera.Object.Rotation;
        // With one pixel per unit, a label of 300 by 40 shrinks to 1.5 by 0.2 units, a little
        // narrower than the 1.6 between tiles.
        node.LocalScale = new Vector3(0.005f);
        node.Size = new Vector2(300, 40);
        node.Add<Canvas>(canvas => canvas.PixelsPerUnit = 1);
        node.Add<Label>(label =>
        {
            label.Text = name;
            label.FontSize = 26;
            label.Color = Ink;
            label.Align = Align.Center;
        });
    }

    private static void Furnish(SceneObject tile, Action<Material> change)
    {
        // Copies keep the change on this tile. Setting values on the shared Miniatures materials
        // would alter the other tiles that use them.
        Material solid = Miniatures.Solid.Copy(), foliage = Miniatures.Foliage.Copy();
        change(solid);
        change(foliage);
        // The grass has the shared material from Build, so it is given the changed copy along with
        // the house.
        tile.GetInChildren<MeshRenderer>()!.Material = solid;
        Miniatures.Add(tile, Miniatures.House, solid, new Vector3(-0.12f, 0.12f, 0.05f), 20);
        Miniatures.Add(tile, Miniatures.Tree, foliage, new Vector3(0.2f, 0.12f, 0.12f));
        Miniatures.Add(tile, Miniatures.Pine, foliage, new Vector3(0.16f, 0.12f, -0.16f));
    }

    /// <summary>
    /// The fixed seed gives the same trees on each run. Clouds uses this grove too, as the ground
    /// under its cover.
    /// </summary>
    private static void Grove(SceneObject tile) => Miniatures.Scatter(
        tile, new RandomSource(3), 0.14f, (Miniatures.Tree, Miniatures.Foliage, 6), (Miniatures.Pine, Miniatures.Foliage, 5));

    /// <summary>
    /// Gives the grass the preview shader, moves it back and forth, and keeps the shader told of
    /// where it is.
    /// </summary>
    private static void Preview(SceneObject tile)
    {
        MeshRenderer renderer = tile.GetInChildren<MeshRenderer>()!;
        renderer.Material = new Material("TilePreview");
        SceneObject moving = renderer.Object;
        moving.LocalMoveTo(new Vector3(0.15f, 0.1f, 0), 1.5f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth);
        // The tween's number is ignored; it serves as a repeating callback that runs while the
        // tile exists. Position and turn must be passed on continually because the tile moves
        // under its other tween.
        Tween.Between(0, 1, 1, _ =>
        {
            Vector3 place = moving.Position;
            (float sin, float cos) = MathF.SinCos(moving.Euler.Y * Rotations.DegreesToRadians);
            renderer.SetValue("_TexTransform2D", new Vector4(place.X, place.Z, sin, cos));
        }).TiedTo(moving).LoopForever();
    }

    /// <summary>
    /// Builds a flat hexagon as a fan of six triangles around a middle vertex and draws it with the
    /// named shader. The radius reaches from the middle to a corner.
    /// </summary>
    private static void Flat(SceneObject tile, string shader, Color color, float radius = 0.56f)
    {
        var builder = new MeshBuilder();
        int middle = builder.Vertex(new Vector3(0, 0.14f, 0), Vector3.UnitY);
        // Set after the middle vertex, so black applies to the rim alone. The shader thus gets a
        // vertex colour that changes from the middle to the edge.
        builder.Color = Color.Black;
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos((30 - 60 * i) * Rotations.DegreesToRadians);
            builder.Vertex(new Vector3(cos * radius, 0.14f, sin * radius), Vector3.UnitY);
            // The remainder closes the fan: for i = 5 the last corner joins corner 0 instead of a
            // vertex that does not exist.
            builder.Triangle(middle, middle + 1 + i, middle + 1 + (i + 1) % 6);
        }

        // Clouds looks for a child called "Flat", so this mesh name and that lookup have to change
        // together.
        Miniatures.Add(tile, builder.Build("Flat"), new Material(shader) { Color = color });
    }

    private static void LockedArea(SceneObject tile)
    {
        var builder = new MeshBuilder();
        int middle = builder.Vertex(new Vector3(0, 0.14f, 0), Vector3.UnitY);
        // The same fan as in Flat, but here the second texture coordinate tells rim from middle:
        // it is set after the middle vertex and so holds (1, 0) on the corners.
        builder.Uv2 = Vector2.UnitX;
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos((30 - 60 * i) * Rotations.DegreesToRadians);
            builder.Vertex(new Vector3(cos * 0.56f, 0.14f, sin * 0.56f), Vector3.UnitY);
            builder.Triangle(middle, middle + 1 + i, middle + 1 + (i + 1) % 6);
        }

        var material = new Material("LockedArea") { Color = Color.Parse("5B6C8FB0") };
        material.Set("_RimColor", Color.Parse("F2C14E"));
        Miniatures.Add(tile, builder.Build("Locked"), material);
    }

    private static void Outline(SceneObject tile)
    {
        var material = new Material("Line") { Color = Color.Parse("FFFFFF") };
        material.Set("_Dash", 4f);
        material.Set("_Speed", 0.4f);
        // Six corners suffice, since isClosed makes the line run from the last back to the first.
        var corners = new Vector3[6];
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos((30 - 60 * i) * Rotations.DegreesToRadians);
            corners[i] = new Vector3(cos * 0.5f, 0.13f, sin * 0.5f);
        }

        AddLine(tile, material, 0.035f, isClosed: true, corners);
    }

    private static void Lines(SceneObject tile)
    {
        AddLine(
            tile, new Material("Line") { Color = Color.Parse("E4572E") }, 0.05f, isClosed: false,
            new Vector3(-0.35f, 0.13f, -0.15f), new Vector3(-0.1f, 0.13f, 0.2f), new Vector3(0.1f, 0.13f, -0.2f), new Vector3(0.35f, 0.13f, 0.15f));
    }

    /// <summary>
    /// Points are relative to the tile, as IsInWorld is off; otherwise the lines of different tiles
    /// would gather at the world's origin.
    /// </summary>
    private static void AddLine(SceneObject tile, Material material, float width, bool isClosed, params Vector3[] points) =>
        tile.AddChild("Line").Add<LineRenderer>(line =>
        {
            line.Material = material;
            line.Width = width;
            line.IsClosed = isClosed;
            line.IsInWorld = false;
            line.SetPoints(points);
        });

    private static void Clouds(SceneObject tile)
    {
        Grove(tile);
        // Flat has to run before the lookup below, as it makes the child that is lifted and
        // animated.
        Flat(tile, "Clouds", Color.White, 0.95f);
        MeshRenderer clouds = tile.Child("Flat")!.Get<MeshRenderer>()!;
        clouds.Object.LocalPosition = new Vector3(0, 0.25f, 0);
        // Holds the clouds for 1.5 seconds, then drives _Dissolve to 35 over 5 seconds, slowly at
        // first, and begins again.
        new Sequence()
            .AppendPause(1.5f)
            .Append(clouds.Material!.NumberTo("_Dissolve", 35, 5).Ease(Ease.InQuad))
            .LoopForever();
    }

    private static void Particles(SceneObject tile)
    {
        Miniatures.Add(tile, Miniatures.House, Miniatures.Solid, new Vector3(-0.15f, 0.12f, 0));
        SceneObject chimney = tile.AddChild("Smoke");
        chimney.LocalPosition = new Vector3(-0.1f, 0.3f, 0.02f);
        chimney.Add(new ParticleSystem(new Material("Particle")), smoke =>
        {
            smoke.Emission = new ConeEmission(12);
            smoke.Rate = 5;
            smoke.LifeTime = (1.6f, 2.4f);
            smoke.Speed = 0.22f;
            smoke.Size = (0.07f, 0.1f);
            // Puffs end at four times the size they start with, while the colour below fades them
            // in over the first fifth of their life and out by its end, so they neither pop up nor
            // vanish abruptly.
            smoke.SizeOverLife = Curve.Straight((0, 0.5f), (1, 2));
            smoke.ColorOverLife = new Gradient((0, Color.White.WithAlpha(0)), (0.2f, Color.White.WithAlpha(0.7f)), (1, Color.White.WithAlpha(0)));
        });

        SceneObject fountain = tile.AddChild("Sparks");
        fountain.LocalPosition = new Vector3(0.22f, 0.14f, 0);
        fountain.Add(new ParticleSystem(new Material("ParticleGlow")), sparks =>
        {
            sparks.Emission = new ConeEmission(25);
            sparks.Rate = 40;
            sparks.LifeTime = (0.5f, 0.9f);
            sparks.Speed = (0.7f, 1.1f);
            sparks.Size = (0.03f, 0.05f);
            sparks.Gravity = 1.6f;
            sparks.Colors = [Color.Parse("FFD27A"), Color.Parse("FF9A5A")];
        });
    }

    /// <summary>Pictures of the interface: as it is, highlighted, disabled, not won yet; and a blackout with soft holes.</summary>
    private static void AddInterface(Scene scene)
    {
        int layer = Layers.Named("Interface");
        scene.Add("Interface camera").Add<Camera>(camera =>
        {
            camera.Background = null;
            camera.Order = 1;
            camera.Layers = Layers.Mask("Interface");
            camera.IsOrthographic = true;
            // Stands far above the tiles, and its mask limits it to the Interface layer. Without a
            // background it leaves the world's picture visible behind the canvas.
            camera.Object.Position = new Vector3(0, 500, 0);
        });
        var root = new UiNode("Canvas") { Layer = layer };
        // The last root is the camera just added, because the canvas itself joins the scene on the
        // next line. Adding the canvas first would make this lookup find the wrong object.
        root.Add<Canvas>(canvas => canvas.Camera = scene.Roots[^1].Get<Camera>());
        scene.Add(root);
        Texture picture = MakePicture();
        string[] shaders = ["Interface", "InterfaceHighlighted", "InterfaceDisabled", "InterfaceLocked"];
        for (int i = 0; i < shaders.Length; i++)
        {
            UiNode node = root.AddChild($"{shaders[i]}");
            node.Layer = layer;
            // Anchors and pivot at zero measure from the bottom left corner. Pictures of 84 start
            // at 24, 124, 224 and 324, which leaves gaps of 16.
            node.AnchorMin = Vector2.Zero;
            node.AnchorMax = Vector2.Zero;
            node.Pivot = Vector2.Zero;
            (node.SizeDelta, node.AnchoredPosition) = (new Vector2(84, 84), new Vector2(24 + i * 100, 20));
            Material material = new(shaders[i]);
            node.Add<TextureImage>(image => (image.Texture, image.Material) = (picture, material));
        }

        UiNode dark = root.AddChild("Blackout");
        dark.Layer = layer;
        // Anchors and pivot at (1, 0) measure from the bottom right corner, hence the negative
        // offset to the left.
        dark.AnchorMin = Vector2.UnitX;
        dark.AnchorMax = Vector2.UnitX;
        dark.Pivot = Vector2.UnitX;
        (dark.SizeDelta, dark.AnchoredPosition) = (new Vector2(200, 90), new Vector2(-20, 14));
        var blackout = new Material("Blackout") { Color = Color.Parse("2B2433D0") };
        blackout.Set("_Hole0", new Vector4(0.1f, 0.3f, 0.2f, 0.4f));
        blackout.Set("_Hole1", new Vector4(0.5f, 0.2f, 0.4f, 0.35f));
        // The starting value for the tween below, which swings between 1 and 0.1.
        blackout.Set("_Smoothness", 1f);
        blackout.NumberTo("_Smoothness", 0.1f, 1).LoopForever(LoopKind.BackAndForth);
        dark.Add<TextureImage>(image => (image.Texture, image.Material) = (Texture.White, blackout));
    }

    /// <summary>
    /// Draws a flower of six petals pixel by pixel, with a transparent surround so that the shaders
    /// have a shaped picture to work on.
    /// </summary>
    private static Texture MakePicture()
    {
        const int Size = 96;
        var pixels = new byte[Size * Size * 4];
        for (int i = 0; i < Size * Size; i++)
        {
            // Takes the middle of the pixel and maps it to the range -1 to 1; the first pixel
            // lands at about -0.99 on both axes.
            Vector2 p = (new Vector2(i % Size, i / Size) + new Vector2(0.5f)) / Size * 2 - Vector2.One;
            // The outline's radius swings with the angle between 0.48 and 0.88, six times around.
            // The yellow heart at 0.28 stays inside it.
            float petals = 0.68f + 0.2f * MathF.Cos(6 * MathF.Atan2(p.Y, p.X));
            Color color = p.Length() < 0.28f ? Color.Parse("FFD166") : Color.Lerp(Color.Parse("EF6F6C"), Color.Parse("F7A072"), p.Y / 2 + 0.5f);
            // Opacity is the distance inside the outline times 32. One unit is 48 pixels, so the
            // edge fades over about 1.5 pixels instead of showing steps.
            uint rgba = color.WithAlpha(Math.Clamp((petals - p.Length()) * Size / 3, 0, 1)).ToRgba();
            // Writes the highest byte first whatever the machine, so the byte order in the texture
            // data is fixed.
            System.Buffers.Binary.BinaryPrimitives.WriteUInt32BigEndian(pixels.AsSpan(i * 4), rgba);
        }

        return new Texture(Size, Size, pixels, "Flower");
    }
}
