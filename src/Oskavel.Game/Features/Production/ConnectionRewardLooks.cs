/*
 * Builds the templates for the marker over an edge that pays: a flat light, and an empty parent
 * under which ConnectionRewardVisual places one small model for each unit paid. The meshes are
 * made in code once, with the static fields, and the templates reuse them together with their
 * materials. Both looks share the light mesh and the models and differ only in name and light
 * colour.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Features.Production;

/// <summary>The light over an edge that pays, and the small models of what it pays.</summary>
public static class ConnectionRewardLooks
{
    /// <summary>
    /// Static fields are initialised from top to bottom, so the meshes and materials stay above the
    /// templates whose build code reads them.
    /// </summary>
    private static readonly Mesh LightMesh = MakeLight();
    private static readonly Material Shining = MakeShining();

    /// <summary>
    /// A resource that has no entry here gets no model: ConnectionRewardVisual.Init looks it up and
    /// returns when it is missing.
    /// </summary>
    private static readonly Dictionary<SessionResourceTypes, ITemplate<ConnectionRewardVisualView>> Models = new()
    {
        [SessionResourceTypes.Stars] = Model("Star", MakeStar()),
        [SessionResourceTypes.Tiles] = Model("Small tile", MakeDisc("Small tile", 6, "8FBF5F", "5E8F45")),
        [SessionResourceTypes.Keys] = Model("Key", MakeKey()),
        [SessionResourceTypes.Soft] = Model("Coin", MakeDisc("Coin", 18, "FFC93C", "E09A1E")),
    };

    public static readonly ITemplate<ConnectionRewardVisual> Classic = Visual("Edge reward", "FFD66B");
    public static readonly ITemplate<ConnectionRewardVisual> Contemporary = Visual("Pale edge reward", "FFF3CF");

    private static Template<ConnectionRewardVisual> Visual(string name, string color)
    {
        // Made outside the build code, so that the visuals of one template share a single
        // material.
        var light = new Material("Glow", name) { Color = Color.Parse(color) };
        return new Template<ConnectionRewardVisual>(name, root =>
        {
            // The light's own height is in its mesh, at 0.34; the models float above it at 0.75.
            root.AddMesh(LightMesh, light, castsShadow: false);
            return root.Add(new ConnectionRewardVisual { RewardRoot = root.AddChild("Rewards"), Models = Models, Height = 0.75f });
        });
    }

    /// <summary>
    /// The view spins the object that holds the mesh, while its pulse scales the root, so the two
    /// don't disturb each other.
    /// </summary>
    private static Template<ConnectionRewardVisualView> Model(string name, Mesh mesh) => new(name, root =>
        root.Add(new ConnectionRewardVisualView { RotatingModel = root.AddMesh(mesh, Shining, castsShadow: false) }));

    private static Material MakeShining()
    {
        var material = new Material("Solid", "Shining");
        material.Set("_Highlight", Color.Parse("FFC940").WithAlpha(0.5f));
        return material;
    }

    /// <summary>Hovers over the edge, which runs along x, and fades on all sides.</summary>
    private static Mesh MakeLight()
    {
        const float Height = 0.34f;
        ReadOnlySpan<float> along = [-0.62f, -0.4f, 0.4f, 0.62f], across = [-0.3f, -0.06f, 0.06f, 0.3f];
        var builder = new MeshBuilder();
        // Lays a grid of 4 by 4 vertices, numbered column * 4 + row. The outer ones are black and
        // the inner four white, so the colour between them fades towards the rim.
        for (int i = 0; i < along.Length * across.Length; i++)
        {
            int column = i / across.Length, row = i % across.Length;
            builder.Color = column is 0 or 3 || row is 0 or 3 ? Color.Black : Color.White;
            builder.Vertex(new Vector3(along[column], Height, across[row]), Vector3.UnitY);
            if (column == 0 || row == 0)
                continue;
            // Closes the cell between this vertex and the previous row and column, whose vertices
            // exist by now. Vertex 5 gives the triangles 0, 1, 5 and 0, 5, 4, both wound to face
            // up.
            builder.Triangle(i - across.Length - 1, i - across.Length, i);
            builder.Triangle(i - across.Length - 1, i, i - 1);
        }

        return builder.Build("Edge light");
    }

    // The models are built lying flat; the code that shows them rotates them upright.

    /// <summary>A bright star on a darker, wider one, so that it stands out from ripe fields too.</summary>
    private static Mesh MakeStar()
    {
        var builder = new MeshBuilder();
        // The inner star must be thicker to show through the outer one. Along a point it stays on
        // top until about 0.2 from the middle, and the darker star shows beyond that.
        AddStar(builder, 0.3f, 0.045f, "C9641A", "C9641A");
        AddStar(builder, 0.235f, 0.1f, "FFE36B", "FFC933");
        return builder.Build("Star");
    }

    private static void AddStar(MeshBuilder builder, float radius, float thickness, string bright, string dark)
    {
        const int Points = 5;
        // Each of the ten wedges spans 36 degrees and joins a tip to a notch. Alternating colours
        // give the two halves of a point different shades.
        for (int i = 0; i < 2 * Points; i++)
        {
            Vector3 here = Rim(i), next = Rim(i + 1);
            builder.Color = Color.Parse(i % 2 == 0 ? bright : dark);
            builder.Face(new Vector3(0, thickness, 0), here, next);
            // The rim corners are swapped here so that the lower face points down.
            builder.Face(new Vector3(0, -thickness, 0), next, here);
        }

        Vector3 Rim(int corner)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * corner / Points);
            // Even corners are tips and odd ones notches. Corner 10 is even and a full turn on, so
            // it meets corner 0 and closes the star.
            return new Vector3(sin, 0, cos) * (corner % 2 == 0 ? radius : radius * 0.52f);
        }
    }

    private static Mesh MakeDisc(string name, int sides, string face, string rim)
    {
        var builder = new MeshBuilder { Color = Color.Parse(rim) };
        builder.Column(new Vector3(0, -0.03f, 0), 0.06f, 0.21f, 0.21f, sides);
        builder.Color = Color.Parse(face);
        // The face reaches from -0.04 to 0.04 and the rim only from -0.03 to 0.03, so the face
        // stands out by 0.01 on both sides.
        builder.Column(new Vector3(0, -0.04f, 0), 0.08f, 0.16f, 0.16f, sides);
        return builder.Build(name);
    }

    private static Mesh MakeKey()
    {
        const int Links = 12;
        var builder = new MeshBuilder { Color = Color.Parse("F2B84B") };
        for (int i = 0; i < Links; i++)
        {
            // The leftmost matrix applies first: a link moves out by 0.055, turns by 30 degrees
            // per step about the origin, and then moves with the whole ring to z = 0.08.
            builder.Place = Matrix4x4.CreateTranslation(0.055f, 0, 0)
                * Matrix4x4.CreateRotationY(MathF.Tau * i / Links)
                * Matrix4x4.CreateTranslation(0, 0, 0.08f);
            builder.Box(new Vector3(0, -0.018f, 0), new Vector3(0.03f, 0.036f, 0.034f));
        }

        // Without this reset the shaft and the teeth would take the place of the last link.
        builder.Place = Matrix4x4.Identity;
        builder.Box(new Vector3(0, -0.018f, -0.06f), new Vector3(0.032f, 0.036f, 0.17f));
        builder.Box(new Vector3(0.035f, -0.018f, -0.13f), new Vector3(0.05f, 0.036f, 0.028f));
        builder.Box(new Vector3(0.03f, -0.018f, -0.08f), new Vector3(0.04f, 0.036f, 0.024f));
        return builder.Build("Key");
    }
}
