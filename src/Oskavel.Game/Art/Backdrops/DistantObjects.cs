using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Art.Backdrops;

internal static class DistantObjects
{
    /// <summary>Adds a child that shows a mesh and takes no part in shadows, so that it neither coarsens nor redraws them.</summary>
    public static SceneObject AddDistant(this SceneObject parent, Mesh mesh, params Material[] materials) =>
        parent.AddChild(mesh.Name)
            .Add(new MeshRenderer { Mesh = mesh, Materials = materials, CastsShadow = false, ReceivesShadow = false, CanBeMerged = false })
            .Object;
}
