/*
 * Keeps at most one piece for each vertex. An update collects the vertexes of a hex's triangles,
 * clears each one and looks up a piece again from the six triangles that touch it. Corners are
 * shared, so updating one tile also refreshes the pieces it has in common with its neighbours.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Borders;

/// <summary>The scenery on the centres and corners of tiles, where the biome has something for the six covers around.</summary>
public sealed partial class BordersGridBehaviour
{
    private readonly Dictionary<TriVertex, Intersection> _intersections = [];

    public void UpdateHexIntersections(HexCoord hexCoord, bool withTween)
    {
        foreach (TriVertex vertex in VertexesOf([.. hexCoord.GetTriangles()]))
        {
            // CreateIntersection overwrites the entry without looking, so a piece left here would
            // drop out of the dictionary and never return to the pool.
            RemoveIntersection(vertex);
            CreateIntersection(vertex, GridExt.IsTriVertexInsideHex(vertex, hexCoord), withTween);
        }
    }

    private static HashSet<TriVertex> VertexesOf(IEnumerable<TriTile> triangles)
    {
        // The set drops repeats: the six triangles of a hex name 18 corners, but only 7 distinct
        // vertexes, the centre and six around it.
        HashSet<TriVertex> vertexes = [];
        foreach (TriTile triangle in triangles)
        {
            foreach (TriVertex vertex in triangle.GetVertexes())
                vertexes.Add(vertex);
        }

        return vertexes;
    }

    /// <summary>
    /// One sleeping tile is enough. A corner piece therefore wakes only when none of the tiles
    /// around it sleeps.
    /// </summary>
    private bool IsAsleep(TriVertex vertex)
    {
        foreach (TriTile triangle in vertex.GetTouches())
        {
            if (IsAsleep(triangle))
                return true;
        }

        return false;
    }

    private void RemoveIntersection(TriVertex vertex)
    {
        if (_intersections.Remove(vertex, out Intersection? intersection))
            intersection.ReturnToPool();
    }

    private void CreateIntersection(TriVertex vertex, bool isInternal, bool withTween)
    {
        InlineArray6<TriTile> triangles = vertex.GetTouches();
        var around = new CoverScheme();
        for (int i = 0; i < 6; i++)
        {
            // The index ties each cover to its direction around the vertex, which the turn found
            // below relies on. With the setting on, a hidden or moving tile counts as Empty here
            // too.
            if (TryGetCell(triangles[i], out TriCell cell))
                around.SetCover(i, cell.CoverType, cell.ShapeType);
            else if (Config.CanSpawnBordersByEmptyTiles)
                around.SetCover(i, CoverTypes.Empty, CoverShapeTypes.TypeA);
        }

        if (_coversManager.GetIntersectionPrefab(_biome, isInternal, around, out int turn) is not { } template)
            return;

        Vector3 position = TriGridLayout.One.GetVertexPosition(vertex).ConvertToVector3();
        Quaternion rotation = Rotations.AboutY(HexExt.SextantRotationToEuler(turn));
        Intersection intersection = Pool.Instance.CreateObject(template, _intersectionsRoot, position, rotation)!;
        _intersections[vertex] = intersection;
        ShowSleep(intersection.Object, IsAsleep(vertex));
        if (withTween)
            Rise(intersection.Object, grows: false);
    }
}
