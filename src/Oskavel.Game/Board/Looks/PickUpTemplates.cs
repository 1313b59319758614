using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Features.SpecialTiles.Pickups;

namespace Oskavel.Game.Board.Looks;

/// <summary>Pickups: a star, a little tile and an arrow, which turn over the ground until they are tapped.</summary>
public static class PickUpTemplates
{
    private const float TapRadius = 0.55f;

    /// <summary>Above the roofs and trees of a tile.</summary>
    private const float Height = 0.9f;

    private static readonly Mesh Star = MakeStar();
    private static readonly Mesh LittleTile = MakeLittleTile();
    private static readonly Mesh Arrow = MakeArrow();

    public static readonly ITemplate<ScorePickUp> Score = new Template<ScorePickUp>("Stars", root =>
        root.Add(new ScorePickUp { VisualRoot = AddShape(root, Star, "FFC83D", size: 2.2f), CollectParticles = TileEffects.Collect }));

    public static readonly ITemplate<TilePickUp> Tile = new Template<TilePickUp>("Tile", root => root.Add(new TilePickUp
    {
        VisualRoot = AddShape(root, LittleTile, "C8F08A", size: 1.6f),
        CollectParticles = TileEffects.Collect,
        Body = root.Add<Body>(),
        UpForce = 4,
        SideForce = 0.8f,
    }));

    public static readonly ITemplate<UpgradePickUp> Upgrade = new Template<UpgradePickUp>("Upgrade", root =>
        root.Add(new UpgradePickUp { VisualRoot = AddShape(root, Arrow, "A98BFF", size: 2.2f), CollectParticles = TileEffects.Upgrade }));

    /// <summary>Returns the floating shape.</summary>
    private static SceneObject AddShape(SceneObject root, Mesh mesh, string glow, float size)
    {
        root.Layer = Layers.Named("Interactable");
        root.Add<SphereCollider>(shape => (shape.Center, shape.Radius) = (new Vector3(0, Height, 0), TapRadius));
        TileEffects.AddBeacon(root, glow, radius: 0.7f);
        SceneObject shown = root.AddMesh(mesh, Surfaces.Solid);
        shown.LocalPosition = new Vector3(0, Height, 0);
        shown.LocalScale = new Vector3(0.1f);
        shown.Add(new AuthoredTween("Appear", thing => thing.ScaleTo(size, 0.45f).Ease(Ease.OutBack)) { PlaysAtStart = true });
        shown.Add(new AuthoredTween("Turn", thing => thing.TurnBy(new Vector3(0, 360, 0), 3.2f).Ease(Ease.Linear).LoopForever()) { PlaysAtStart = true });
        shown.Add(new AuthoredTween("Float", thing =>
            thing.LocalMoveHeightTo(Height + 0.12f, 0.8f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth))
        { PlaysAtStart = true });
        return shown;
    }

    private static Mesh MakeStar()
    {
        const float Thickness = 0.075f;
        var builder = new MeshBuilder();
        for (int i = 0; i < 10; i++)
        {
            Vector3 here = Point(i), next = Point(i + 1);
            builder.Color = Color.Parse(i % 2 == 0 ? "FFD23F" : "FFBE2E");
            builder.Face(new Vector3(0, 0, -Thickness), here, next);
            builder.Face(new Vector3(0, 0, Thickness), next, here);
        }

        return builder.Build("Star");

        static Vector3 Point(int index)
        {
            // Clockwise from the top, seen from the front.
            (float sin, float cos) = MathF.SinCos(MathF.Tau * index / 10);
            float radius = index % 2 == 0 ? 0.2f : 0.095f;
            return new Vector3(sin * radius, cos * radius, 0);
        }
    }

    private static Mesh MakeLittleTile()
    {
        var builder = new MeshBuilder { Color = Color.Parse("B98B62") };
        builder.Column(new Vector3(0, -0.06f, 0), 0.07f, 0.17f, 0.185f, 6);
        builder.Color = Color.Parse("9CCB5C");
        builder.Column(new Vector3(0, 0.01f, 0), 0.035f, 0.19f, 0.175f, 6);
        builder.Color = Color.Parse("5E9E4E");
        builder.Column(new Vector3(0.03f, 0.04f, 0.03f), 0.16f, 0.065f, 0, 7);
        builder.Column(new Vector3(-0.07f, 0.04f, -0.03f), 0.11f, 0.05f, 0, 7);
        return builder.Build("Little tile");
    }

    private static Mesh MakeArrow()
    {
        var builder = new MeshBuilder { Color = Color.Parse("8A6BF2") };
        builder.Column(new Vector3(0, -0.18f, 0), 0.19f, 0.06f, 0.06f, 8);
        builder.Column(new Vector3(0, 0.01f, 0), 0.2f, 0.15f, 0, 8);
        return builder.Build("Arrow");
    }
}
