/*
 * Checks the row of tiles that shows the hand beside the board. The hand's data changes at once,
 * while the shown tiles glide to their places over the following frames, so tests play the game
 * for a while before they compare resting positions. The row also follows the turn of the tile on
 * the board and of the camera, the biome, and the state of the game, which shows, hides or empties
 * it.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Generation.Hand;

public sealed class TileToPlaceTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = GenerationFixture.Create();

    private TileToPlace Row => _fixture.Game.Runtime.World.Require<TileToPlace>();

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void The_row_shows_the_hand_and_glides_on_when_a_tile_is_placed()
    {
        _fixture.StartLevel(GenerationFixture.Rule([2, 4], GenerationFixture.Covers), tiles: 9);
        _fixture.Game.Play(4);
        Shown().ShouldBe(_fixture.Hand.Tiles);
        Tiles().Select(tile => tile.Object.LocalPosition).ShouldBe(Row.Positions);
        Tiles().Select(tile => tile.Object.LocalScale.X).ShouldBe([1, Row.GetScale(1), Row.GetScale(2)]);

        // CreateHex puts the current tile on the board, and ApplyGameHexManipulation settles it
        // there, which lets the hand move on and refill.
        _fixture.Manager.CreateHex(Vector3.Zero, _fixture.Hand.GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();
        _fixture.Manager.ApplyGameHexManipulation();
        Shown().ShouldBe(_fixture.Hand.Tiles);
        // The new tile starts one place past the three visible ones and glides in from there.
        Tiles()[^1].Object.LocalPosition.ShouldBe(Row.GetPosition(3));
        _fixture.Game.Step();
        // One step after placing, the first tile must be on its way: no longer at the second
        // place, and not yet at the first.
        Tiles()[0].Object.LocalPosition.X.ShouldBeInRange(0.1f, Row.Positions[1].X - 0.001f);

        _fixture.Game.Play(4);
        Tiles().Select(tile => tile.Object.LocalPosition).ShouldBe(Row.Positions);
    }

    [Fact]
    public void A_level_in_which_nothing_happens_takes_no_memory()
    {
        _fixture.StartLevel(GenerationFixture.Rule([2, 4], GenerationFixture.Covers), tiles: 9);
        // The tiles must come to rest before measuring, or the work of starting the level and
        // gliding would be counted too.
        _fixture.Game.Play(5);

        _fixture.Game.MemoryTaken(frames: 100).ShouldBe(0);
    }

    [Fact]
    public void A_tile_in_front_pushes_the_others_on()
    {
        _fixture.StartLevel(GenerationFixture.Rule([2, 4], GenerationFixture.Covers), tiles: 9);
        _fixture.Game.Play(4);

        _fixture.Hand.AddTileToHead(EmptyBoardFixture.Tile((CoverTypes.Town, 6)));
        Tiles()[0].Object.LocalPosition.ShouldBe(Vector3.Zero);
        _fixture.Game.Play(4);

        Shown().ShouldBe(_fixture.Hand.Tiles);
        // The hand now holds four tiles and is not cut back, so the last one stands beyond the
        // row's three places.
        Tiles()[3].Object.LocalPosition.X.ShouldBeGreaterThan(Row.Positions[^1].X);
    }

    /// <summary>
    /// Two sextants are 120 degrees, and 240 is how a turn of -120 reads. The tiles behind the
    /// first stay at 0. With rotation disabled the first one stays as well.
    /// </summary>
    [Theory]
    [InlineData(HexStates.Active, 240)]
    [InlineData(HexStates.RotationDisable, 0)]
    public void The_first_tile_turns_with_the_one_on_the_board(HexStates state, int degrees)
    {
        _fixture.StartLevel(GenerationFixture.Rule([2, 4], GenerationFixture.Covers), tiles: 9);
        HexCoverData tile = _fixture.Hand.GetCurrentTile()!;
        // The state is set before CreateHex, so the tile is already locked when the rotation is
        // asked for.
        tile.HexState = state;
        _fixture.Manager.CreateHex(Vector3.Zero, tile, 0, isMoving: false);

        _fixture.Manager.SetCurrentTileSextantRotation(2);
        _fixture.Game.Play(4);

        Tiles().Select(shown => MathF.Round(shown.Object.LocalEuler.Y)).ShouldBe([degrees, 0, 0]);
    }

    [Fact]
    public void The_hand_is_seen_from_the_same_side_as_the_board()
    {
        _fixture.StartLevel(GenerationFixture.Rule([2, 4], GenerationFixture.Covers), tiles: 9);
        _fixture.Manager.CreateHex(Vector3.Zero, _fixture.Hand.GetCurrentTile()!, 0, isMoving: false);
        _fixture.Game.Runtime.World.Require<CameraController>().RotateCamera(70);
        _fixture.Game.Play(4);

        Camera camera = _fixture.Game.Runtime.World.Require<CameraController>().GetCamera()!;
        // The angle at which the board tile appears is its own turn less that of the camera. It
        // can be negative while the row's angle runs to 360, so the two are compared by DeltaAngle
        // and not by subtraction.
        float seen = _fixture.Manager.CurGameHexRotationEuler.Value - camera.Object.Euler.Y;
        foreach (SampleHex tile in Tiles())
            Rotations.DeltaAngle(tile.Object.LocalEuler.Y, seen).ShouldBe(0, 0.1f);
    }

    [Fact]
    public void The_hand_can_move_to_another_biome()
    {
        _fixture.StartLevel(GenerationFixture.Rule([2, 4], GenerationFixture.Covers), tiles: 9);
        _fixture.Game.Step();
        // Three tiles with two parts each, 2 and 4 sides, draw six covers.
        Drawn().ShouldBe(6);

        Row.UpdateHexesWithNewBiome(BiomeTypes.WildWest);
        _fixture.Hand.Tiles.SelectMany(tile => tile.Elements).ShouldAllBe(piece => piece.BiomeType == BiomeTypes.WildWest);
        Drawn().ShouldBe(0, "There are no templates for it in this fixture.");
        _fixture.Game.ExpectErrors("Biome: WildWest", "biome: WildWest");

        int Drawn() => Tiles().Sum(tile => ((HexVisual)tile.HexVisual!).Covers.Count);
    }

    [Fact]
    public void The_row_is_there_while_a_level_is_played()
    {
        Row.VisualRoot.IsActive.ShouldBeFalse();
        _fixture.StartLevel(GenerationFixture.Rule([6], GenerationFixture.Covers), tiles: 9);
        _fixture.Game.Play(1);
        Row.VisualRoot.IsActive.ShouldBeTrue();

        _fixture.Manager.SetGameState(GameStates.LevelEnd);
        _fixture.Game.Play(1);
        Row.VisualRoot.IsActive.ShouldBeFalse();
        _fixture.Manager.SetGameState(GameStates.LevelStart);
        // Tiles also looks at inactive objects, so an empty result means that the tiles are gone
        // and not just hidden.
        Tiles().ShouldBeEmpty();
    }

    /// <summary>
    /// Sorted from left to right, because the order of the child objects need not be the order of
    /// the hand. The first tile rests at zero and the later ones at growing X.
    /// </summary>
    private List<SampleHex> Tiles() =>
        [.. Row.VisualRoot.GetAllInChildren<SampleHex>(includeInactive: true).OrderBy(tile => tile.Object.LocalPosition.X)];

    private IEnumerable<HexCoverData?> Shown() => Tiles().Select(tile => tile.HexCoverData);
}
