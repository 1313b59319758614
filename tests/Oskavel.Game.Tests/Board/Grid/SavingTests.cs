/*
 * Checks that a board written to JSON and loaded again is the same board, and that damaged records
 * cost only the parts they spoil. Load feeds JSON to RestartGrid and steps the game until the task
 * ends; ExportGridData gives the other direction. The remaining tests cover what such a record
 * holds: pickups, points of interest, reserved places, and tiles set from prepared data.
 */
using System.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;
using Oskavel.Game.Flow.Save;
using R3;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class SavingTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new();

    private GridBehaviour Board => _fixture.Board;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void A_board_comes_back_with_all_that_lies_on_it()
    {
        HexCoord east = new(1, 0), far = new(4, 0);
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 3), (CoverTypes.Water, 3)));
        Board.PlaceHex(east, EmptyBoardFixture.Tile((CoverTypes.Water, 6)), sextantRotation: 2, HexStates.Disable);
        // A turn below zero is included so that the comparison after loading covers it too.
        Board.PlaceHex(far, EmptyBoardFixture.Tile((CoverTypes.Forest, 6)), sextantRotation: -1, HexStates.Active);
        Board.CreateCoverPoiHex(new HexCoord(0, 3), CoverTypes.Forest);
        Board.CreateTilePoiHex(new HexCoord(0, 4), 5);
        Board.CreateScoreMultPoiHex(new HexCoord(0, 5), 3);
        Board.SpawnScorePickUp(new Vector3(0.5f, 1, 3.1f), CoverTypes.Town, 7, bornGameTime: 12, exactLocation: true);
        Board.SpawnTilePickUp(Vector3.Zero, 2, bornGameTime: 13, exactLocation: true);
        Board.SpawnUpgradePickUp(east.WorldPosition(), east, bornGameTime: 14);
        Board.CollectMaxArea(CoverTypes.Plantation, 17);
        Board.UpdateAllBoundCells();
        // This tile is only being tried, so it must not be among the tiles that come back.
        _fixture.Try(new HexCoord(-1, 0), EmptyBoardFixture.Tile((CoverTypes.Town, 6)));
        string saved = Json.Write(Board.ExportGridData());
        // Exporting twice must give the same text, or the comparison after loading would prove
        // nothing.
        Json.Write(Board.ExportGridData()).ShouldBe(saved, "saving changes nothing");
        // The turn is saved in degrees with the sign reversed: the 2 sextants of the east tile
        // become -120.
        saved.ShouldContain("""{"Type":0,"RotDeg":-120,""");
        saved.ShouldContain("""{"Type":2,"CoverType":2,"PoiType":0,"GridPosX":0,"GridPosY":3}""");

        // Loading must raise neither event, or listeners would treat old tiles as newly placed.
        List<string> heard = [];
        Board.OnGameHexPlacedAsObservable().Subscribe(_ => heard.Add("placed"));
        Board.OnGameHexRegisteredAsObservable().Subscribe(_ => heard.Add("registered"));
        Load(saved);

        heard.ShouldBeEmpty();
        Json.Write(Board.ExportGridData()).ShouldBe(saved);
        Board.GameHexes.Keys.ShouldBe([HexCoord.Zero, east, far]);
        Board.StartGridPosition.ShouldBe(HexCoord.Zero);
        // The far tile is the only forest on the board, so the slot found must be right beside it.
        Board.GetTheBiggestAreaBoundBoundHexPos(CoverTypes.Forest).AxialDistanceTo(far).ShouldBe(1);
        Board.LoadingProgress.Value.ShouldBe(1);
    }

    /// <summary>
    /// Missing lists and null entries are skipped. A tile without CoverData is dropped, while one
    /// without a position lies at zero, so the third record keeps one tile. In the fourth, two
    /// tiles claim zero and one remains.
    /// </summary>
    [Theory]
    [InlineData("{}", 0)]
    [InlineData("""{ "Cells": null, "Bounds": null, "PickupsData": {} }""", 0)]
    [InlineData("""{ "Cells": [null, { "Type": 0, "GridPosX": 2 }, { "Type": 0, "CoverData": {} }], "Bounds": [null] }""", 1)]
    [InlineData("""{ "Cells": [{ "Type": 0, "CoverData": {} }, { "Type": 0, "CoverData": {} }, { "Type": 1 }] }""", 1)]
    [InlineData("""{ "Cells": [{ "GridHexType": 0, "CoverData": {} }], "Bounds": [{ "GridHexType": 1, "GridPosX": 5 }] }""", 1)]
    public void What_a_record_lacks_or_has_twice_leaves_the_rest(string json, int tiles)
    {
        Load(json);

        Board.GetPlacedTilesCount().ShouldBe(tiles);
        Board.GameHexes.Count.ShouldBe(tiles);
        // Collects the logged errors and accepts only these messages. An empty list passes as
        // well, so a record need not cause any.
        _fixture.Game.TakeErrors().ShouldAllBe(error => error.StartsWith("The saved board has") || error.Contains("it is left out"));
    }

    [Fact]
    public void A_blueprint_over_a_tile_is_not_saved_and_stays()
    {
        GameHex hex = _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        HexCoverData blueprint = EmptyBoardFixture.Tile(CoverRarityTypes.SuperPart, (CoverTypes.Town, 6));
        hex.SetCoverDataOverride(blueprint);

        // The export has to look beneath the override and must leave it on the tile, as the next
        // check shows.
        Board.ExportGridData().Cells!.Single()!.CoverData!.Covers!.Single()!.CoverType.ShouldBe(CoverTypes.Field);
        hex.HexCoverData.ShouldBe(blueprint);
    }

    [Fact]
    public void Who_takes_one_pickup_takes_all_on_its_place()
    {
        _fixture.Game.Step();
        List<string> heard = [];
        Board.OnPickupAddedAsObservable().Subscribe(pickup => heard.Add($"+{pickup.GetPickupType()}"));
        Board.OnPickupRemovedAsObservable().Subscribe(pickup => heard.Add($"-{pickup.GetPickupType()}"));
        // An amount of 2 makes two pickups, hence "+Tile" twice. The location is not exact, so the
        // place is read back from the board.
        Board.SpawnTilePickUp(Vector3.Zero, 2, bornGameTime: 0, exactLocation: false);
        HexCoord place = Board.ActivePickups.Keys.Single();
        Board.SpawnScorePickUp(place.WorldPosition(), CoverTypes.Town, 5, bornGameTime: 0, exactLocation: true);
        Board.SpawnScorePickUp(new Vector3(9, 0, 9), CoverTypes.Town, 5, bornGameTime: 0, exactLocation: true);
        // Taking the second tile pickup also removes the other one and the score on the same
        // place. The score at (9, 0, 9) stays and is the one that is exported.
        Board.ActivePickups[place][1].Interact();

        heard.ShouldBe(["+Tile", "+Tile", "+Score", "+Score", "-Tile", "-Tile", "-Score"]);
        Board.ActivePickups[place].ShouldBeEmpty();
        Board.ExportGridData().PickupsData!.Pickups!.Count.ShouldBe(1);
    }

    [Fact]
    public void A_point_of_interest_needs_a_place_of_its_own()
    {
        HexCoord here = new(2, 0);
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        // Refused without an exception because a tile lies there. The later score multiplier is
        // refused too, as the place already has a point of interest, so the label still reads 3.
        Board.CreateTilePoiHex(HexCoord.Zero, 3);
        Board.CreateTilePoiHex(here, 3);
        Board.CreateScoreMultPoiHex(here, 4);

        Board.PoiHexes.Keys.ShouldBe([here]);
        Board.GetPoiHex(here).ShouldBeOfType<TilePoiHex>().AmountLabel.Text.ShouldBe("3");
        Board.RemovePoi(here);
        Board.GetPoiHex(here).ShouldBeNull();
        // Nothing is left there, and removing it again must do no harm.
        Board.RemovePoi(here);
    }

    [Fact]
    public void Points_of_interest_do_not_outlive_their_board()
    {
        HexCoord here = new(2, 0);
        Board.CreateTilePoiHex(here, 3);
        PoiHexBase poi = Board.GetPoiHex(here).ShouldNotBeNull();

        Board.ClearGrid();

        Board.PoiHexes.ShouldBeEmpty();
        poi.IsDestroyed.ShouldBeTrue();
        // Clearing has to free the place as well; otherwise this second one would be refused as
        // taken.
        Board.CreateScoreMultPoiHex(here, 4);
        Board.GetPoiHex(here).ShouldBeOfType<ScoreMultPoiHex>();
    }

    [Fact]
    public void Reserved_places_have_no_levels_and_random_ones_their_cover()
    {
        HexCoord east = new(1, 0);
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Forest, 6))).SetHexLevel(2);
        _fixture.Play(east, EmptyBoardFixture.Tile((CoverTypes.Forest, 3), (CoverTypes.Water, 3)));

        // Reserving the place takes the tile's level from 2 back to 0.
        Board.AddReservedHexCoord(HexCoord.Zero);
        Board.GetGameHex(HexCoord.Zero)!.HexCoverData!.Elements.Single().Level.ShouldBe(0);
        // Both tiles have forest, but the first is excluded, so the random choice has one possible
        // outcome.
        Board.GetRandomPosByCover(CoverTypes.Forest, [HexCoord.Zero], out HexCoord place).ShouldBeTrue();
        place.ShouldBe(east);
        // The only tile with water is excluded, so the search reports false.
        Board.GetRandomPosByCover(CoverTypes.Water, [east], out _).ShouldBeFalse();
    }

    [Fact]
    public void A_prepared_tile_drops_onto_its_place()
    {
        HexCoord here = new(1, 1);
        // 90 degrees is one and a half sextants, and the tile ends up with 2 turns.
        var tile = new GameHexData(here, -90, EmptyBoardFixture.Tile((CoverTypes.Field, 6)).ToCoverData(), HexStates.Active, 0);
        Board.SetTile(tile, spawnDelay: 0.5f, duration: 1, silent: false);
        GameHex hex = Board.GetGameHex(here)!;

        hex.SextantRotation.Value.ShouldBe(2);
        // Still within the delay of 0.5, so the tile waits at height 20. After 1.6 in total, the
        // delay and the fall of 1 are both over.
        _fixture.Game.Play(0.4f);
        hex.Object.Position.Y.ShouldBe(20);
        _fixture.Game.Play(1.2f);
        hex.Object.Position.Y.ShouldBe(0);
    }

    /// <summary>
    /// Loading moves on only as the game steps, so the task is stepped to its end and not waited
    /// for. A failed task also counts as completed, hence the separate check for success.
    /// </summary>
    private void Load(string json)
    {
        Task load = Board.RestartGrid(Json.Read<GridData>(json), GridModes.Creating, CancellationToken.None);
        _fixture.Game.StepUntil(() => load.IsCompleted);
        load.IsCompletedSuccessfully.ShouldBeTrue();
    }
}
