using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Tests.Board;
using R3;

namespace Oskavel.Game.Tests.Board.Model;

public sealed class GameHexTests : IDisposable
{
    private readonly BoardTable _table = new(BoardTable.Template(CoverTypes.Forest, 6, "Wood", "Forest"));

    public void Dispose() => _table.Dispose();

    [Fact]
    public void A_tile_comes_to_the_board_and_is_placed()
    {
        HexCoverData tile = BoardTable.Tile((CoverTypes.Forest, 6));
        GameHex hex = _table.Put(new HexCoord(1, 0), tile);
        List<bool> placed = [];
        hex.OnAfterPlacedManuallyAsObservable().Subscribe(placed.Add);

        hex.HexPlace.Value.ShouldBe(HexPlaces.Placing);
        _table.Game.Play(0.5f);
        hex.Place(byUser: true);
        _table.Game.Play(0.5f);

        hex.HexPlace.Value.ShouldBe(HexPlaces.Field);
        placed.ShouldBe([true]);
        hex.VisualTransform.Parent.ShouldBe(hex.Object);
        hex.VisualTransform.LocalPosition.ShouldBe(default);
        hex.VisualTransform.LocalScale.ShouldBe(System.Numerics.Vector3.One);
    }
}
