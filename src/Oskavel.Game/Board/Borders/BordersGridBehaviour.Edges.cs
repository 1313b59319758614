/*
 * Keeps the pieces on edges under the ordered pair of triangles they lie between, so the two sides
 * of one edge are two entries. An update first removes what touches the hex's triangles, in both
 * directions, and then builds it anew from the cells. CreateBorders picks the pairs, and
 * CreateBorder asks for a template and places the piece. Removal has to come first, because a pair
 * that is still in the dictionary is skipped.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Borders;

/// <summary>The scenery on edges: one piece on each side of an edge, as far as the biome has one for the two covers.</summary>
public sealed partial class BordersGridBehaviour
{
    private readonly Dictionary<(TriTile On, TriTile Facing), Border> _borders = [];

    public void UpdateHexBorders(HexCoord hexCoord, bool withTween)
    {
        RemoveHexBorders(hexCoord);
        foreach (TriTile triangle in hexCoord.GetTriangles())
            CreateBorders(triangle, withTween);
    }

    public void RemoveHexBorders(HexCoord hexCoord)
    {
        foreach (TriTile triangle in hexCoord.GetTriangles())
        {
            foreach (TriTile neighbour in triangle.GetNeighbours())
            {
                RemoveBorder((triangle, neighbour));
                RemoveBorder((neighbour, triangle));
            }
        }
    }

    private void RemoveBorder((TriTile, TriTile) edge)
    {
        if (_borders.Remove(edge, out Border? border))
            border.ReturnToPool();
    }

    private void CreateBorders(TriTile triangle, bool withTween)
    {
        if (!TryGetCell(triangle, out TriCell cell))
            return;

        foreach (TriTile neighbour in triangle.GetNeighbours())
        {
            if (!TryGetCell(neighbour, out TriCell there))
            {
                // Rim scenery needs the setting and a spot without any cell. A neighbour that has
                // a cell but is hidden or not yet placed is passed over.
                if (!Config.CanSpawnBordersByEmptyTiles || _gridBehaviour.TryGetTriCell(neighbour, out _))
                    continue;
                there = new TriCell { TriGridPos = neighbour, HexGridPos = neighbour.GetHexCoord(), CoverType = CoverTypes.Empty };
            }

            // A super tile is one thing, whatever it was made of.
            if (cell.CoverRarityType == CoverRarityTypes.SuperPart && there.CoverRarityType == CoverRarityTypes.SuperPart)
                continue;
            CreateBorder(cell, there, withTween, grows: true);
            // With a tween, only the piece on the updated tile grows from nothing; the one across
            // the edge just rises.
            CreateBorder(there, cell, withTween, grows: false);
        }
    }

    private void CreateBorder(in TriCell on, in TriCell facing, bool withTween, bool grows)
    {
        // UpdateAll reaches an edge between two tiles from both sides, and the second visit ends
        // at the key check. Inside one tile a piece stands only where both triangles are TypeA.
        if (_borders.ContainsKey((on.TriGridPos, facing.TriGridPos))
            || !GridExt.CommonEdge(on.TriGridPos, facing.TriGridPos, out TriEdge edge)
            || (on.HexGridPos == facing.HexGridPos && !(on.ShapeType == CoverShapeTypes.TypeA && facing.ShapeType == CoverShapeTypes.TypeA))
            || _coversManager.GetBorderPrefab(_biome, on.CoverType, facing.CoverType) is not { } template)
            return;

        TriGridLayout layout = TriGridLayout.One;
        Vector3 position = layout.GetEdgeCenterPosition(edge).ConvertToVector3();
        Vector2 forward = layout.GetTriangleCenterPosition(facing.TriGridPos) - layout.GetTriangleCenterPosition(on.TriGridPos);
        if (withTween)
            position.Y = Config.SpawnPosY;

        Border border = Pool.Instance.CreateObject(template, _bordersRoot, position, Rotations.LookAlong(forward.ConvertToVector3()))!;
        border.Object.Name = $"{template.Name}({on.TriGridPos}->{facing.TriGridPos})";
        // Rise scales pieces up from zero, so a pooled instance must not depend on the scale it
        // came back with.
        border.Object.LocalScale = Vector3.One;
        _borders[(on.TriGridPos, facing.TriGridPos)] = border;
        ShowSleep(border.Object, IsAsleep(on.TriGridPos));
        if (withTween)
            Rise(border.Object, grows);
    }
}
