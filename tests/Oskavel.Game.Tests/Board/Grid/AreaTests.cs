/*
 * Checks how the grid groups touching triangles of one cover into areas, how it numbers and
 * reports them, and how they are lit and drawn for debugging. Lay writes tile data straight into
 * the triangle grid, while the two light tests play real tiles, as the highlight is read from game
 * hexes. The random test compares the grid after each step with Flood, which works the areas out
 * anew from a plain dictionary of tiles; CheckCells then compares cells with areas at the end of a
 * seed.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using R3;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class AreaTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new();

    private GridBehaviour Board => _fixture.Board;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Areas_are_what_hangs_together_whatever_comes_turns_and_goes()
    {
        for (uint seed = 0; seed < 240; seed++)
        {
            var random = new RandomSource(seed);
            Dictionary<HexCoord, HexCoverData> tiles = [];
            List<HexCoord> places = [HexCoord.Zero, .. HexCoord.AreaRing(HexCoord.Zero, 3)];
            for (int step = 0; step < 30; step++)
            {
                HexCoord place = places[random.Range(0, places.Count)];
                // A place that holds a tile loses it half the time; otherwise the same tile stays
                // and gets a new turn. An empty place gets a random tile. The dictionary and the
                // grid must change together, as Flood sees just the dictionary.
                if (tiles.TryGetValue(place, out HexCoverData? there) && random.Range(0, 2) == 0)
                {
                    tiles.Remove(place);
                    Board.CleanTriGrid(place);
                }
                else
                {
                    tiles[place] = there ??= RandomTile(random);
                    there.SextantRotation = random.Range(-6, 7);
                    Board.UpdateTriGrid(place, there);
                }

                List<HashSet<TriTile>> expected = [.. Flood(tiles)];
                string when = $"Seed {seed}, step {step}";
                Board.Areas.Count.ShouldBe(expected.Count, when);
                // Flooded areas don't overlap, so if the counts agree and each flooded area is
                // found whole under its id, the grid holds no others.
                expected.All(area => area.SetEquals(Board.GetAreaTrisWithId(AreaAt(area.First())) ?? [])).ShouldBeTrue(when);
                foreach ((_, AreaData area) in Board.Areas)
                    (area.HexCount, area.IsClosed).ShouldBe((Board.CalculateHexCount(area.TriTiles), Board.CheckClosedArea(area.TriTiles)), when);
            }

            CheckCells();
            Board.ClearGrid();
        }
    }

    [Fact]
    public void What_joins_keeps_the_id_of_the_largest_and_what_parts_gets_new_ones()
    {
        // The first two tiles form a Field area of 6 + 3 = 9 triangles, and the third has one of 5
        // that faces the gap with side 3. The three Water sides are an area too, but a single
        // Water side isn't, so there are three areas.
        Lay(new(-1, 0), (CoverTypes.Field, 6));
        Lay(new(-2, 0), (CoverTypes.Field, 3), (CoverTypes.Water, 3));
        Lay(new(1, 0), (CoverTypes.Field, 5), (CoverTypes.Water, 1));
        int large = AreaAt(new(-1, 0), 0), small = AreaAt(new(1, 0), 3);
        List<string> told = [];
        Board.Areas.Removed.Subscribe(area => told.Add($"-{Name(area.Key)} {Board.Areas.Count}"));
        Board.Areas.Added.Subscribe(area => told.Add($"+{Name(area.Key)} {area.Value.Size}"));

        // The middle tile joins both: 9 + 5 + 6 = 20. A removal is told with the count left at
        // that moment, 2 and then 1, so both old areas must go before the merged one is added
        // under the larger one's id.
        Lay(HexCoord.Zero, (CoverTypes.Field, 6));
        AreaAt(new(1, 0), 3).ShouldBe(large);
        Board.Areas.ContainsKey(small).ShouldBeFalse();
        told.ShouldBe(["-small 2", "-large 1", "+large 20"]);

        Board.CleanTriGrid(HexCoord.Zero);
        AreaAt(new(-1, 0), 0).ShouldNotBeOneOf(large, small, 0, AreaAt(new(1, 0), 3));
        AreaAt(new(1, 0), 3).ShouldNotBeOneOf(large, small, 0);

        string Name(int id) => id == large ? "large" : id == small ? "small" : "new";
    }

    [Fact]
    public void Areas_with_a_production_light_up_while_a_tile_would_join_them()
    {
        GameHex production = _fixture.Play(
            HexCoord.Zero, EmptyBoardFixture.Tile(CoverRarityTypes.Production, (CoverTypes.Field, 3), (CoverTypes.Town, 3)));
        GameHex other = _fixture.Play(new(1, -1), EmptyBoardFixture.Tile((CoverTypes.Town, 6)));
        _fixture.Try(new(0, 1), EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        GameHex tried = Board.CurrentGameHex.Value!;

        // The tried tile touches side 1 of the production tile, which belongs to its Field half,
        // so sides 0 to 2 light up: 0b000111. The other tile hangs on the Town half, which isn't
        // being joined, and stays dark.
        _fixture.Game.Step();
        (Lit(production), Lit(other), Lit(tried)).ShouldBe((0b000111, 0, HexExt.FullPattern));
        Board.PlaceCurrentGameHex();
        _fixture.Game.Step();
        (Lit(production), Lit(tried)).ShouldBe((0, 0));

        static int Lit(GameHex hex) => hex.GetSectorsHighlight().Value;
    }

    [Fact]
    public void Only_the_area_that_was_lit_last_shines()
    {
        GameHex farm = _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile(CoverRarityTypes.Production, (CoverTypes.Field, 6)));
        GameHex smithy = _fixture.Play(new(1, 0), EmptyBoardFixture.Tile(CoverRarityTypes.Production, (CoverTypes.Town, 6)));

        _fixture.Try(new(-1, 0), EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _fixture.Game.Step();
        (Shines(farm), Shines(smithy)).ShouldBe((true, false));
        Board.PlaceCurrentGameHex();
        _fixture.Game.Step();
        (Shines(farm), Shines(smithy)).ShouldBe((false, false));
        _fixture.Try(new(2, 0), EmptyBoardFixture.Tile((CoverTypes.Town, 6)));
        _fixture.Game.Step();
        (Shines(farm), Shines(smithy)).ShouldBe((false, true));

        // Needs both the shared light and the cover's own state; Covers[0] is enough because these
        // tiles have a single piece.
        static bool Shines(GameHex hex) =>
            AreaLight.Current.IsOn && ((GameHexVisual)hex.HexVisual!).Covers[0].CoverState.Value == CoverStates.HighLight;
    }

    [Fact]
    public void Developers_tell_areas_apart_by_their_colours()
    {
        Lay(HexCoord.Zero, (CoverTypes.Field, 4), (CoverTypes.Water, 2));
        DebugLines.Current.AreShown = true;
        Board.AreasDebug();

        IReadOnlyList<DebugLine> needles = DebugLines.Current.Take();
        needles.Count.ShouldBe(6);
        needles.ShouldAllBe(needle => needle.Color == ColorExt.GetNextColor(
            AreaAt(TriGridLayout.One.PickTri(new Vector2(needle.From.X, needle.From.Z)))));
    }

    private static HexCoverData RandomTile(RandomSource random)
    {
        CoverTypes[] covers = [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Water];
        List<CoverElement> elements = [];
        int free = random.Range(0, 4) == 0 ? HexExt.FullPattern & ~(1 << random.Range(0, 6)) : HexExt.FullPattern;
        while (free != 0)
        {
            // The mask can miss the free sides and give 0, and then it is drawn again. From
            // 0b111111 a draw of 5 takes sides 0 and 2 and leaves 0b111010, so a piece may have
            // sides that don't touch.
            int pattern = free & random.Range(1, 64);
            free &= ~pattern;
            if (pattern != 0)
                elements.Add(new CoverElement { CoverType = covers[random.Range(0, covers.Length)], Pattern = (byte)pattern });
        }

        return new HexCoverData(EmptyBoardFixture.Biome, CoverRarityTypes.Common, CoverShapeTypes.Solid, elements);
    }

    /// <summary>Recomputes the areas from scratch, by flood fill.</summary>
    private static IEnumerable<HashSet<TriTile>> Flood(Dictionary<HexCoord, HexCoverData> tiles)
    {
        HashSet<(HexCoord Hex, int Side)> seen = [];
        foreach ((HexCoord hex, int side) start in tiles.Keys.SelectMany(hex => Enumerable.Range(0, 6).Select(side => (hex, side))))
        {
            HashSet<TriTile> area = [];
            Queue<(HexCoord Hex, int Side)> front = new([start]);
            while (front.TryDequeue(out var here))
            {
                if (!seen.Add(here))
                    continue;

                area.Add(here.Hex.GetTriGridPos(here.Side));
                for (int side = 0; side < 6; side++)
                {
                    // Sides of one piece hang together even when they aren't adjacent; two pieces
                    // of the same cover in a tile don't join here.
                    if (Piece(here.Hex, side) is { } piece && piece == Piece(here.Hex, here.Side))
                        front.Enqueue((here.Hex, side));
                }

                HexCoord across = here.Hex.Neighbor(here.Side);
                int facing = MathExt.NormalizeCycledIndex(here.Side + 3, 6);
                // If GetElement gives null for two bare sides that face each other, they compare
                // as equal and make an area of two, which can't grow further.
                if (tiles.ContainsKey(across) && Piece(across, facing)?.CoverType == Piece(here.Hex, here.Side)?.CoverType)
                    front.Enqueue((across, facing));
            }

            // A lone triangle isn't an area, and a start that an earlier flood has seen leaves the
            // set empty.
            if (area.Count > 1)
                yield return area;
        }

        // A tile turned by 2 shows on side 3 what it carries on side 1. With turns from -6 to 6,
        // the index passed on runs from -6 to 11.
        CoverElement? Piece(HexCoord hex, int side) => tiles[hex].GetElement(side - tiles[hex].SextantRotation);
    }

    private void CheckCells()
    {
        foreach ((TriTile triangle, TriCell cell) in Board.TriCells)
        {
            HashSet<TriTile>? area = Board.GetAreaTrisWithId(cell.AreaId);
            // A cell that belongs to no area must have size 0, and CollectTri must gather nothing
            // for it.
            cell.AreaSize.ShouldBe(area?.Count ?? 0);
            area?.ShouldContain(triangle);

            HashSet<TriTile> collected = [];
            Board.CollectTri(cell.CoverType, triangle, collected, []);
            collected.SetEquals(area ?? []).ShouldBeTrue();
        }
    }

    private void Lay(HexCoord place, params ReadOnlySpan<(CoverTypes Cover, int Sides)> pieces) =>
        Board.UpdateTriGrid(place, EmptyBoardFixture.Tile(pieces));

    private int AreaAt(HexCoord place, int side) => AreaAt(place.GetTriGridPos(side));

    private int AreaAt(TriTile triangle) => Board.TryGetTriCell(triangle, out TriCell cell) ? cell.AreaId : -1;
}
