using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Geometry;

/// <summary>
/// Draws a set of hexes as one flat shape with an outline. The outline exists twice, once for each look of the area, below
/// roots that the owner switches.
/// </summary>
public class HexAreaDrawer : Component
{
    private readonly List<HexAreaEdge> _edges = [];
    private HashSet<HexCoord> _positions = [];

    /// <summary>The height of the outline in the world.</summary>
    public float Height { get; init; } = -0.15f;

    public ITemplate<HexAreaEdge>? InactiveEdgeTemplate { get; init; }
    public ITemplate<HexAreaEdge>? ActiveEdgeTemplate { get; init; }
    public required SceneObject InactiveVisualRoot { get; init; }
    public required SceneObject ActiveVisualRoot { get; init; }

    /// <summary>Shows the shape itself.</summary>
    public required MeshRenderer Area { get; init; }

    /// <summary>Draws an area in place of the one before. The pivot moves the shape, but not its outline.</summary>
    public void Create(IReadOnlyCollection<HexCoord> hexPositions, Vector2 pivot)
    {
        _positions = [.. hexPositions];
        foreach (HexAreaEdge edge in _edges)
            edge.ReturnToPool();
        _edges.Clear();

        OnMeshCreated(MeshGenerator.GetHexesMesh(hexPositions, GetBoundPoints(), pivot, isMappedToWorld: false));
        CreateBorders(hexPositions, InactiveVisualRoot, InactiveEdgeTemplate);
        CreateBorders(hexPositions, ActiveVisualRoot, ActiveEdgeTemplate);
    }

    /// <summary>The corners on the outline of the area.</summary>
    public HashSet<TriVertex> GetBoundPoints()
    {
        HashSet<TriVertex> points = [];
        foreach (HexCoord hex in _positions)
        {
            for (int side = 0; side < 6; side++)
            {
                if (_positions.Contains(hex.Neighbor(side)))
                    continue;

                GridExt.GetCommonEdge(hex.GetTriGridPos(side), hex.GetOuterNeighborTriGridPos(side), out GridTriEdge edge);
                points.Add(edge.One);
                points.Add(edge.Two);
            }
        }

        return points;
    }

    protected virtual void OnMeshCreated(Mesh mesh) => Area.Mesh = mesh;

    private void CreateBorders(IReadOnlyCollection<HexCoord> hexPositions, SceneObject root, ITemplate<HexAreaEdge>? template)
    {
        if (template == null)
            return;

        foreach (HexCoord hex in hexPositions)
        {
            for (int side = 0; side < 6; side++)
            {
                if (_positions.Contains(hex.Neighbor(side)))
                    continue;

                Vector3 start = hex.Corner(side - 1).ConvertToVector3(), end = hex.Corner(side).ConvertToVector3();
                _edges.Add(Pool.Instance.CreateObject(
                    template, root, start + new Vector3(0, Height, 0), Rotations.LookAlong(end - start))!);
            }
        }
    }
}
