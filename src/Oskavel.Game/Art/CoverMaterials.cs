using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Art;

/// <summary>The surfaces of a biome in each state of their tiles. All covers share them, so that they are drawn together.</summary>
internal sealed class CoverMaterials(Palette palette)
{
    private readonly IReadOnlyList<CoverSwitcherMaterialData> _land = StateMaterials.Of(new Material("Landscape"));
    private readonly IReadOnlyList<CoverSwitcherMaterialData> _lake = StateMaterials.Of(Water(palette.DeepWater, palette.Foam));
    private readonly IReadOnlyList<CoverSwitcherMaterialData> _bog = StateMaterials.Of(Water(palette.Bog, palette.Mud));

    /// <summary>Of all that is solid, where no state changes it.</summary>
    public Material Land => _land[0].Material;

    public Material Lake => _lake[0].Material;

    /// <summary>Shows a cover's meshes below its object, and lets them follow its state.</summary>
    public void AddLook(SceneObject root, CoverTypes cover, CoverMeshes meshes)
    {
        AddPart(root, meshes.Land, _land);
        if (meshes.Water != null)
            AddPart(root, meshes.Water, cover == CoverTypes.Swamp ? _bog : _lake);
    }

    /// <summary>Shows something that has no state.</summary>
    public void AddLook(SceneObject root, CoverMeshes meshes)
    {
        root.AddMesh(meshes.Land, Land);
        if (meshes.Water != null)
            root.AddMesh(meshes.Water, Lake, castsShadow: false);
    }

    private static void AddPart(SceneObject root, Mesh mesh, IReadOnlyList<CoverSwitcherMaterialData> materials) =>
        root.AddMesh(mesh, materials[0].Material).Add(new CoverMaterialSwitcher { FieldMaterials = materials });

    private static Material Water(Color deep, Color foam)
    {
        var water = new Material("Water");
        water.Set("_DeepColor", deep);
        water.Set("_FoamColor", foam);
        return water;
    }
}
