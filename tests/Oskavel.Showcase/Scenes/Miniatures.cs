/*
 * Builds low-poly models in code and sets them up in a scene with a light, a table and a camera.
 * The meshes and materials are static, so they are made once and shared by all who place them.
 * Each Make method feeds coloured shapes to a MeshBuilder, whose Color and Uv2 hold for whatever
 * is added next, so the order of the lines matters. Add turns a mesh and a material into a scene
 * object, and Scatter calls it for many at random places. Ground, pond and crops carry their
 * height in the mesh, while trees, houses and rocks start near zero and must be placed at the
 * ground's height.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Showcase.Scenes;

/// <summary>Small things to put under the light: ground, trees, houses, rocks, a pond, a field.</summary>
internal static class Miniatures
{
    private const float GroundHeight = 0.12f;
    /// <summary>
    /// Distance from the middle of a tile to its corners, 1 / √3, which makes a hexagon measure 1
    /// from flat side to flat side. Neighbouring tiles therefore lie 1 apart.
    /// </summary>
    private const float Corner = 0.5773f;

    public static readonly Material Solid = new("Solid");
    public static readonly Material Foliage = new("Foliage");
    public static readonly Material Field = new("Field");
    public static readonly Material Water = new("Water");
    public static readonly Material Table = new("Table");

    public static readonly Mesh Grass = MakeGround(Color.Parse("9CBF62"), Color.Parse("9A7050"));
    public static readonly Mesh Earth = MakeGround(Color.Parse("D9BC6A"), Color.Parse("9A7050"));
    public static readonly Mesh Tree = MakeTree(Color.Parse("7FA34A"));
    public static readonly Mesh DarkTree = MakeTree(Color.Parse("5F8F4C"));
    public static readonly Mesh Pine = MakePine(Color.Parse("477A58"));
    public static readonly Mesh House = MakeHouse(Color.Parse("F3E8D6"), Color.Parse("CF6545"));
    public static readonly Mesh BlueHouse = MakeHouse(Color.Parse("F7EFE2"), Color.Parse("6C8FA8"));
    public static readonly Mesh Rock = MakeRock();
    public static readonly Mesh Pond = MakePond();
    public static readonly Mesh Crops = MakeCrops();

    /// <summary>A low sun from the upper left, and a camera that looks down on the middle, from farther away on an upright screen.</summary>
    public static Camera AddSunAndCamera(Scene scene, float distance, Color background)
    {
        SceneObject sun = scene.Add("Sun");
        sun.LocalEuler = new Vector3(40, 130, 0);
        sun.Add<Light>();

        var table = new MeshBuilder();
        // The table lies at -0.14, the height where the foot of a ground tile ends, so tiles stand
        // on it. The corners run in the same turning direction as the other faces that look up.
        table.Face(new Vector3(-20, -0.14f, -20), new Vector3(-20, -0.14f, 20), new Vector3(20, -0.14f, 20), new Vector3(20, -0.14f, -20));
        Add(scene.Add("Table"), table.Build("Table"), Table).Get<MeshRenderer>()!.CastsShadow = false;

        SceneObject eye = scene.Add("Camera");
        eye.LocalEuler = new Vector3(48, 0, 0);
        // Stepping back along its own view keeps the middle in the centre of the picture, so the
        // angle must be set first. A screen of 1080 by 1920 gives 1.15 * 1920 / 1080 = 2.04 times
        // the distance; a wide one of 1920 by 1080 gives 0.65, which Max lifts to 1.
        eye.Position = -eye.Forward * distance * Math.Max(1, 1.15f * Runtime.Current.Screen.Height / Runtime.Current.Screen.Width);
        return eye.Add<Camera>(camera =>
        {
            camera.Background = background;
            camera.FieldOfView = 30;
            camera.Haze = 0.45f;
        });
    }

    /// <summary>
    /// Hangs a new object, named after the mesh, under the parent. Position, yaw in degrees and the
    /// even scale are all relative to that parent.
    /// </summary>
    public static SceneObject Add(SceneObject parent, Mesh mesh, Material material, Vector3 position = default, float yaw = 0, float scale = 1)
    {
        SceneObject thing = parent.AddChild(mesh.Name);
        thing.LocalPosition = position;
        thing.LocalEuler = new Vector3(0, yaw, 0);
        thing.LocalScale = new Vector3(scale);
        thing.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Material = material;
        });
        return thing;
    }

    /// <summary>Spreads things evenly, but not in rows, over a tile.</summary>
    public static void Scatter(SceneObject tile, RandomSource random, float apart, params ReadOnlySpan<(Mesh Mesh, Material Material, int Count)> kinds)
    {
        // Shared by all kinds, so a later kind also keeps clear of the earlier ones and has to
        // make do with the room they leave.
        List<Vector2> taken = [];
        foreach ((Mesh mesh, Material material, int count) in kinds)
        {
            // Each kind gets 60 tries, and a successful one counts too. On a crowded tile fewer
            // than count are placed, without any error, and the loop still ends.
            for (int i = 0, tries = 0; i < count && tries < 60; tries++)
            {
                // A radius of 0.4 stays inside the 0.5 from the middle to a flat side. Only
                // middles are kept apart, so wide things need a larger distance.
                Vector2 place = random.InsideUnitDisc() * 0.4f;
                if (taken.Exists(other => Vector2.Distance(other, place) < apart))
                    continue;
                taken.Add(place);
                i++;
                Add(tile, mesh, material, new Vector3(place.X, GroundHeight, place.Y), random.Range(0f, 360f), random.Range(0.8f, 1.2f));
            }
        }
    }

    /// <summary>
    /// Corner 0 lies at 30 degrees and each next one 60 degrees less, an order that makes the top
    /// face look up. Index 6 comes out at -330 degrees, the same corner as 0, so callers may count
    /// past 5 without wrapping.
    /// </summary>
    private static Vector3 HexCorner(int index, float radius, float height)
    {
        (float sin, float cos) = MathF.SinCos((30 - 60 * index) * Rotations.DegreesToRadians);
        return new Vector3(cos * radius, height, sin * radius);
    }

    private static Mesh MakeGround(Color top, Color side)
    {
        // One percent smaller than the full tile, which leaves a seam of about 0.01 between
        // neighbours.
        const float Rim = Corner * 0.99f;
        var builder = new MeshBuilder { Color = top };
        var corners = new Vector3[6];
        for (int i = 0; i < 6; i++)
            corners[i] = HexCorner(i, Rim - 0.022f, GroundHeight);
        builder.Face(corners);

        // Four bands go down from the top, each beginning at the height where the one before
        // ended: a lighter bevel, a lip in a mixed colour, the side, and a darker foot that
        // narrows towards the table. The side is set back by 0.012, so the lip juts out over it.
        Ring(Color.Lerp(top, Color.White, 0.12f), Rim, GroundHeight - 0.018f, Rim - 0.022f, GroundHeight);
        Ring(Color.Lerp(top, side, 0.45f), Rim, GroundHeight - 0.05f, Rim, GroundHeight - 0.018f);
        Ring(side, Rim - 0.012f, -0.06f, Rim - 0.012f, GroundHeight - 0.05f);
        Ring(Color.Lerp(side, Color.Black, 0.2f), Rim - 0.05f, -0.14f, Rim - 0.012f, -0.06f);
        return builder.Build("Ground");

        // Adds a band of six four-cornered faces between two hexagons. Different radii make it
        // slope, equal ones make it upright.
        void Ring(Color color, float lowerRadius, float lower, float upperRadius, float upper)
        {
            builder.Color = color;
            for (int i = 0; i < 6; i++)
            {
                int next = i + 1;
                builder.Face(
                    HexCorner(i, lowerRadius, lower), HexCorner(next, lowerRadius, lower),
                    HexCorner(next, upperRadius, upper), HexCorner(i, upperRadius, upper));
            }
        }
    }

    private static Mesh MakeTree(Color leaves)
    {
        var builder = new MeshBuilder { Color = Color.Parse("86614A") };
        builder.Column(default, 0.1f, 0.016f, 0.012f, 5);
        // Set after the trunk, so only the two balls of leaves carry this value.
        builder.Uv2 = new Vector2(0.02f, 0);
        builder.Color = leaves;
        builder.Ball(new Vector3(0, 0.155f, 0), new Vector3(0.078f, 0.085f, 0.078f));
        builder.Color = Color.Lerp(leaves, Color.Parse("E8D98A"), 0.2f);
        builder.Ball(new Vector3(-0.02f, 0.215f, 0.012f), new Vector3(0.05f, 0.045f, 0.05f));
        return builder.Build("Tree");
    }

    private static Mesh MakePine(Color needles)
    {
        var builder = new MeshBuilder { Color = Color.Parse("7A553C") };
        builder.Column(default, 0.05f, 0.015f, 0.013f, 5);
        // Three tiers start at heights 0.04, 0.105 and 0.17, and their base radius shrinks from
        // 0.078 to 0.044. Uv2 grows with each tier, from 0.006 to 0.018.
        for (int i = 0; i < 3; i++)
        {
            builder.Uv2 = new Vector2(0.006f + i * 0.006f, 0);
            builder.Color = Color.Lerp(needles, Color.Parse("BFD08A"), i * 0.1f);
            builder.Column(new Vector3(0, 0.04f + i * 0.065f, 0), 0.12f, 0.078f - i * 0.017f, 0, 8);
        }

        return builder.Build("Pine");
    }

    private static Mesh MakeHouse(Color wall, Color roof)
    {
        const float Eaves = 0.088f, Ridge = 0.155f, HalfLength = 0.092f, HalfWidth = 0.072f;
        var builder = new MeshBuilder { Color = wall };
        builder.Box(default, new Vector3(0.16f, 0.095f, 0.112f));
        // Both x and z are multiplied by side, which turns the half house by 180 degrees instead
        // of mirroring it. The corners thus keep their turning direction, and one set of faces
        // serves both halves.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = 0.08f * side;
            builder.Color = wall;
            // The gable is added in both turning directions, so it shows from either side. Its tip
            // stays 0.008 below the ridge, hidden under the roof.
            builder.Face(new Vector3(x, 0.095f, 0.056f * side), new Vector3(x, Ridge - 0.008f, 0), new Vector3(x, 0.095f, -0.056f * side));
            builder.Face(new Vector3(x, 0.095f, -0.056f * side), new Vector3(x, Ridge - 0.008f, 0), new Vector3(x, 0.095f, 0.056f * side));
            builder.Color = roof;
            // The roof reaches past the walls: 0.092 against 0.08 along the ridge, and 0.072
            // against 0.056 across it.
            Vector3 outer = new(HalfLength * side, Eaves, HalfWidth * side), inner = new(-HalfLength * side, Eaves, HalfWidth * side);
            Vector3 up = new(0, 0.014f, 0), end = new(HalfLength * side, Ridge, 0), start = new(-HalfLength * side, Ridge, 0);
            builder.Face(outer + up, end + up, start + up, inner + up);
            builder.Face(inner, outer, outer + up, inner + up);
            builder.Face(inner, start, end, outer);
            builder.Color = Color.Lerp(roof, Color.White, 0.25f);
            builder.Face(outer, end, end + up, outer + up);
            builder.Face(start, inner, inner + up, start + up);
        }

        builder.Color = Color.Parse("6B4A3A");
        builder.Box(new Vector3(0.02f, 0, -0.056f), new Vector3(0.028f, 0.052f, 0.006f));
        builder.Color = Color.Parse("8FB4C4");
        builder.Box(new Vector3(-0.035f, 0.035f, -0.056f), new Vector3(0.026f, 0.028f, 0.005f));
        builder.Color = Color.Parse("BFAE98");
        // The chimney ends at 0.11 + 0.07 = 0.18, above the ridge. Smoke placed over this house
        // depends on these numbers.
        builder.Box(new Vector3(0.045f, 0.11f, 0.025f), new Vector3(0.022f, 0.07f, 0.022f));
        return builder.Build("House");
    }

    private static Mesh MakeRock()
    {
        var builder = new MeshBuilder { Color = Color.Parse("BDB3A4") };
        // Both balls have their middle just above zero, so their undersides sink into the ground
        // and the rock doesn't seem to float.
        builder.Ball(new Vector3(0, 0.02f, 0), new Vector3(0.095f, 0.085f, 0.075f), 0);
        builder.Color = Color.Parse("A89E92");
        builder.Ball(new Vector3(0.075f, 0.01f, 0.045f), new Vector3(0.05f, 0.045f, 0.055f), 0);
        return builder.Build("Rock");
    }

    private static Mesh MakePond()
    {
        const int Points = 30;
        var builder = new MeshBuilder { Color = Color.Parse("7CC3CF") };
        // The order of the three rims matters, as the triangles below find their points by number:
        // 0 to 29 in the middle, 30 to 59 at 0.62 of the radius, and 60 to 89 at the shore. The
        // middle rim is thirty points in one spot.
        Rim(0.0f, 0);
        Rim(0.62f, 0);
        Rim(1f, 1);
        for (int ring = 0; ring < 2; ring++)
        {
            for (int i = 0; i < Points; i++)
            {
                // The remainder joins the last point to the first. For ring 0 and i = 29, a is 29
                // and b is 0, which gives the triangles 29, 59, 30 and 29, 30, 0.
                int a = ring * Points + i, b = ring * Points + (i + 1) % Points;
                builder.Triangle(a, a + Points, b + Points);
                builder.Triangle(a, b + Points, b);
            }
        }

        return builder.Build("Pond");

        void Rim(float share, float edge)
        {
            // Uv2 is 0 on the two inner rims and 1 on the shore, so it rises only across the outer
            // ring.
            builder.Uv2 = new Vector2(edge, 0);
            for (int i = 0; i < Points; i++)
            {
                float angle = -MathF.Tau * i / Points;
                // Two waves make the shore uneven. Whole multiples of the angle let it close
                // without a jump, and the radius cannot pass 0.37 + 0.035 + 0.02 = 0.425, inside
                // the tile.
                float radius = share * (0.37f + 0.035f * MathF.Sin(angle * 3) + 0.02f * MathF.Cos(angle * 5));
                // Raised by 0.002 so that the water doesn't flicker against the ground in the same
                // plane.
                builder.Vertex(new Vector3(MathF.Cos(angle) * radius, GroundHeight + 0.002f, MathF.Sin(angle) * radius), Vector3.UnitY);
            }
        }
    }

    private static Mesh MakeCrops()
    {
        const int Pieces = 7;
        var builder = new MeshBuilder();
        for (int row = -5; row <= 5; row++)
        {
            // Rows get shorter away from the middle to follow the hexagon: half is 0.44 for row 0
            // and 0.31 for rows -5 and 5.
            float x = row * 0.074f, half = 0.44f - MathF.Abs(row) * 0.026f;
            // The lowest bit is 1 for negative odd rows as well, so the two colours alternate
            // across the whole field.
            builder.Color = Color.Lerp(Color.Parse("EBCB70"), Color.Parse("DDB355"), (row & 1) * 0.8f);
            for (int i = 0; i < Pieces; i++)
            {
                float length = 2 * half / Pieces;
                builder.Uv2 = new Vector2(0.012f, 0);
                // A box is placed by the middle of its base, hence the half step. In the middle
                // row a piece is 0.88 / 7 = 0.126 long, and the first one lies at z = -0.377.
                builder.Box(new Vector3(x, GroundHeight, -half + length * (i + 0.5f)), new Vector3(0.044f, 0.042f, length));
            }
        }

        return builder.Build("Crops");
    }
}
