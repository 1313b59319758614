using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Bench.Bounds;

/// <summary>A round board that is laid turn by turn in a level without an end.</summary>
internal sealed class LargeBoard
{
    private static readonly HexCoord[] Places = [HexCoord.Zero, .. HexCoord.AreaRing(HexCoord.Zero, 20)];

    private readonly LateGame _game;
    private readonly bool _isOneArea;
    private readonly List<CoverTypes> _covers;
    private readonly GridBehaviour _board;
    private readonly TilesHand _hand;

    /// <param name="isOneArea">True makes nearly all the land one area, which every new tile joins. False makes patches.</param>
    /// <param name="hasBuildings">Adds two workshops and two quests. An area with one lights up under the pending tile.</param>
    public LargeBoard(LateGame game, int tiles, bool isOneArea = false, bool hasBuildings = true)
    {
        (_game, _isOneArea, _covers) = (game, isOneArea, game.StartOpenLevel());
        (_board, _hand) = (game.World.Require<GridBehaviour>(), game.World.Require<TilesHand>());
        game.Manager.SilentResourcesCollect = true;
        while (Tiles < tiles)
        {
            Place(Tiles switch
            {
                9 or 19 when hasBuildings => game.World.Require<ProductionSimpleManager>().GenerateForcedByCoverType(NextCover()),
                29 or 39 when hasBuildings => game.World.Require<QuestManager>().GenerateForcedByCoverType(NextCover()),
                _ => null,
            });
        }

        game.Manager.SilentResourcesCollect = false;
        game.Settle();
    }

    public int Tiles { get; private set; }

    /// <summary>Plays a whole turn. The tile takes the place of the hand's current one, so that the generator has to make a new one.</summary>
    /// <param name="whilePending">Runs between putting the tile down and confirming it.</param>
    public void Place(HexCoverData? tile = null, Action? whilePending = null)
    {
        tile ??= PlacingTiles.Tile(NextCover());
        if (_hand.GetCurrentTile() is { } current)
            _hand.RemoveCoverData(current.UniqId);
        _hand.AddTileToHead(tile);
        if (!_game.Manager.CreateHex(Places[Tiles].WorldPosition(), tile, sextantRotation: 0, isMoving: false))
            throw new InvalidOperationException($"There is no free slot at {Places[Tiles]}.");
        whilePending?.Invoke();
        _game.Manager.ApplyGameHexManipulation();
        Tiles++;
    }

    public void RemoveLast()
    {
        _board.SelectGameHex(Places[--Tiles]);
        _board.RemoveCurrentHex(isRemoving: true);
    }

    private CoverTypes NextCover()
    {
        // The generator needs each of the level's covers on the board.
        if (Tiles < _covers.Count)
            return _covers[Tiles];

        HexCoord place = Places[Tiles];
        return _isOneArea ? CoverTypes.Field : _covers[((place.Q + 30) / 3 + 2 * ((place.R + 30) / 3)) % _covers.Count];
    }
}
