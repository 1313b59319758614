/*
 * Rebuilds the whole fence from pooled poles and rails at each update, instead of working out
 * which borders have changed.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>The fence of a building site: a pole on each corner of the outline and a rail on each border, all facing outwards.</summary>
public sealed class HexAreaConstructionOutline : HexAreaOutlineBase
{
    private static readonly ITemplate<PoolableObject> PoleTemplate = TemplateOf(BlueprintLooks.Pole);
    private static readonly ITemplate<PoolableObject> FenceTemplate = TemplateOf(BlueprintLooks.Fence);

    private readonly List<PoolableObject> _fenceElements = [];

    public override void UpdateFence(HexStroke stroke, SuperTileModel model)
    {
        // Everything goes back to the pool before anything is rented, so the same objects can be
        // used again. The list is then cleared, or the next update would return them twice. An
        // empty stroke leaves no fence.
        foreach (PoolableObject element in _fenceElements)
            element.ReturnToPool();
        _fenceElements.Clear();

        foreach ((HexVertex vertex, Vector2 forward) in stroke.VertexForwards)
            Rent(PoleTemplate, vertex.Position(), forward);
        foreach ((HexBorder border, Vector2 forward) in stroke.BorderForwards)
            Rent(FenceTemplate, border.GetCenterPosition(), forward);
    }

    private static Template<PoolableObject> TemplateOf(Mesh mesh) => new(mesh.Name, root =>
    {
        root.AddMesh(mesh, Surfaces.Solid);
        return root.Add<PoolableObject>();
    });

    private void Rent(ITemplate<PoolableObject> template, Vector2 position, Vector2 forward)
    {
        // X comes first because the angle is counted from the z axis: forward (0, 1) gives 0
        // degrees and (1, 0) gives 90.
        Quaternion outwards = Rotations.AboutY(MathF.Atan2(forward.X, forward.Y) * Rotations.RadiansToDegrees);
        _fenceElements.Add(Pool.Instance.CreateObject(template, Object, position.ConvertToVector3(), outwards)!);
    }
}
