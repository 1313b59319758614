/*
 * Builds the three pickups from meshes that are made once and shared. Each template first lets
 * AddShape furnish the root with a tap area, a beacon and a floating shape, and then gives the
 * shape to the pickup's component. The star and the arrow are flat outlines that MakeToken turns
 * into faceted tokens, while the little tile is stacked from columns. The shape's tweens start by
 * themselves, so a new pickup grows and floats without a further call.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Features.SpecialTiles.Pickups;

namespace Oskavel.Game.Board.Looks;

/// <summary>Pickups: a star, a little tile and an arrow, which float over the ground until they are tapped.</summary>
public static class PickUpTemplates
{
    /// <summary>
    /// The star's backing reaches 0.2 * 1.25 * 2 = 0.5 from its centre, so this radius covers it
    /// with a little to spare. Check it when a shape or size grows.
    /// </summary>
    private const float TapRadius = 0.55f;

    /// <summary>Above the roofs and trees of a tile.</summary>
    private const float Height = 0.9f;

    private static readonly Mesh Star = MakeStar();
    private static readonly Mesh LittleTile = MakeLittleTile();
    private static readonly Mesh Arrow = MakeArrow();

    public static readonly ITemplate<ScorePickUp> Score = new Template<ScorePickUp>("Stars", root =>
        root.Add(new ScorePickUp { VisualRoot = AddShape(root, Star, "FFC83D", size: 2, lean: 55), CollectParticles = TileEffects.Collect }));

    /// <summary>
    /// The physics body sits on the root, so forces on it carry the tap area, the beacon and the
    /// shape together.
    /// </summary>
    public static readonly ITemplate<TilePickUp> Tile = new Template<TilePickUp>("Tile", root => root.Add(new TilePickUp
    {
        VisualRoot = AddShape(root, LittleTile, "C8F08A", size: 1.5f, lean: 0),
        CollectParticles = TileEffects.Collect,
        Body = root.Add<Body>(),
        UpForce = 4,
        SideForce = 0.8f,
    }));

    public static readonly ITemplate<UpgradePickUp> Upgrade = new Template<UpgradePickUp>("Upgrade", root =>
        root.Add(new UpgradePickUp { VisualRoot = AddShape(root, Arrow, "A98BFF", size: 2, lean: 55), CollectParticles = TileEffects.Upgrade }));

    /// <summary>Returns the floating shape.</summary>
    /// <param name="lean">The degrees by which it leans back, so that its front faces the camera and the sun.</param>
    private static SceneObject AddShape(SceneObject root, Mesh mesh, string glow, float size, float lean)
    {
        root.Layer = Layers.Named("Interactable");
        // The collider belongs to the root and stays at this height while the shape bobs above it.
        root.Add<SphereCollider>(shape => (shape.Center, shape.Radius) = (new Vector3(0, Height, 0), TapRadius));
        TileEffects.AddBeacon(root, glow, radius: 0.7f);
        SceneObject shown = root.AddChild("Shape");
        // The lean is on the mesh's own child, so it stays apart from the scale and height that
        // the tweens change on the parent.
        shown.AddMesh(mesh, Surfaces.Solid).LocalEuler = new Vector3(lean, 0, 0);
        shown.LocalPosition = new Vector3(0, Height, 0);
        // Starts small, so that the first tween has something to grow from; OutBack takes it a
        // little past its final size before it settles.
        shown.LocalScale = new Vector3(0.1f);
        shown.Add(new AuthoredTween("Appear", thing => thing.ScaleTo(size, 0.45f).Ease(Ease.OutBack)) { PlaysAtStart = true });
        // Moves between 0.9 and 1.02, with 0.8 seconds for each way.
        shown.Add(new AuthoredTween("Float", thing =>
            thing.LocalMoveHeightTo(Height + 0.12f, 0.8f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth))
        { PlaysAtStart = true });
        return shown;
    }

    /// <summary>
    /// Ten points alternate between the radii 0.2 and 0.105 to give five rays. Taking the sine as x
    /// starts at the top and goes clockwise, as MakeToken requires.
    /// </summary>
    private static Mesh MakeStar() => MakeToken("Star", "FFD83F", "FFF8DC", [.. Enumerable.Range(0, 10).Select(static index =>
    {
        (float sin, float cos) = MathF.SinCos(MathF.Tau * index / 10);
        return new Vector2(sin, cos) * (index % 2 == 0 ? 0.2f : 0.105f);
    })]);

    /// <summary>
    /// Starts at the tip. The underside of the head lies at -0.01, just below the origin; at 0 its
    /// triangles would collapse, and above 0 they would face the wrong way.
    /// </summary>
    private static Mesh MakeArrow() => MakeToken("Arrow", "9B78FF", "FFFFFF",
        [new(0, 0.19f), new(0.17f, -0.01f), new(0.07f, -0.01f), new(0.07f, -0.17f), new(-0.07f, -0.17f), new(-0.07f, -0.01f), new(-0.17f, -0.01f)]);

    /// <summary>A faceted shape on a slightly larger, light backing that sets it off from the land.</summary>
    /// <param name="outline">Clockwise, seen from the front. Every corner must be visible from the origin.</param>
    private static Mesh MakeToken(string name, string color, string backing, Vector2[] outline)
    {
        var builder = new MeshBuilder();
        // The backing's rim lies 0.005 behind the coloured rim and its front centre at 0.001, so
        // from the front it shows only as a light border.
        AddLayer(backing, scale: 1.25f, depth: 0.005f, bulge: 0.004f);
        AddLayer(color, scale: 1, depth: 0, bulge: 0.035f);
        return builder.Build(name);

        void AddLayer(string paint, float scale, float depth, float bulge)
        {
            builder.Color = Color.Parse(paint);
            for (int i = 0; i < outline.Length; i++)
            {
                // The remainder joins the last corner to the first and so closes the outline.
                Vector3 here = new(outline[i] * scale, depth), next = new(outline[(i + 1) % outline.Length] * scale, depth);
                builder.Face(new Vector3(0, 0, depth - bulge), here, next);
                // The back takes the same two corners in reverse order, so that it faces away from
                // the front.
                builder.Face(new Vector3(0, 0, depth + bulge), next, here);
            }
        }
    }

    private static Mesh MakeLittleTile()
    {
        var builder = new MeshBuilder { Color = Color.Parse("B98B62") };
        // The soil ends at -0.06 + 0.07 = 0.01, where the grass begins. The grass ends at 0.045,
        // and the trees start at 0.04, so their feet are sunk slightly and show no gap.
        builder.Column(new Vector3(0, -0.06f, 0), 0.07f, 0.17f, 0.185f, 6);
        builder.Color = Color.Parse("9CCB5C");
        builder.Column(new Vector3(0, 0.01f, 0), 0.035f, 0.19f, 0.175f, 6);
        builder.Color = Color.Parse("5E9E4E");
        // An upper radius of 0 turns a column into a cone, here a tree.
        builder.Column(new Vector3(0.03f, 0.04f, 0.03f), 0.16f, 0.065f, 0, 7);
        builder.Column(new Vector3(-0.07f, 0.04f, -0.03f), 0.11f, 0.05f, 0, 7);
        return builder.Build("Little tile");
    }
}
