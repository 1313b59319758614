/*
 * Exercises what grid layers and hidden places do to an otherwise empty board. FakeGridLayer
 * objects with scripted answers are added to the board, which is then asked for weights, taps,
 * erasable tiles and bounds. The other tests follow state that must end with a level: starting one
 * clears the board, its layers' reservations and its hidden places. The fixture owns the board and
 * is disposed after each test.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class LayerTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new();

    private GridBehaviour Board => _fixture.Board;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Layers_are_asked_in_their_order()
    {
        HexCoord here = new(2, 1);
        Board.GetHexWeightForEffect(here, EffectWithGridWeightType.BoardEffect).ShouldBe(1);
        FakeGridLayer first = new() { Weight = 0.5f, UsesTap = place => place == here, Reserved = [here] };
        FakeGridLayer second = new() { Weight = 2, MayBeErased = hex => hex.GridPos != HexCoord.Zero };
        Board.AddGridLayer(first);
        Board.AddGridLayer(second);
        // Adding a layer a second time must not list it twice, or it would also be tapped twice.
        Board.AddGridLayer(first);

        Board.GridLayers.ShouldBe([first, second]);
        // The layers weigh 0.5 and 2 here. The answer is 2, not their product, which would be 1
        // and look like no layer at all.
        Board.GetHexWeightForEffect(here, EffectWithGridWeightType.BoardEffect).ShouldBe(2);
        // The first layer uses the tap at this place, so the second is not asked. At zero the
        // first declines and the second is asked too, which makes two taps against one.
        Board.TryToInteractGridLayers(here).ShouldBeTrue();
        Board.TryToInteractGridLayers(HexCoord.Zero).ShouldBeFalse();
        (first.Taps, second.Taps).ShouldBe((2, 1));
        (Board.IsAnyHexExists(here), Board.IsAnyHexExists(HexCoord.Zero)).ShouldBe((true, false));

        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        // The second layer vetoes erasing at zero, so the tile is withheld until that layer is
        // removed.
        Board.GetGameHexForErase(HexCoord.Zero).ShouldBeNull();
        Board.RemoveGridLayer(second);
        Board.GetGameHexForErase(HexCoord.Zero).ShouldNotBeNull();
        Board.ClearGrid();
        first.Reserved.ShouldBeEmpty();
    }

    [Fact]
    public void Hidden_places_are_told_the_end_of_their_level()
    {
        HexCoord here = new(1, 1);
        List<string> told = [];
        Board.SetGameHexHide(here, true);
        Board.IsGridPosIsEmpty(here).ShouldBeFalse();
        Board.SetGameHexHide(here, false);
        // Subscribing gives the present value at once, which is the first "False" in the list.
        Board.GetGameHexHideProperty(here).Subscribe(isHidden => told.Add($"{isHidden}"), _ => told.Add("end"));

        _fixture.StartLevel(new SessionSetup { Biome = EmptyBoardFixture.Biome, Tiles = 5, ScoreToWin = 100 });

        told.ShouldBe(["False", "True", "end"]);
        // The old property has completed, so whoever asks again gets a new one that starts as not
        // hidden.
        Board.GetGameHexHideProperty(here).Value.ShouldBeFalse();
    }

    [Fact]
    public void The_board_reaches_as_far_as_its_tiles_and_what_layers_reserve()
    {
        // Were this reservation to outlast the start of the level, the full bounds would reach
        // beyond the 0.5 expected below.
        Board.AddGridLayer(new FakeGridLayer { Reserved = [new HexCoord(0, 4)] });
        _fixture.StartLevel(new SessionSetup { Biome = EmptyBoardFixture.Biome, Tiles = 5, ScoreToWin = 100 });
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _fixture.Play(new HexCoord(0, -1), EmptyBoardFixture.Tile((CoverTypes.Field, 6)));

        (Board.GetGridBounds.Min.Z, Board.GetGridBounds.Max.Z).ShouldBe((-1.5f, 0.5f));
        Board.GetFullBounds.Max.Z.ShouldBe(0.5f, "The layer was cleared before the level.");
    }
}
