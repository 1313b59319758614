using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Art;

/// <summary>
/// A cover that is made from its recipe. Its meshes are made when it is first shown, or ahead of that, and shared by all that
/// show it.
/// </summary>
internal sealed class CoverTemplate : ITemplate<Cover>
{
    private readonly Func<Cover> _author;
    private readonly CoverMaterials _materials;
    private readonly Lazy<CoverMeshes> _meshes;

    public CoverTemplate(string name, Func<Cover> author, Func<Cover, CoverMeshes> sculpt, CoverMaterials materials)
    {
        (Name, _author, _materials) = (name, author, materials);
        Prototype = new SceneObject(name).Add(author());
        _meshes = new Lazy<CoverMeshes>(() => sculpt(Prototype));
    }

    public string Name { get; }

    /// <summary>Only what it is authored with: the index reads that of thousands.</summary>
    public Cover Prototype { get; }

    /// <summary>The meshes, from any thread.</summary>
    public CoverMeshes Meshes => _meshes.Value;

    public Cover Create(SceneObject? parent = null, Action<Cover>? setUp = null)
    {
        var root = new SceneObject(Name);
        Cover cover = root.Add(_author());
        AddPart(root, Meshes.Land, _materials.Land);
        if (Meshes.Water != null)
            AddPart(root, Meshes.Water, _materials.WaterOf(cover.CoverType));
        setUp?.Invoke(cover);

        if (parent != null)
            parent.AddChild(root);
        else
            Runtime.Current.World.Scene.Add(root);
        return cover;
    }

    private static void AddPart(SceneObject root, Mesh mesh, IReadOnlyList<CoverSwitcherMaterialData> materials)
    {
        SceneObject part = root.AddChild(mesh.Name);
        part.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Material = materials[0].Material;
        });
        part.Add(new CoverMaterialSwitcher { FieldMaterials = materials });
    }
}
