using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Art;

/// <summary>The surfaces of a biome in each state of their tiles. All covers share them, so that they are drawn together.</summary>
internal sealed class CoverMaterials(Palette palette)
{
    private readonly IReadOnlyList<CoverSwitcherMaterialData> _land = StateMaterials.Of(new Material("Landscape"));
    private readonly IReadOnlyList<CoverSwitcherMaterialData> _building =
        StateMaterials.Of(new Material("Landscape", "Building") { Color = new Color(1.15f, 1.13f, 1.09f) });

    private readonly IReadOnlyList<CoverSwitcherMaterialData> _lake = StateMaterials.Of(Water(palette.DeepWater, palette.Foam));
    private readonly IReadOnlyList<CoverSwitcherMaterialData> _bog = StateMaterials.Of(Water(palette.Bog, palette.Mud));
    private readonly IReadOnlyList<CoverSwitcherMaterialData> _chameleon = StateMaterials.Of(new Material("Chameleon"));

    /// <summary>Of all that is solid, where no state changes it.</summary>
    public Material Land => _land[0].Material;

    public Material Lake => _lake[0].Material;

    /// <summary>Shows a cover's meshes below its object, and lets them follow its state.</summary>
    public void AddLook(SceneObject root, CoverTypes cover, CoverMeshes meshes)
    {
        SceneObject land = AddPart(root, meshes.Land, cover == CoverTypes.Chameleon ? _chameleon : _land);
        if (meshes.Props.Count > 0)
            root.Add(new Clearing(land.Get<MeshRenderer>()!, meshes.Props));
        if (meshes.Water != null)
            AddPart(root, meshes.Water, cover == CoverTypes.Swamp ? _bog : _lake);
    }

    /// <summary>Shows a production building or a landmark, a little brighter than the land so that it stands out.</summary>
    /// <returns>The object that shows it.</returns>
    public SceneObject AddBuilding(SceneObject root, Mesh mesh) => AddPart(root, mesh, _building);

    /// <summary>Shows a part of a building that moves in every frame.</summary>
    public void AddMovingPart(SceneObject root, Mesh mesh, bool castsShadow)
    {
        SceneObject part = root.AddChild(mesh.Name);
        part.Add(new MeshRenderer { Mesh = mesh, Material = _building[0].Material, CastsShadow = castsShadow, MovesInPlace = true });
        part.Add(new CoverMaterialSwitcher { FieldMaterials = _building });
    }

    /// <summary>Shows the scenery between covers, whose state its owner switches.</summary>
    public void AddLook(SceneObject root, CoverMeshes meshes)
    {
        AddPart(root, meshes.Land, _land);
        if (meshes.Water != null)
            root.AddMesh(meshes.Water, Lake, castsShadow: false).Add(new CoverMaterialSwitcher { FieldMaterials = _lake });
    }

    private static SceneObject AddPart(SceneObject root, Mesh mesh, IReadOnlyList<CoverSwitcherMaterialData> materials) =>
        root.AddMesh(mesh, materials[0].Material).Add(new CoverMaterialSwitcher { FieldMaterials = materials }).Object;

    private static Material Water(Color deep, Color foam)
    {
        var water = new Material("Water");
        water.Set("_DeepColor", deep);
        water.Set("_FoamColor", foam);
        return water;
    }
}
