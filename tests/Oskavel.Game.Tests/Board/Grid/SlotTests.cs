using System.Numerics;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class SlotTests : IDisposable
{
    private readonly BoardTable _table = new();

    private GridBehaviour Board => _table.Board;

    public void Dispose() => _table.Dispose();

    [Fact]
    public void Slots_lie_around_tiles_and_know_what_they_face()
    {
        HexCoverData tile = BoardTable.Tile((CoverTypes.Field, 3), (CoverTypes.Water, 3));
        tile.SextantRotation = 1;
        _table.Play(HexCoord.Zero, tile);

        Board.BoundHexes.Keys.ShouldBe(HexCoord.SingleRing(HexCoord.Zero, 1), ignoreOrder: true);
        Faces(new HexCoord(1, 0)).ShouldBe("3:Water");
        Faces(new HexCoord(0, 1)).ShouldBe("4:Field");

        _table.Play(new HexCoord(1, 0), BoardTable.Tile((CoverTypes.Forest, 6)));
        Board.BoundHexes.Count.ShouldBe(8);
        Faces(new HexCoord(0, 1)).ShouldBe("4:Field 5:Forest");
        // It was there when the second tile was placed; slots that come with a tile count that one too.
        Board.GetBoundHex(new HexCoord(0, 1))!.LifeTime.ShouldBe(2);
        Board.GetBoundHex(new HexCoord(2, 0))!.LifeTime.ShouldBe(1);

        // A point near the edge of the tile is still the tile's.
        Vector3 edge = new HexCoord(-1, 0).WorldPosition() / 2;
        Board.CheckBound(edge * 0.98f).ShouldBeFalse();
        Board.CheckBound(edge * 1.02f).ShouldBeTrue();

        Board.SelectGameHex(new HexCoord(1, 0));
        Board.RemoveCurrentGameHex();
        Faces(new HexCoord(0, 1)).ShouldBe("4:Field");
    }

    [Fact]
    public void Sleeping_and_mystic_tiles_open_no_places_until_they_wake()
    {
        GameHex hex = _table.Put(HexCoord.Zero, BoardTable.Tile((CoverTypes.Field, 6)), HexStates.Mystic);
        Board.RegisterHexCell(hex, isMoving: false, notify: false);
        Board.SavedPlace(hex);
        Board.UpdateAllBoundCells();
        Board.BoundHexes.ShouldBeEmpty();

        hex.SetHexState(HexStates.Active);
        Board.BoundHexes.Count.ShouldBe(6);
    }

    [Fact]
    public void Users_keep_places_open_and_layers_close_them()
    {
        Board.RegisterGridUser(new HexCoord(5, 5), new User());
        Board.BoundHexes.Keys.ShouldBe([new HexCoord(5, 5)]);
        Board.RemoveGridUser(new HexCoord(5, 5));
        Board.BoundHexes.ShouldBeEmpty();

        Board.AddGridLayer(new Layer { IsUnlocked = place => place.Q <= 0, MayHaveSlot = place => place.R <= 0 });
        _table.Play(HexCoord.Zero, BoardTable.Tile((CoverTypes.Field, 6)));
        Board.BoundHexes.Keys.ShouldBe([new HexCoord(-1, 0), new HexCoord(0, -1)], ignoreOrder: true);
    }

    [Fact]
    public void Slots_can_be_used_as_long_as_the_level_has_tiles()
    {
        Session session = _table.StartLevel(new SessionSetup { Biome = BoardTable.Biome, Tiles = 1, ScoreToWin = 100 });
        BoundHex slot = Board.GetBoundHex(Board.StartGridPosition).ShouldNotBeNull();
        slot.State.ShouldBe(BoundHex.States.Bouncing);

        session.ChangeResource(SessionResourceTypes.Tiles, -1);
        (Board.Mode.Value, slot.State).ShouldBe((GridModes.ReadOnly, BoundHex.States.Disabled));
        session.ChangeResource(SessionResourceTypes.Tiles, 3);
        (Board.Mode.Value, slot.State).ShouldBe((GridModes.Creating, BoundHex.States.Bouncing));

        Board.ChangeMode(GridModes.Editor);
        Board.ChangeMode(GridModes.Creating);
        Board.Mode.Value.ShouldBe(GridModes.Editor);
        Board.CreateBoundHex(new HexCoord(9, 9), 0, 0);
        Board.GetBoundHex(new HexCoord(9, 9)).ShouldBeNull();
    }

    private string Faces(HexCoord place)
    {
        BoundHex slot = Board.GetBoundHex(place).ShouldNotBeNull();
        return string.Join(' ', Enumerable.Range(0, 6).Where(side => slot.GetCover(side, out _)).Select(side => $"{side}:{slot.CoverScheme[side]}"));
    }

    private sealed class User : IGridUser
    {
        public IEnumerable<HexCoord> GetAllUserHexes() => [];
        public CoverTypes GetCoverTypeInWorldPos(HexCoord worldHexCoord) => CoverTypes.Any;
    }
}
