using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Board.Looks;

/// <summary>Holds the meshes of the clouds over hidden tiles. It has no behaviour.</summary>
public sealed class GameHexCloudDrawer : Component
{
    public Mesh? Mesh { get; set; }

    public Mesh? CloudMesh { get; set; }

    public MeshRenderer? CloudMeshRenderer { get; set; }
}
