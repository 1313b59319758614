/*
 * Builds one mesh for a flyer recipe, either a balloon or a flock of birds. The MeshBuilder
 * carries the current place, colour and second texture coordinate, so the methods set these before
 * they add the vertices concerned. The flock's random source has a fixed name, so the same recipe
 * gives the same flock.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Backdrops;

/// <summary>The meshes of things that fly. The second texture channel holds how far a vertex flaps, and the phase of its bird.</summary>
internal static class Flyers
{
    public static Mesh Build(FlyerRecipe recipe)
    {
        var builder = new MeshBuilder();
        if (recipe.Kind == FlyerKinds.Balloon)
            AddBalloon(builder, recipe);
        else
            AddFlock(builder, recipe);
        return builder.Build(recipe.Kind.ToString());
    }

    /// <summary>A loose wedge behind its leader.</summary>
    private static void AddFlock(MeshBuilder builder, FlyerRecipe recipe)
    {
        RandomSource random = NamedRandom.Of("Flock");
        for (int bird = 0; bird < recipe.Flock; bird++)
        {
            // Bird 0 leads in row 0, and the others follow in pairs, odd ones on the positive
            // side. Bird 3 is in row 2, 1.4 to 2 units to that side and 1.4 to 2.2 behind, before
            // scaling.
            int row = (bird + 1) / 2;
            var place = new Vector3(row * (bird % 2 * 2 - 1) * random.Range(0.7f, 1f), random.Range(-0.2f, 0.2f), -row * random.Range(0.7f, 1.1f));
            // Moves first and scales afterwards, so that the gaps grow with the birds.
            builder.Place = Matrix4x4.CreateTranslation(place) * Matrix4x4.CreateScale(recipe.Size);
            AddBird(builder, recipe, phase: random.Unit());
        }
    }

    private static void AddBird(MeshBuilder builder, FlyerRecipe recipe, float phase)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            int beak = Point(0, 0.22f), neck = Point(0.045f, 0.09f), hip = Point(0.035f, -0.07f), back = Point(0, -0.2f), tail = Point(0.06f, -0.24f);
            // The tip flaps most and the middle of the wing about a third as much, while the body
            // has no flap and stays still.
            int wrist = Point(0.24f, 0.15f, flap: 0.09f), elbow = Point(0.22f, -0.01f, flap: 0.08f), tip = Point(0.5f, -0.04f, flap: 0.24f);
            builder.Triangle(beak, neck, back);
            builder.Triangle(neck, hip, back);
            builder.Triangle(hip, tail, back);
            builder.Triangle(neck, wrist, hip);
            builder.Triangle(wrist, elbow, hip);
            builder.Triangle(wrist, tip, elbow);

            int Point(float across, float ahead, float flap = 0)
            {
                // Across exceeds 0.4 at the wing tip alone, so the second colour fades in towards
                // it.
                builder.Color = across > 0.4f ? recipe.SecondColor : recipe.Color;
                // Place doesn't reach this channel, so the flap is scaled by hand to suit the
                // bird's size.
                builder.Uv2 = new Vector2(flap * recipe.Size, phase);
                return builder.Vertex(new Vector3(across * side, flap > 0 ? 0.06f : 0, ahead), Vector3.UnitY);
            }
        }
    }

    private static void AddBalloon(MeshBuilder builder, FlyerRecipe recipe)
    {
        const int Gores = 14;
        // Radius and height from the mouth up to the crown, where radius 0 closes the envelope.
        ReadOnlySpan<Vector2> outline =
            [new(0.09f, -0.66f), new(0.27f, -0.44f), new(0.44f, -0.2f), new(0.5f, 0.02f), new(0.46f, 0.22f), new(0.33f, 0.39f), new(0.17f, 0.47f), new(0, 0.5f)];
        builder.Place = Matrix4x4.CreateScale(recipe.Size);
        // Gores share no vertices, so their colours meet at a sharp edge. The number has to be
        // even, or two neighbours would have the same colour where the circle closes.
        for (int gore = 0; gore < Gores; gore++)
        {
            builder.Color = gore % 2 == 0 ? recipe.Color : recipe.SecondColor;
            int first = builder.VertexCount;
            foreach (Vector2 level in outline)
            {
                for (int edge = 0; edge < 2; edge++)
                {
                    (float sin, float cos) = MathF.SinCos(-MathF.Tau * (gore + edge) / Gores);
                    var point = new Vector3(cos * level.X, level.Y, sin * level.X);
                    // The envelope is roughly a ball around the origin, so the position also
                    // serves as the normal.
                    builder.Vertex(point, point);
                }
            }

            // Joins each pair of vertices to the pair above. The last pair has none, so 8 levels
            // give 7 strips.
            for (int at = first; at < builder.VertexCount - 2; at += 2)
            {
                builder.Triangle(at, at + 1, at + 2);
                builder.Triangle(at + 1, at + 3, at + 2);
            }
        }

        builder.Color = Color.Parse("A8714A");
        builder.Column(new Vector3(0, -1.02f, 0), 0.12f, 0.07f, 0.085f, 6);
        for (int rope = 0; rope < 4; rope++)
            builder.Box(new Vector3(rope % 2 * 0.1f - 0.05f, -0.9f, rope / 2 * 0.1f - 0.05f), new Vector3(0.012f, 0.26f, 0.012f));
    }
}
