/*
 * Splits a ring of six sides into runs of equal covers and makes one piece for each. Side 5
 * borders side 0, so a run may wrap around. CreateElements finds where the runs start, and its
 * local TryAdd turns a run into a bit pattern, asks the generator for a piece and collects it.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Rewards.Matching.Lessons;

/// <summary>Makes the pieces of a tile whose six sides are given.</summary>
public static class TileBuilder
{
    /// <summary>One piece for each run of equal sides. A run without a template is logged and left out.</summary>
    public static List<CoverElement> CreateElements(GeneratorBase generator, BiomeTypes biome, IReadOnlyList<CoverTypes> sides)
    {
        List<CoverElement> pieces = [];
        int[] starts = [.. Enumerable.Range(0, 6).Where(side => sides[side] != sides[(side + 5) % 6])];
        // A ring of one cover has no start. If the solid piece can't be made, a single run from
        // side 0 tries again with another shape.
        if (starts.Length == 0 && !TryAdd(0, 6, CoverShapeTypes.Solid))
            starts = [0];

        foreach ((int index, int start) in starts.Index())
        {
            // Sides A A B B B A start runs at 2 and 5; the last ends at 2 + 6 = 8 and covers 5, 0
            // and 1.
            int end = index + 1 < starts.Length ? starts[index + 1] : starts[0] + 6;
            TryAdd(start, end - start, pieces.Count == 0 ? CoverShapeTypes.TypeB_M : CoverShapeTypes.TypeB_P);
        }

        return pieces;

        bool TryAdd(int start, int size, CoverShapeTypes shape)
        {
            // Bit n stands for side n, so sides 5, 6 and 7 give 32 + 1 + 2 = 35.
            byte pattern = (byte)Enumerable.Range(start, size).Sum(static side => 1 << side % 6);
            if (generator.CreateCoverElement(pattern, biome, CoverRarityTypes.Common, sides[start], 0, 0, shape, isBaseShape: true) is not { } piece)
            {
                Log.Error($"TileBuilder: can't find cover for pattern: {HexExt.PatternToString(pattern)}");
                return false;
            }

            piece.ShapeType = shape;
            pieces.Add(piece);
            return true;
        }
    }
}
