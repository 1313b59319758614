/*
 * Draws the outline of a set of tiles or triangles by placing one pooled piece on every edge that
 * has the set on one side only. Both CreateBorders overloads find such edges and pass their ends
 * to Add, which records the piece in _edges. ClearBorders hands the recorded pieces back, so call
 * it before drawing an outline that should replace the last.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Areas;

/// <summary>Outlines tiles or triangles with pooled pieces. Each call adds to what is drawn.</summary>
public sealed class AreaBordersDrawer
{
    private readonly List<HexAreaEdge> _edges = [];

    public void CreateBorders(IReadOnlySet<HexCoord> hexPositions, SceneObject root, ITemplate<HexAreaEdge>? template, float positionY)
    {
        foreach (HexCoord hex in hexPositions)
        {
            for (int side = 0; side < 6; side++)
            {
                // A side shared by two tiles of the set is skipped from both. Two adjacent tiles
                // thus get 12 - 2 = 10 pieces.
                if (!hexPositions.Contains(hex.Neighbor(side)))
                    Add(hex.Corner(side - 1), hex.Corner(side), root, template, positionY);
            }
        }
    }

    public void CreateBorders(IReadOnlySet<TriTile> triTiles, SceneObject root, ITemplate<HexAreaEdge>? template, float positionY)
    {
        foreach (TriTile triangle in triTiles)
        {
            foreach (TriEdge edge in triangle.GetEdges())
            {
                (TriTile left, TriTile right) = edge.GetJoins();
                // An outline edge has just one of its triangles in the set, so it is met once and
                // not drawn twice.
                if (triTiles.Contains(left) && triTiles.Contains(right))
                    continue;

                GridTriEdge ends = edge.GetEndpoints();
                Add(TriGridLayout.One.GetVertexPosition(ends.One), TriGridLayout.One.GetVertexPosition(ends.Two), root, template, positionY);
            }
        }
    }

    public void ClearBorders()
    {
        foreach (HexAreaEdge edge in _edges)
            edge.ReturnToPool();
        _edges.Clear();
    }

    private void Add(Vector2 start, Vector2 end, SceneObject root, ITemplate<HexAreaEdge>? template, float positionY)
    {
        // Without a template nothing is drawn or recorded.
        if (template == null)
            return;

        Quaternion direction = Rotations.LookAlong((end - start).ConvertToVector3());
        _edges.Add(Pool.Instance.CreateObject(template, root, start.ConvertToVector3() with { Y = positionY }, direction)!);
    }
}
