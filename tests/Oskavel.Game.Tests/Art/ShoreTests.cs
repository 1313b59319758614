/*
 * Checks the line where water meets land, so that shores of neighbouring tiles join without a gap.
 * WaterlineOf reads the line from the water's mesh, and the tests compare it with the points where
 * it should cross the tile's edge, or with the radius of the piece that fills an intersection.
 * Both use FromCorner, the one distance on which tiles and intersections have to agree.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Tests.Art;

public sealed class ShoreTests : IDisposable
{
    /// <summary>
    /// Sides have length 1, so FromCorner is both a distance and the share of a side at which the
    /// shore meets the edge.
    /// </summary>
    private const float ToSide = 0.8660254f, FromCorner = 0.17f, Tolerance = 0.004f;

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [MemberData(nameof(BiomeArtTests.Biomes), MemberType = typeof(BiomeArtTests))]
    public void Shores_bend_gently_and_reach_the_edge_where_those_of_the_neighbours_do(BiomeTypes biome)
    {
        foreach (ITemplate<Cover> template in BiomeArt.Of(biome)!.Templates.Covers.Where(template => template.Prototype.CoverType == CoverTypes.Water))
        {
            string pattern = template.Prototype.PatternString;
            Vector2[] shore = WaterlineOf(template.Create().Object);
            List<Vector2> ends = [];
            for (int side = 0; side < 6; side++)
            {
                // Sides n and n + 1 share corner n. Where one is water and the other isn't, the
                // shore ends on the water side, a little away from that corner. Pattern 100000
                // gives two ends, both on side 0: one from corner 0 towards corner -1, the other
                // from corner 5 towards corner 6, which is corner 0 again.
                if (pattern[side] != pattern[(side + 1) % 6])
                    ends.Add(Vector2.Lerp(HexCoord.CornerVector(side), HexCoord.CornerVector(pattern[side] == '1' ? side - 1 : side + 1), FromCorner));
            }

            // The count must match as well as the places, so no further point may touch the edge.
            // A tile with water at all six sides expects none.
            shore.Count(IsOnEdge).ShouldBe(ends.Count, template.Name);
            ends.ShouldAllBe(end => shore.Any(point => Vector2.Distance(point, end) < Tolerance), template.Name);
            for (int i = 1; i + 1 < shore.Length; i++)
            {
                // At the edge a stretch of shore ends, and the next point in the list can belong
                // to another stretch, so there is no turn to measure.
                if (IsOnEdge(shore[i]))
                    continue;
                // The cosine of the angle between two steps in a row: 1 is straight on, and 0.5 is
                // a turn of 60 degrees.
                float cosine = Vector2.Dot(Vector2.Normalize(shore[i] - shore[i - 1]), Vector2.Normalize(shore[i + 1] - shore[i]));
                cosine.ShouldBeGreaterThan(0.5f, $"{template.Name} turns by more than 60 degrees at once");
            }
        }
    }

    [Theory]
    [MemberData(nameof(BiomeArtTests.Biomes), MemberType = typeof(BiomeArtTests))]
    public void Land_that_points_into_a_lake_ends_in_a_cape_that_joins_the_shores(BiomeTypes biome)
    {
        const CoverTypes W = CoverTypes.Water;
        CoversManager covers = _game.Runtime.World.Scene.Add("Covers").Add(new CoversManager { ArtOf = BiomeArt.Of });
        // In each ring the land forms a single run amid water: two different covers, two of the
        // same and one alone.
        CoverTypes[][] rings =
        [
            [W, W, CoverTypes.Field, CoverTypes.Forest, W, W],
            [W, W, W, W, CoverTypes.Town, CoverTypes.Town],
            [W, CoverTypes.Sand, W, W, W, W],
        ];

        foreach (CoverTypes[] ring in rings)
        {
            Vector2[] shore = WaterlineOf(covers.GetIntersectionPrefab(biome, isInternal: false, new CoverScheme(ring, []), out _)!.Create().Object);
            shore.ShouldNotBeEmpty();
            // The cape's shore is an arc around the piece's origin with the radius at which the
            // tiles' shores end, so the lines meet.
            shore.ShouldAllBe(point => MathF.Abs(point.Length() - FromCorner) < Tolerance);
        }

        // With water all round there is no land to end, and no piece is made.
        covers.GetIntersectionPrefab(biome, isInternal: false, new CoverScheme([W, W, W, W, W, W], []), out _).ShouldBeNull();
    }

    /// <summary>The water's mesh comes last, and its second texture channel is 1 at the shore.</summary>
    private static Vector2[] WaterlineOf(SceneObject piece)
    {
        Mesh water = piece.GetAllInChildren<MeshRenderer>()[^1].Mesh!;
        // Keeps the order of the vertices, on which the check of turns relies. A mesh without a
        // second channel gives an empty line.
        return [.. water.Positions.Where((_, i) => water.Uv2.Length > 0 && water.Uv2[i].X == 1).Select(point => new Vector2(point.X, point.Z))];
    }

    /// <summary>
    /// The greatest of the six dot products is the distance towards the nearest side, so points
    /// from about 0.862 outwards count as on the edge.
    /// </summary>
    private static bool IsOnEdge(Vector2 point) =>
        Enumerable.Range(0, 6).Max(side => Vector2.Dot(point, HexCoord.GetSectorDirection(side))) > ToSide - Tolerance;
}
