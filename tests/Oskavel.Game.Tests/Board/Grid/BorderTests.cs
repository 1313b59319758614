/*
 * Checks the scenery that grows where tiles meet and in their middle. The constructor gives the
 * biome three bare templates, a Fence on Field that faces Forest, a Hedge on Forest that faces
 * Field or Water, and a Well for six Town sides, and then starts a level. The tests place tiles,
 * let game time run, and look up the resulting components in the world; Shown names borders by the
 * cover they stand on.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class BorderTests : IDisposable
{
    private static readonly HexCoord East = new(1, 0);

    private readonly EmptyBoardFixture _fixture;

    public BorderTests()
    {
        _fixture = new EmptyBoardFixture(new VisualPrefabsContainer
        {
            Borders = [Piece("Fence", CoverTypes.Field, CoverTypes.Forest), Piece("Hedge", CoverTypes.Forest, CoverTypes.Field, CoverTypes.Water)],
            Intersections =
            [
                new Template<Intersection>("Well", root => root.Add(new Intersection
                {
                    Location = VertexLocations.Internal,
                    Scheme = new CoverScheme([.. Enumerable.Repeat(CoverTypes.Town, 6)], []),
                })),
            ],
        });
        _fixture.StartLevel(new SessionSetup { Biome = EmptyBoardFixture.Biome, Tiles = 20, ScoreToWin = 100 });
    }

    /// <summary>
    /// Made once and then shared, since States finds a border's state by looking up its renderer's
    /// material in this same list.
    /// </summary>
    private IReadOnlyList<CoverSwitcherMaterialData> Materials => field ??= StateMaterials.Of(new Material("Landscape"));

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Scenery_grows_on_both_sides_of_an_edge_some_time_after_a_tile_was_placed()
    {
        Play(HexCoord.Zero, CoverTypes.Field);
        Play(East, CoverTypes.Forest);
        // The two waits pin the delay between them: nothing after 0.9, both pieces after 1.1.
        _fixture.Game.Play(0.9f);
        Shown().ShouldBeEmpty();

        _fixture.Game.Play(0.2f);
        Shown().ShouldBe(["Fence", "Hedge"]);
        _fixture.Game.Play(0.6f);
        SceneObject fence = _fixture.Game.Runtime.World.FindAll<Border>().Single(border => border.MyCoverType == CoverTypes.Field).Object;
        Vector3.Distance(fence.Position, East.WorldPosition() / 2).ShouldBeLessThan(0.001f);
        Vector3.Distance(fence.Forward, Vector3.UnitX).ShouldBeLessThan(0.001f);

        // Only the wood has something that faces water.
        Play(new HexCoord(1, -1), CoverTypes.Water);
        _fixture.Game.Play(1.1f);
        Shown().ShouldBe(["Fence", "Hedge", "Hedge"]);

        // RemoveCurrentGameHex works on the selected tile, so the selection comes first. All three
        // pieces stood on edges of the East tile, and they must be gone without any time passing.
        _fixture.Board.SelectGameHex(East);
        _fixture.Board.RemoveCurrentGameHex();
        Shown().ShouldBeEmpty();
    }

    [Fact]
    public void A_tile_that_is_still_being_placed_has_no_borders()
    {
        Play(HexCoord.Zero, CoverTypes.Field);
        _fixture.Try(East, EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));
        // The same 1.1 brings out scenery once a tile is confirmed, so an empty list here isn't
        // due to a short wait.
        _fixture.Game.Play(1.1f);
        Shown().ShouldBeEmpty();
    }

    [Fact]
    public void The_middle_of_a_tile_can_have_its_own_scenery()
    {
        Play(HexCoord.Zero, CoverTypes.Town);
        Play(East, CoverTypes.Town);
        _fixture.Game.Play(1.1f);
        _fixture.Game.Runtime.World.FindAll<Intersection>().Select(well => well.Object.Position)
            .ShouldBe([HexCoord.Zero.WorldPosition(), East.WorldPosition()], ignoreOrder: true);

        // The fixture has set up templates for its own biome alone, so the new one has no Well to
        // show.
        _fixture.Manager.Session.Value!.ChangeBiomeDev(BiomeTypes.WildWest);
        _fixture.Game.Runtime.World.FindAll<Intersection>().ShouldBeEmpty();
    }

    [Fact]
    public void Scenery_between_sleeping_tiles_is_grey_until_they_wake()
    {
        _fixture.Board.PlaceHex(East, EmptyBoardFixture.Tile((CoverTypes.Field, 6)), sextantRotation: 0, HexStates.Disable);
        _fixture.Board.PlaceHex(East + East, EmptyBoardFixture.Tile((CoverTypes.Forest, 6)), sextantRotation: 0, HexStates.Disable);
        // Brings the borders up to date at once, so no game time has to pass before they are
        // checked.
        _fixture.Game.Runtime.World.Require<BordersGridBehaviour>().UpdateAll();
        States().ShouldBe([CoverStates.Disabled, CoverStates.Disabled]);

        // Field beside Field matches neither template, so the count stays at two and what changes
        // is the state of the pieces.
        Play(HexCoord.Zero, CoverTypes.Field);
        _fixture.Game.Play(2);
        States().ShouldBe([CoverStates.Default, CoverStates.Default]);

        IEnumerable<CoverStates> States() => _fixture.Game.Runtime.World.FindAll<Border>()
            .Select(border => Materials.First(look => look.Material == border.Object.Get<MeshRenderer>()!.Material).CoverState);
    }

    private ITemplate<Border> Piece(string name, CoverTypes on, params CoverTypes[] facing) => new Template<Border>(name, root =>
    {
        root.Add(new MeshRenderer { Material = Materials[0].Material });
        root.Add(new CoverMaterialSwitcher { FieldMaterials = Materials });
        return root.Add(new Border { MyCoverType = on, ConnectsWith = facing });
    });

    private void Play(HexCoord place, CoverTypes cover) => _fixture.Play(place, EmptyBoardFixture.Tile((cover, 6)));

    private List<string> Shown() =>
        [.. _fixture.Game.Runtime.World.FindAll<Border>().Select(border => border.MyCoverType == CoverTypes.Field ? "Fence" : "Hedge").Order()];
}
