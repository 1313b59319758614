/*
 * Puts a mesh on a child of its own, named after the mesh, and returns the child so that callers
 * can turn it apart from the parent.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Board.Looks;

public static class MeshObjects
{
    /// <summary>Adds a child object that shows a mesh.</summary>
    public static SceneObject AddMesh(this SceneObject parent, Mesh mesh, Material material, bool castsShadow = true)
    {
        SceneObject holder = parent.AddChild(mesh.Name);
        holder.Add(new MeshRenderer { Mesh = mesh, Material = material, CastsShadow = castsShadow });
        return holder;
    }
}
