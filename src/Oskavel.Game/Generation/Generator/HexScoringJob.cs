using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Generation.Generator;

/// <summary>Calculates how well possible tiles fit the free slots, on all cores at once.</summary>
public static class HexScoringJob
{
    private const int BatchSize = 64;

    /// <summary>
    /// The variants with their scores, best first; equals stay in their order. Each slot adds the square of the sides that
    /// match when the tile is turned as well as can be.
    /// </summary>
    /// <param name="bounds">The covers that the slots face, 0 for a side without a neighbour.</param>
    public static HexVariantWithScore[] RunScoring(ByteRing[] hexVariants, ByteRing[] bounds)
    {
        var scored = new HexVariantWithScore[hexVariants.Length];
        int batches = (hexVariants.Length + BatchSize - 1) / BatchSize;
        Parallel.For(0, batches, batch =>
        {
            int end = Math.Min(hexVariants.Length, (batch + 1) * BatchSize);
            for (int i = batch * BatchSize; i < end; i++)
                scored[i] = new HexVariantWithScore(hexVariants[i], GetScore(hexVariants[i], bounds));
        });
        return [.. scored.OrderByDescending(variant => variant.Score)];
    }

    private static int GetScore(ByteRing variant, ByteRing[] bounds)
    {
        Span<ByteRing> turned = stackalloc ByteRing[6];
        for (int turn = 0; turn < turned.Length; turn++)
            turned[turn] = variant.Rotate(turn);

        int score = 0;
        foreach (ByteRing bound in bounds)
        {
            int matches = 0;
            foreach (ByteRing candidate in turned)
                matches = Math.Max(matches, candidate.CountEqual(bound));
            score += matches * matches;
        }

        return score;
    }
}
