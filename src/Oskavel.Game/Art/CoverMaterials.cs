using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Art;

/// <summary>The surfaces of a biome in each state of their tiles. All covers share them, so that they are drawn together.</summary>
internal sealed class CoverMaterials(Palette palette)
{
    public IReadOnlyList<CoverSwitcherMaterialData> Land { get; } = StateMaterials.Of(new Material("Landscape"));

    private readonly IReadOnlyList<CoverSwitcherMaterialData> _lake = StateMaterials.Of(Water(palette.DeepWater, palette.Foam));
    private readonly IReadOnlyList<CoverSwitcherMaterialData> _bog = StateMaterials.Of(Water(palette.Bog, palette.Mud));

    public IReadOnlyList<CoverSwitcherMaterialData> WaterOf(CoverTypes cover) => cover == CoverTypes.Swamp ? _bog : _lake;

    private static Material Water(Color deep, Color foam)
    {
        var water = new Material("Water");
        water.Set("_DeepColor", deep);
        water.Set("_FoamColor", foam);
        return water;
    }
}
