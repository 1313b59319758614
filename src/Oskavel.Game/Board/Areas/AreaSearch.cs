using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Areas;

/// <summary>
/// Walks from triangle to triangle of one cover: inside a tile only within one piece, between tiles across any edge with that
/// cover on both sides. Each branch is followed to its end before the next, however long it is.
/// </summary>
internal static class AreaSearch
{
    /// <summary>The origin is collected only when something leads back to it.</summary>
    public static void Collect(
        AreaMap map, CoverTypes cover, TriTile origin, HashSet<TriTile> collected, HashSet<TriTile> visited)
    {
        Stack<(TriTile Triangle, int Next)> way = new([(origin, 0)]);
        while (way.TryPop(out (TriTile Triangle, int Next) step))
        {
            if (!map.TryGetCell(step.Triangle, out TriCell from) || step.Next == 3 + from.Connections.Count)
                continue;

            way.Push((step.Triangle, step.Next + 1));
            TriTile candidate = step.Next < 3 ? step.Triangle.GetNeighbours()[step.Next] : from.Connections[step.Next - 3];
            if (visited.Contains(candidate))
                continue;
            if (!map.TryGetCell(candidate, out TriCell there) || there.CoverType != cover)
            {
                visited.Add(candidate);
                continue;
            }

            // Another piece of the same tile may still be reached through its neighbours.
            if (there.HexGridPos == from.HexGridPos && !from.Connections.Contains(candidate))
                continue;
            visited.Add(candidate);
            collected.Add(candidate);
            way.Push((candidate, 0));
        }
    }
}
