/*
 * Models the board effects in code, mostly once, when the static fields are initialised. Make
 * hands a new MeshBuilder to a recipe, which sets Color and Place and then adds columns, boxes,
 * balls and faces; both settings hold for the shapes added after them, so their order matters.
 * Flat symbols go through AddToken, often with an outline from Spiked. No field reads another mesh
 * field, only methods and constants, so the fields can be reordered. MakeKey and MakeTile build a
 * new mesh on each call.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Features.BoardEffects.Looks;

/// <summary>The models of board effects. All are opaque and painted in their vertices, so that resting ones are drawn together.</summary>
public static class EffectMeshes
{
    /// <summary>The level of the ground that effects lie on, below the land of the tiles.</summary>
    public const float Ground = -0.2f;

    public static readonly Mesh Outline = Make("Dashes", static builder => AddDashes(builder, "FFE9A8"));
    public static readonly Mesh LockedOutline = Make("Pale dashes", static builder => AddDashes(builder, "E9EEF2"));
    public static readonly Mesh Mound = Make("Mound", AddMound);
    public static readonly Mesh Slab = Make("Slab", AddSlab);
    public static readonly Mesh Brambles = Make("Brambles", AddBrambles);
    public static readonly Mesh Pole = Make("Pole", AddPole);
    public static readonly Mesh Tile = MakeTile(Color.Parse("9CCB5C"));

    public static readonly Mesh Spark = Make("Spark", static builder =>
    {
        builder.Color = Color.Parse("FFE27A");
        builder.Ball(Vector3.Zero, new Vector3(0.17f));
    });

    public static readonly Mesh TwoTiles = Make("Two tiles", static builder =>
    {
        // Scaling comes first in the product, so the offset is not scaled. A tile is 0.15 high,
        // 0.12 after scaling, which leaves the second one, raised by 0.2, hovering 0.08 above the
        // first.
        builder.Place = Matrix4x4.CreateScale(0.8f) * Matrix4x4.CreateTranslation(-0.1f, 0, -0.06f);
        builder.Add(MakeTile(Color.Parse("9CCB5C")));
        builder.Place = Matrix4x4.CreateScale(0.8f) * Matrix4x4.CreateTranslation(0.14f, 0.2f, 0.1f);
        builder.Add(MakeTile(Color.Parse("A9DDF7")));
    });

    public static readonly Mesh Coins = Make("Coins", static builder =>
    {
        foreach ((float x, float z, int count) in ((float, float, int)[])[(-0.12f, 0.06f, 6), (0.15f, 0.03f, 4), (0, -0.15f, 2)])
        {
            for (int i = 0; i < count; i++)
            {
                builder.Color = Color.Parse(i % 2 == 0 ? "EE9F1E" : "FFD24D");
                // Coins are 0.05 thick but 0.055 apart, so each edge stays visible. The shift of
                // 0, 0.012 or 0.024 makes the stack uneven; six coins reach 0.325.
                builder.Column(new Vector3(x + 0.012f * (i % 3), 0.055f * i, z), 0.05f, 0.14f, 0.14f, 10);
            }
        }
    });

    public static readonly Mesh Gem = Make("Gem", static builder =>
    {
        builder.Color = Color.Parse("2FB5AC");
        builder.Column(Vector3.Zero, 0.3f, 0.01f, 0.28f, 6);
        builder.Color = Color.Parse("7DEBDB");
        // Starts at the height and radius where the lower part ends, 0.3 and 0.28, so that the two
        // join without a step.
        builder.Column(new Vector3(0, 0.3f, 0), 0.12f, 0.28f, 0.16f, 6);
    });

    public static readonly Mesh Star = Make("Star", static builder => AddToken(builder, Spiked(5, 0.32f, 0.16f), Color.Parse("FFD23F")));

    public static readonly Mesh Rosette = Make("Rosette", static builder =>
    {
        AddToken(builder, Spiked(10, 0.31f, 0.25f), Color.Parse("F05CAE"));
        // Set only after the token is added, or it would shrink that too. The sign moves to the
        // token's middle height and 0.1 forward, beyond the bulge of 0.08 that would otherwise
        // hide it.
        builder.Place = Matrix4x4.CreateScale(0.42f) * Matrix4x4.CreateTranslation(0, 0.3f, -0.1f);
        builder.Color = Color.White;
        builder.Add(NumberMeshes.Make("x"));
    });

    public static readonly Mesh Padlock = Make("Padlock", static builder =>
    {
        builder.Box(Vector3.Zero, new Vector3(0.42f, 0.32f, 0.14f));
        // The shanks stand on the body's top at 0.32 and are 0.16 high, so the crossbar lies at
        // 0.48.
        builder.Box(new Vector3(-0.12f, 0.32f, 0), new Vector3(0.06f, 0.16f, 0.06f));
        builder.Box(new Vector3(0.12f, 0.32f, 0), new Vector3(0.06f, 0.16f, 0.06f));
        builder.Box(new Vector3(0, 0.48f, 0), new Vector3(0.26f, 0.06f, 0.06f));
    });

    public static readonly Mesh Hourglass = Make("Hourglass", static builder =>
    {
        builder.Column(Vector3.Zero, 0.05f, 0.2f, 0.2f, 8);
        // The two cones meet at a height of 0.25 with the same radius of 0.02, which forms the
        // neck.
        builder.Column(new Vector3(0, 0.05f, 0), 0.2f, 0.16f, 0.02f, 8);
        builder.Column(new Vector3(0, 0.25f, 0), 0.2f, 0.02f, 0.16f, 8);
        builder.Column(new Vector3(0, 0.45f, 0), 0.05f, 0.2f, 0.2f, 8);
    });

    /// <summary>A white swallow-tailed cloth to the right of its origin.</summary>
    public static readonly Mesh Banner = Make("Banner", static builder =>
    {
        foreach (float side in (float[])[1, -1])
        {
            Vector3[] half = [new(0, 0, 0), new(0, 0.27f * side, 0), new(0.9f, 0.27f * side, 0), new(0.72f, 0, 0)];
            builder.Face(half);
            // The same corners in reverse order face the other way, so the cloth is visible from
            // both sides.
            Array.Reverse(half);
            builder.Face(half);
        }
    });

    /// <summary>The bows of the keys, clockwise, in the order of the groups: heart, diamond, triangle, ring.</summary>
    public static readonly IReadOnlyList<Vector2[]> KeyBows =
    [
        [new(0, 0.09f), new(0.08f, 0.17f), new(0.17f, 0.14f), new(0.2f, 0.03f), new(0, -0.19f), new(-0.2f, 0.03f), new(-0.17f, 0.14f), new(-0.08f, 0.17f)],
        Spiked(2, 0.22f, 0.18f),
        [new(0.21f, 0.15f), new(0, -0.2f), new(-0.21f, 0.15f)],
        Spiked(6, 0.18f, 0.18f),
    ];

    public static Mesh MakeKey(Vector2[] bow, Color color) => Make("Key", builder =>
    {
        builder.Color = color;
        builder.Box(Vector3.Zero, new Vector3(0.07f, 0.42f, 0.05f));
        builder.Box(new Vector3(0.08f, 0, 0), new Vector3(0.12f, 0.06f, 0.05f));
        builder.Box(new Vector3(0.08f, 0.12f, 0), new Vector3(0.14f, 0.06f, 0.05f));
        // Lifts the bow's middle from 0.3 to 0.5. The lowest point of each bow in KeyBows then
        // lies below the shaft's top at 0.42, so the parts overlap.
        builder.Place = Matrix4x4.CreateTranslation(0, 0.2f, 0);
        AddToken(builder, bow, color);
    });

    public static Mesh MakeTile(Color land) => Make("Little tile", builder =>
    {
        builder.Color = Color.Parse("B98B62");
        builder.Column(Vector3.Zero, 0.1f, 0.26f, 0.28f, 6);
        builder.Color = land;
        builder.Column(new Vector3(0, 0.1f, 0), 0.05f, 0.29f, 0.27f, 6);
    });

    /// <summary>
    /// Each mesh gets its own builder, so no Color or Place carries over from the one before.
    /// </summary>
    private static Mesh Make(string name, Action<MeshBuilder> add)
    {
        var builder = new MeshBuilder();
        add(builder);
        return builder.Build(name);
    }

    /// <summary>
    /// Gives two points per spike, alternating outer and inner, from the top clockwise. Spiked(2,
    /// 0.22f, 0.18f) yields (0, 0.22), (0.18, 0), (0, -0.22) and (-0.18, 0), a diamond; equal radii
    /// give a regular polygon, twelve-sided for six spikes.
    /// </summary>
    private static Vector2[] Spiked(int spikes, float outer, float inner) => [.. Enumerable.Range(0, 2 * spikes).Select(index =>
    {
        (float sin, float cos) = MathF.SinCos(MathF.PI * index / spikes);
        return new Vector2(sin, cos) * (index % 2 == 0 ? outer : inner);
    })];

    /// <summary>An upright, faceted shape around a point above the origin.</summary>
    private static void AddToken(MeshBuilder builder, Vector2[] outline, Color color)
    {
        Vector3 middle = new(0, 0.3f, 0), bulge = new(0, 0, 0.08f);
        builder.Color = color;
        for (int i = 0; i < outline.Length; i++)
        {
            // The remainder joins the last point to the first. The outline must run clockwise, as
            // a reversed one would turn both triangles inward.
            Vector3 here = middle + new Vector3(outline[i], 0), next = middle + new Vector3(outline[(i + 1) % outline.Length], 0);
            builder.Face(middle - bulge, here, next);
            builder.Face(middle + bulge, next, here);
        }
    }

    private static void AddDashes(MeshBuilder builder, string color)
    {
        builder.Color = Color.Parse(color);
        for (int side = 0; side < 6; side++)
        {
            // Dashes cover 0.08 to 0.42 and 0.58 to 0.92 of a side. The gap between them is 0.16,
            // and so are the two 0.08 ends that meet at a corner. The last side asks for corner 6,
            // which has to equal corner 0.
            foreach (float from in (float[])[0.08f, 0.58f])
                builder.Face(On(0.9f, from + 0.34f), On(0.9f, from), On(0.84f, from), On(0.84f, from + 0.34f));

            Vector3 On(float radius, float along) =>
                Vector3.Lerp(TileShape.Corner(side, radius, Ground), TileShape.Corner(side + 1, radius, Ground), along);
        }
    }

    /// <summary>A sandbank with half-buried gold, low enough for a pending tile to cover it.</summary>
    private static void AddMound(MeshBuilder builder)
    {
        builder.Color = Color.Parse("D9B97E");
        builder.Column(new Vector3(0, Ground - 0.06f, 0), 0.09f, 0.66f, 0.58f, 11);
        builder.Color = Color.Parse("F6E2AE");
        builder.Column(new Vector3(0, Ground + 0.03f, 0), 0.06f, 0.58f, 0.42f, 11);
        // Steps of 2.4 radians, about 137.5 degrees, keep the coins from lining up while the
        // distance grows from 0.2 to 0.44. They span 0.06 to 0.12 above Ground and the sand ends
        // at 0.09, so half of each shows.
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(2.4f * i);
            builder.Color = Color.Parse(i % 3 == 0 ? "FFF1A8" : "FFB81F");
            builder.Column(new Vector3(sin, 0, cos) * (0.2f + 0.04f * i) + new Vector3(0, Ground + 0.06f, 0), 0.06f, 0.07f, 0.06f, 7);
        }
    }

    /// <summary>A paving stone with a keyhole.</summary>
    private static void AddSlab(MeshBuilder builder)
    {
        builder.Place = Matrix4x4.CreateRotationY(MathF.PI / 6);
        builder.Color = Color.Parse("8D98A3");
        builder.Column(new Vector3(0, Ground - 0.02f, 0), 0.1f, 0.68f, 0.66f, 6);
        builder.Color = Color.Parse("C5CDD3");
        builder.Column(new Vector3(0, Ground + 0.08f, 0), 0.04f, 0.66f, 0.58f, 6);
        // Ends the turn of 30 degrees, which is meant for the six-sided stone and not for the
        // keyhole.
        builder.Place = Matrix4x4.Identity;
        builder.Color = Color.Parse("7C8794");
        // The stone's top is at Ground + 0.12; the extra 0.005 keeps the keyhole from coinciding
        // with it.
        float top = Ground + 0.125f;
        builder.Column(new Vector3(0, top - 0.01f, 0.1f), 0.012f, 0.14f, 0.14f, 10);
        builder.Face(new Vector3(-0.04f, top, 0.05f), new Vector3(0.04f, top, 0.05f), new Vector3(0.12f, top, -0.27f), new Vector3(-0.12f, top, -0.27f));
    }

    private static void AddBrambles(MeshBuilder builder)
    {
        builder.Color = Color.Parse("5B4A55");
        builder.Column(new Vector3(0, Ground - 0.06f, 0), 0.14f, 0.84f, 0.72f, 9);
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(2.4f * i);
            // The square root spreads the bushes evenly over the disc: the first is in the middle,
            // the eighth about 0.53 out, within the base's upper radius of 0.72.
            Vector3 bush = new Vector3(sin, 0, cos) * 0.2f * MathF.Sqrt(i) + new Vector3(0, Ground + 0.2f, 0);
            builder.Place = Matrix4x4.CreateTranslation(bush);
            builder.Color = Color.Parse(i % 2 == 0 ? "65487F" : "7F5C9C");
            builder.Ball(Vector3.Zero, new Vector3(0.27f, 0.24f, 0.27f), detail: 0);
            builder.Color = Color.Parse("E8504F");
            builder.Ball(new Vector3(0.12f * cos, 0.19f, 0.12f * sin), new Vector3(0.05f), detail: 0);
            builder.Color = Color.Parse("3A2A4C");
            for (int thorn = 0; thorn < 3; thorn++)
            {
                // Tilts the thorn, turns it around the bush and only then moves it there; another
                // order would swing it around the cell's middle. Turns of 2.1 radians space the
                // three by about 120 degrees, and adding i varies them between bushes.
                builder.Place = Matrix4x4.CreateRotationZ(0.5f + 0.25f * thorn) * Matrix4x4.CreateRotationY(2.1f * thorn + i) * Matrix4x4.CreateTranslation(bush);
                builder.Column(new Vector3(0, 0.15f, 0), 0.3f, 0.055f, 0, 3);
            }
        }
    }

    private static void AddPole(MeshBuilder builder)
    {
        builder.Color = Color.Parse("8F6748");
        builder.Column(new Vector3(0, Ground, 0), 2.1f, 0.05f, 0.035f, 7);
        builder.Color = Color.Parse("FFC83D");
        // The knob's centre is 0.05 above the pole's end at 2.1, so the ball encloses the tip.
        builder.Ball(new Vector3(0, Ground + 2.15f, 0), new Vector3(0.09f));
    }
}
