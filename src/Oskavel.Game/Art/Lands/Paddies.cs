/*
 * Lays terraced rice fields into a mesh, one run of the plot's sides after another. AddTo cuts a
 * run into slopes, AddSlope turns each into nested outlines that shrink towards a summit, and
 * AddTerrace builds the dike, floor and plants of one outline. The outlines stay convex and
 * clockwise from step to step, which the point test needs. Tops gains one point per slope during
 * AddTo, so read it afterwards; a second call would append to it.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Lands;

/// <summary>Terraces of rice. The plot is divided into slopes of up to three sides, and each climbs in crescents towards one of its corners.</summary>
internal sealed class Paddies(Plot plot, Palette palette, RandomSource random)
{
    private const float Ground = 0.012f;
    private const float Step = 0.018f;
    private const float Dike = 0.022f;
    private const float BetweenPlants = 0.115f;

    /// <summary>The middle of the highest terrace of each slope.</summary>
    public List<Vector2> Tops { get; } = [];

    public void AddTo(MeshBuilder builder)
    {
        foreach ((int first, int count) in plot.Runs)
        {
            int side = count == 6 ? random.Range(0, 6) : first;
            for (int left = count; left > 0;)
            {
                // Four sides become 2 + 2, since 3 + 1 would leave a narrow remnant. Range
                // excludes its upper bound, so five give 2 + 3 or 3 + 2, and six give 3 + 3 or 2 +
                // 2 + 2.
                int taken = left switch { <= 3 => left, 4 => 2, _ => random.Range(2, 4) };
                AddSlope(builder, side, taken);
                (side, left) = (side + taken, left - taken);
            }
        }
    }

    private static Vector2 MiddleOf(Vector2[] outline) => outline.Aggregate(Vector2.Add) / outline.Length;

    private static Vector3 Up(Vector2 point, float height) => point.ConvertToVector3() + new Vector3(0, height, 0);

    private static Vector2[] Inset(Vector2[] outline, float by)
    {
        Vector2 middle = MiddleOf(outline);
        // Points move towards the mean point, not square to the edges, so an edge draws back by
        // less than this distance.
        return [.. outline.Select(point => point + Vector2.Normalize(middle - point) * by)];
    }

    /// <summary>The outline must be convex and run clockwise.</summary>
    private static bool Contains(Vector2[] outline, Vector2 point) => Enumerable.Range(0, outline.Length).All(i =>
    {
        Vector2 along = outline[(i + 1) % outline.Length] - outline[i], to = point - outline[i];
        // Inside a clockwise outline the cross product is negative for every edge; a point exactly
        // on an edge counts as outside.
        return along.X * to.Y - along.Y * to.X < 0;
    });

    private void AddSlope(MeshBuilder builder, int side, int count)
    {
        // Clockwise. The middle of the tile is a corner unless it lies on the straight side of a half.
        List<Vector2> corners = [.. Enumerable.Range(0, count + 1).Select(i => HexCoord.CornerVector(side + count - 1 - i))];
        if (count < 3)
            corners.Add(Vector2.Zero);
        Vector2[] outline = Inset([.. corners.SelectMany((corner, i) => Rounded(corners[(i + corners.Count - 1) % corners.Count], corner, corners[(i + 1) % corners.Count]))], 0.04f);
        // Lying inside the convex outline, the summit keeps each shrunken terrace within the one
        // below. Being 72% of the way to one outline point, it makes the steps narrow there and
        // wide opposite.
        Vector2 summit = Vector2.Lerp(MiddleOf(outline), outline[random.Range(0, outline.Length)], 0.72f);

        float[] scales = count == 1 ? [1, 0.58f] : [1, 0.7f, 0.4f];
        Vector2[][] terraces = [.. scales.Select(scale => outline.Select(point => Vector2.Lerp(summit, point, scale)).ToArray())];
        int growth = random.Range(0, 3);
        // Three floors lie at 0.03, 0.048 and 0.066, and each dike starts at the floor below it.
        // Past the last terrace ElementAtOrDefault gives null.
        for (int i = 0; i < terraces.Length; i++)
            AddTerrace(builder, terraces[i], terraces.ElementAtOrDefault(i + 1), Ground + (i + 1) * Step, (growth + i) % 3);
        Tops.Add(MiddleOf(terraces[^1]));

        static Vector2[] Rounded(Vector2 before, Vector2 corner, Vector2 after)
        {
            Vector2 from = corner + Vector2.Normalize(before - corner) * 0.3f, to = corner + Vector2.Normalize(after - corner) * 0.3f;
            // Halfway along a quadratic curve from one cut to the other with the corner as its
            // control point, so the outline stays convex.
            return [from, (from + to + 2 * corner) / 4, to];
        }
    }

    /// <param name="above">The outline of the next terrace; null for the highest.</param>
    /// <param name="growth">0 for seedlings in water, 1 for green rice, 2 for ripe rice.</param>
    private void AddTerrace(MeshBuilder builder, Vector2[] outline, Vector2[]? above, float height, int growth)
    {
        Vector2[] floor = Inset(outline, Dike);
        builder.Color = Sculptor.Shade(palette.Crop, -0.3f);
        for (int i = 0; i < outline.Length; i++)
        {
            int next = (i + 1) % outline.Length;
            builder.Face(Up(outline[i], height - Step), Up(outline[next], height - Step), Up(floor[next], height), Up(floor[i], height));
        }

        Color rice = growth == 2 ? palette.RipeCrop : palette.Crop;
        builder.Color = growth == 0 ? Color.Lerp(Color.Lerp(palette.Water, palette.Foam, 0.4f), palette.Crop, 0.15f) : rice;
        builder.Face([.. floor.Select(point => Up(point, height))]);

        Vector2[] planted = Inset(floor, 0.025f);
        var sculptor = new Sculptor(builder, palette, random);
        Color plant = growth == 0 ? palette.Tuft : Sculptor.Shade(rice, -0.1f);
        // The grid starts from fixed tile coordinates, not from the outline, so plants line up
        // across terraces and slopes.
        for (float x = -1; x < 1; x += BetweenPlants)
        {
            for (float y = -1; y < 1; y += BetweenPlants)
            {
                var place = new Vector2(x, y);
                if (Contains(planted, place) && (above == null || !Contains(above, place)))
                    sculptor.Turned(3, [new(0, 0.022f, plant), new(0.04f, 0, Sculptor.Shade(plant, 0.3f))], Up(place, height), sway: 0.2f);
            }
        }
    }
}
