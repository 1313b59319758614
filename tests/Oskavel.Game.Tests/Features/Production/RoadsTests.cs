/*
 * Checks when a production tile gets a road to a town, how its cart drives along it, how forest
 * models keep off it and when it disappears. Each test lays tiles through two helpers and then
 * reads the roads found under the RoadsManager object. The production goes down after its row, so
 * the whole route already exists when it arrives.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Ambience.Decor;
using Oskavel.Game.Features.Production.Roads;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Features.Production;

public sealed class RoadsTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new(ArtOfStandard());

    public RoadsTests() => _fixture.Game.Play(0.1f);

    /// <summary>
    /// Looked up anew on each use, as is the list of roads, so an assertion sees the roads that
    /// exist at that moment.
    /// </summary>
    private RoadsManager Manager => _fixture.Game.Runtime.World.Require<RoadsManager>();
    private List<Road> Roads => [.. Manager.Object.GetAllInChildren<Road>()];

    public void Dispose() => _fixture.Dispose();

    [Theory]
    [InlineData(CoverTypes.Forest, true, CoverTypes.Forest, CoverTypes.Plain, CoverTypes.Town)]
    [InlineData(CoverTypes.Field, true, CoverTypes.Forest, CoverTypes.Town)]
    [InlineData(CoverTypes.Water, true, CoverTypes.Plain, CoverTypes.Town)]
    [InlineData(CoverTypes.Forest, false, CoverTypes.Town)]
    [InlineData(CoverTypes.Town, false, CoverTypes.Plain, CoverTypes.Town)]
    [InlineData(CoverTypes.Forest, false, CoverTypes.Forest, CoverTypes.Water, CoverTypes.Town)]
    [InlineData(CoverTypes.Forest, false, CoverTypes.Forest)]
    public void A_road_needs_forests_and_plains_between_the_production_and_a_town(CoverTypes production, bool hasRoad, params CoverTypes[] row)
    {
        // The row starts at q = 1. Forest, Plain, Town therefore fills (1, 0) to (3, 0) and gives
        // a road, while a town directly beside the production, or water on the way, gives none.
        LayRow(production, row);

        Roads.Count.ShouldBe(hasRoad ? 1 : 0);
    }

    [Fact]
    public void The_cart_drives_to_the_nearest_town_and_back()
    {
        // The town on the left lies three steps away, behind plains at -1 and -2. The one on the
        // right is two steps away, at (2, 0), so the cart must choose that one.
        for (int q = -1; q >= -3; q--)
            Lay(q, q == -3 ? CoverTypes.Town : CoverTypes.Plain);
        Lay(-1, CoverTypes.Water, r: 1);
        Lay(0, CoverTypes.Water, r: 1);
        LayRow(CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town);
        RoadCar cart = Roads.Single().Car;

        Place().ShouldBe(HexCoord.Zero);
        _fixture.Game.StepUntil(() => Place() == new HexCoord(2, 0));
        _fixture.Game.StepUntil(() => Place() == HexCoord.Zero);

        HexCoord Place() => HexCoordExt.GridPosFromWorld(cart.Object.Position);
    }

    [Fact]
    public void Trees_stay_off_the_road_when_the_forest_grows_and_return_when_the_road_goes()
    {
        LayRow(CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town);
        GameHex forest = _fixture.Board.GetGameHex(new HexCoord(1, 0))!;
        // The points are copied while the road exists, because the last check needs its course
        // after the road has gone.
        Vector3[] road = [.. Roads.Single().LineRenderer.Points];
        IsOvergrown().ShouldBeFalse();

        forest.SetHexLevel(2);
        IsOvergrown().ShouldBeFalse();

        Manager.SetEnable(false, devLockState: false);
        _fixture.Game.Play(0.1f);
        Roads.ShouldBeEmpty();
        // Shows that the corners do reach the old course without a road; otherwise the two checks
        // above could pass for a forest that never comes near it.
        IsOvergrown().ShouldBeTrue();

        bool IsOvergrown()
        {
            // The mesh is fetched on every call, so the check follows the visual the tile has now.
            MeshRenderer land = ((HexVisual)forest.HexVisual!).Covers[0].Object.GetInChildren<MeshRenderer>()!;
            // Corners are compared in world space. Giving the road point the corner's height
            // leaves only the horizontal distance, and corners no higher than 0.05 are left out.
            return land.Mesh!.Indices.Select(vertex => Vector3.Transform(land.Mesh.Positions[vertex], land.ToWorld))
                .Any(corner => corner.Y > 0.05f && road.Any(point => Vector3.Distance(point with { Y = corner.Y }, corner) < 0.05f));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_road_goes_with_the_board_or_with_a_tile_under_it(bool isWholeBoard)
    {
        LayRow(CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town);

        if (isWholeBoard)
        {
            _fixture.Board.ClearGrid();
        }
        else
        {
            // Removal acts on the current tile, so the forest in the middle of the road has to be
            // selected first.
            _fixture.Board.SelectGameHex(new HexCoord(1, 0));
            _fixture.Board.RemoveCurrentGameHex();
        }

        _fixture.Game.Play(1);
        Roads.ShouldBeEmpty();
    }

    private static VisualPrefabsContainer ArtOfStandard()
    {
        using var game = new TestGame();
        // The templates are returned after this game is disposed, so they must remain usable
        // without it.
        return BiomeArt.Of(BiomeTypes.Standard)!.Templates;
    }

    /// <summary>Places whole tiles in a row from the right of the middle on, and then a production in the middle.</summary>
    private void LayRow(CoverTypes production, params CoverTypes[] row)
    {
        for (int i = 0; i < row.Length; i++)
            Lay(i + 1, row[i]);
        HexCoverData tile = EmptyBoardFixture.Tile(CoverRarityTypes.Production, (production, 6));
        tile.Elements[0].CoverName = $"Production_{production}";
        _fixture.Play(HexCoord.Zero, tile);
    }

    private void Lay(int q, CoverTypes cover, int r = 0)
    {
        HexCoverData tile = EmptyBoardFixture.Tile((cover, 6));
        // The name is built from the cover, for example Forest_111111, and has to match a template
        // in the art given to the fixture.
        tile.Elements[0].CoverName = $"{cover}_111111";
        tile.Elements[0].Rotation = 1;
        _fixture.Play(new HexCoord(q, r), tile);
    }
}
