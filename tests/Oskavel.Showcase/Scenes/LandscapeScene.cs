/*
 * Grows a landscape of sixty tiles and shows it from afar or from near. For each tile the base
 * class picks a free place, draws a hand of random tiles and lays the one that matches its
 * neighbours best in its best turn. Borders and corners come in a second pass, when all neighbours
 * are known. A tile is an array of six covers, indexed by side, and side s of a tile touches side
 * (s + 3) % 6 of its neighbour. The classes at the end only choose covers, biome and view.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Showcase.Scenes;

/// <summary>Sixty tiles, each laid where and how it matches best, as a player would.</summary>
public abstract class LandscapeScene(string kind, BiomeTypes biome, bool isNear, params CoverTypes[] covers) : IShowcaseScene
{
    private const int Tiles = 60;
    private const int Hand = 4;

    // The sides that go to each cover of a tile, one after the other.
    private static readonly int[][] Splits = [[6], [6], [3, 3], [4, 2], [4, 2], [5, 1], [2, 2, 2]];

    public string Name => $"{kind} of {biome}";

    public void Build(Runtime runtime)
    {
        var table = new LandscapeTable(runtime, biome);
        // The fixed seed gives the same landscape in each run, so that pictures of it can be
        // compared.
        var random = new RandomSource(11);
        Dictionary<HexCoord, CoverTypes[]> board = [];
        while (board.Count < Tiles)
        {
            HexCoord place = NextPlace(board);
            // Four tiles in six turns make 24 candidates. Of equal ones MaxBy keeps the first, so
            // an unturned tile wins over its turned copies.
            CoverTypes[] best = Enumerable.Range(0, Hand)
                .Select(_ => NextTile(random))
                .SelectMany(tile => Enumerable.Range(0, 6).Select(turn => Turn(tile, turn)))
                .MaxBy(tile => Matches(board, place, tile))!;
            board.Add(place, best);
            table.Lay(place.WorldPosition(), [.. Pieces(best)]);
        }

        foreach (HexCoord hex in board.Keys)
            AddBorders(table, board, hex);

        if (isNear)
            table.Look(9, 38, new Vector3(1.5f, 0, -2.5f), yaw: -12);
        else
            table.Look(24, 48, new Vector3(0, 0, -0.6f));
    }

    /// <summary>What stands between unlike covers at the sides of a tile, and on its top and bottom corner.</summary>
    private static void AddBorders(LandscapeTable table, Dictionary<HexCoord, CoverTypes[]> board, HexCoord hex)
    {
        for (int side = 0; side < 6; side++)
        {
            // A side between two tiles is met twice, once from each tile with the covers swapped,
            // so both may put up a border. Sides at the edge of the landscape get none.
            if (board.TryGetValue(hex.Neighbors()[side], out CoverTypes[]? other))
                table.AddBorder(hex, side, board[hex][side], other[(side + 3) % 6]);
        }

        // A corner belongs to three tiles, and a tile has six, so two for each tile cover them
        // all. Corner 1 of a tile is corner 3 or 5 of its neighbours, and corner 4 is their 0 or
        // 2, so no corner is done twice.
        foreach (int corner in (int[])[1, 4])
        {
            // Each of the three tiles around a corner shows it two sides.
            HexCoord[] around = [hex, hex.Neighbors()[corner], hex.Neighbors()[(corner + 1) % 6]];
            // The second side of each tile is the one before, as + 5 means - 1 in a circle of six.
            // For corner 1 the tile itself shows sides 2 and 1, the first neighbour 4 and 3, and
            // the second 0 and 5. A corner with a tile missing is left out.
            int[] sides = [corner + 1, corner + 3, corner + 5];
            if (around.All(board.ContainsKey))
                table.AddCorner(hex, corner, [.. around.SelectMany((tile, i) => (CoverTypes[])[board[tile][sides[i] % 6], board[tile][(sides[i] + 5) % 6]])]);
        }
    }

    /// <summary>The free place with the most neighbours, near the middle.</summary>
    private static HexCoord NextPlace(Dictionary<HexCoord, CoverTypes[]> board) => board.Count == 0
        ? HexCoord.Zero
        : board.Keys.SelectMany(Around).Distinct().Where(hex => !board.ContainsKey(hex))
            .MaxBy(hex => Around(hex).Count(board.ContainsKey) * 0.6f - hex.Position().Length() - 0.03f * hex.Q);

    /// <summary>
    /// The order is that of the sides, and Matches relies on it when it takes the index for the
    /// side.
    /// </summary>
    private static IEnumerable<HexCoord> Around(HexCoord hex) => Enumerable.Range(0, 6).Select(side => hex.Neighbors()[side]);

    /// <summary>
    /// Draws a split and gives each part a cover that is not yet on the tile. The list is a copy,
    /// so removing from it leaves the covers of the scene whole. A split of 4 and 2 with Field and
    /// Town gives four sides of Field, then two of Town.
    /// </summary>
    private CoverTypes[] NextTile(RandomSource random)
    {
        int[] split = Splits[random.Range(0, Splits.Length)];
        List<CoverTypes> left = [.. covers];
        List<CoverTypes> sides = [];
        foreach (int count in split)
        {
            CoverTypes cover = left[random.Range(0, left.Count)];
            left.Remove(cover);
            sides.AddRange(Enumerable.Repeat(cover, count));
        }

        return [.. sides];
    }

    /// <summary>
    /// Side s gets what was on side s + turn, counted in a circle. With turn 2, AAAABB becomes
    /// AABBAA.
    /// </summary>
    private static CoverTypes[] Turn(CoverTypes[] tile, int turn) => [.. tile[turn..], .. tile[..turn]];

    /// <summary>
    /// Counts 2 for a side like its neighbour, -1 for an unlike one and 0 for a free one. Two like
    /// sides and one unlike make 3.
    /// </summary>
    private static int Matches(Dictionary<HexCoord, CoverTypes[]> board, HexCoord place, CoverTypes[] tile) =>
        Around(place).Select((neighbour, side) => board.TryGetValue(neighbour, out CoverTypes[]? other)
            ? other[(side + 3) % 6] == tile[side] ? 2 : -1
            : 0).Sum();

    /// <summary>
    /// Makes one piece for each cover, with bit s set for each side s it lies on. AAAABB gives A
    /// the pattern 1 + 2 + 4 + 8 = 15 and B 16 + 32 = 48. No side is in two patterns.
    /// </summary>
    private static IEnumerable<(CoverTypes Cover, byte Pattern, int Level)> Pieces(CoverTypes[] tile) => tile.Distinct()
        .Select(cover => (cover, (byte)Enumerable.Range(0, 6).Where(side => tile[side] == cover).Sum(side => 1 << side), 0));
}

public abstract class CountryScene(BiomeTypes biome) : LandscapeScene(
    "Landscape", biome, isNear: false, CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town, CoverTypes.Water, CoverTypes.Plain);

public abstract class CloseUpScene(BiomeTypes biome) : LandscapeScene(
    "Close-up", biome, isNear: true, CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town, CoverTypes.Water, CoverTypes.Plain);

public abstract class WildernessScene(BiomeTypes biome) : LandscapeScene(
    "Wilderness", biome, isNear: false, CoverTypes.Mountain, CoverTypes.Plantation, CoverTypes.Sand, CoverTypes.Swamp, CoverTypes.Crystal);

public sealed class StandardCountryScene() : CountryScene(BiomeTypes.Standard);

public sealed class StandardCloseUpScene() : CloseUpScene(BiomeTypes.Standard);

public sealed class StandardWildernessScene() : WildernessScene(BiomeTypes.Standard);

public sealed class ModernCasualCountryScene() : CountryScene(BiomeTypes.ModernCasual);

public sealed class ModernCasualCloseUpScene() : CloseUpScene(BiomeTypes.ModernCasual);

public sealed class ModernCasualWildernessScene() : WildernessScene(BiomeTypes.ModernCasual);

public sealed class WildWestCountryScene() : CountryScene(BiomeTypes.WildWest);

public sealed class WildWestCloseUpScene() : CloseUpScene(BiomeTypes.WildWest);

public sealed class WildWestWildernessScene() : WildernessScene(BiomeTypes.WildWest);

public sealed class ScandinaviaCountryScene() : CountryScene(BiomeTypes.Scandinavia);

public sealed class ScandinaviaCloseUpScene() : CloseUpScene(BiomeTypes.Scandinavia);

public sealed class ScandinaviaWildernessScene() : WildernessScene(BiomeTypes.Scandinavia);

public sealed class MiddleEastCountryScene() : CountryScene(BiomeTypes.MiddleEast);

public sealed class MiddleEastCloseUpScene() : CloseUpScene(BiomeTypes.MiddleEast);

public sealed class MiddleEastWildernessScene() : WildernessScene(BiomeTypes.MiddleEast);

public sealed class JapanCountryScene() : CountryScene(BiomeTypes.Japan);

public sealed class JapanCloseUpScene() : CloseUpScene(BiomeTypes.Japan);

public sealed class JapanWildernessScene() : WildernessScene(BiomeTypes.Japan);
