using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Art.Landmarks;

/// <summary>A rigid piece of a landmark, with the pieces that are fixed to it.</summary>
/// <param name="Pivot">Where it lies in its parent.</param>
/// <param name="Motion">Null for a part that does not move by itself.</param>
/// <param name="IsLight">It is drawn as translucent light, without a shadow.</param>
internal sealed record LandmarkPart(Mesh Mesh, Matrix4x4 Pivot, Motion? Motion, bool IsLight, IReadOnlyList<LandmarkPart> Children)
{
    /// <summary>Adds the components that move the part, in place of a motion, to each object that shows it.</summary>
    public Action<SceneObject>? AddLife { get; init; }
}
