using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Node = (Oskavel.Game.Board.Geometry.HexCoord Place, byte Sides);

namespace Oskavel.Game.Features.NavMeshQuests.Tools;

/// <summary>Finds the fewest empty places that must be filled with a cover to join two tiles.</summary>
internal sealed class WayPlanner(GridBehaviour board)
{
    /// <summary>A way with more empty places than this counts as closed.</summary>
    public const int MostGaps = 12;

    /// <summary>A tile that the search treats as placed, with its rotation in sextants.</summary>
    public (HexCoord Place, HexCoverData Tile, int Rotation)? Trial { get; set; }

    /// <summary>The empty places of the cheapest way, or null when there is no way.</summary>
    public List<HexCoord>? FindGaps(HexCoord from, HexCoord to, CoverTypes cover)
    {
        Node start = (from, HexExt.FullPattern);
        var cameFrom = new Dictionary<Node, Node> { [start] = start };
        var queue = new PriorityQueue<Node, int>([(start, 0)]);
        while (queue.TryDequeue(out Node node, out int gaps) && gaps <= MostGaps)
        {
            if (node.Place == to)
                return TraceGaps(node, cameFrom);

            for (int side = 0; side < 6; side++)
            {
                if ((node.Sides >> side & 1) == 0)
                    continue;

                HexCoord place = node.Place.Neighbor(side);
                Node next = (place, GetExits(place, HexCoord.OppositeNeighborIndex(side), cover));
                if (next.Sides != 0 && cameFrom.TryAdd(next, node))
                    queue.Enqueue(next, IsEmpty(place) ? gaps + 1 : gaps);
            }
        }

        return null;
    }

    private bool IsEmpty(HexCoord place) => place != Trial?.Place && !board.IsGameHexExists(place);

    /// <summary>The sides by which a way that enters a place at one side can leave it, one bit each.</summary>
    private byte GetExits(HexCoord place, int side, CoverTypes cover)
    {
        if (Trial is { } trial && trial.Place == place)
            return GetExits(trial.Tile, trial.Rotation, side, cover);
        if (board.GetGameHex(place)?.HexCoverData is { } tile)
            return GetExits(tile, tile.SextantRotation, side, cover);

        bool isFree = !board.IsAnyHexExists(place) && board.IsGridPosUnlocked(place) && board.GetGridUser(place) == null;
        return isFree ? HexExt.FullPattern : (byte)0;
    }

    private static byte GetExits(HexCoverData tile, int rotation, int side, CoverTypes cover)
    {
        int turn = (rotation % 6 + 6) % 6;
        return tile.GetElement((side - turn + 6) % 6) is { } piece && piece.CoverType == cover ? HexExt.RotatePattern(piece.Pattern, turn) : (byte)0;
    }

    private List<HexCoord> TraceGaps(Node end, Dictionary<Node, Node> cameFrom)
    {
        List<HexCoord> gaps = [];
        for (Node node = end; cameFrom[node] != node; node = cameFrom[node])
        {
            if (IsEmpty(node.Place))
                gaps.Add(node.Place);
        }

        return gaps;
    }
}
