namespace Oskavel.Game.Board.Covers;

/// <summary>
/// Lists the covers that a tile can have. A variant gives the tile as runs of sectors, each of one cover; runs in one group
/// share theirs. A code gives the cover of every sector as its number.
/// </summary>
public static class CoverConverter
{
    /// <summary>
    /// All codes of a variant. Without groups every run may take any cover; with them the first group's cover is its own and
    /// the tile has at most <paramref name="coverMax"/> covers.
    /// </summary>
    public static List<int[]> GenerateSurfaceCodes(
        IReadOnlyList<int> sectors, IReadOnlyList<int>? groups, IReadOnlyList<int> surfaceTypes, int coverMax)
    {
        if (groups is not { Count: > 0 })
            return [.. GetCombinations(surfaceTypes, sectors.Count).Select(covers => Expand(sectors, run => covers[run]))];

        List<int> uniqueGroups = [.. groups.Distinct()];
        int[] groupOfRun = [.. groups.Select(group => uniqueGroups.IndexOf(group))];
        return
        [
            .. GenerateGroupTypeCombinations(uniqueGroups.Count, surfaceTypes, coverMax)
                .Select(covers => Expand(sectors, run => covers[groupOfRun[run]])),
        ];
    }

    private static int[] Expand(IReadOnlyList<int> sectors, Func<int, int> coverOfRun) =>
        [.. sectors.SelectMany((size, run) => Enumerable.Repeat(coverOfRun(run), size))];

    private static IEnumerable<int[]> GenerateGroupTypeCombinations(int groupCount, IReadOnlyList<int> surfaceTypes, int coverMax) =>
        from first in surfaceTypes
        let others = surfaceTypes.Where(type => type != first).Distinct().ToList()
        from rest in GetCombinations(others, groupCount - 1)
        let covers = (int[])[first, .. rest]
        where covers.Distinct().Count() <= coverMax
        select covers;

    /// <summary>All sequences of a length, in the order of the types.</summary>
    private static IEnumerable<int[]> GetCombinations(IReadOnlyList<int> types, int length)
    {
        IEnumerable<int[]> sequences = [[]];
        for (int i = 0; i < length; i++)
            sequences = sequences.SelectMany(sequence => types.Select(type => (int[])[.. sequence, type]));
        return sequences;
    }
}
