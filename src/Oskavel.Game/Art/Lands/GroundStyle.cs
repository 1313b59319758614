using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Art.Lands;

/// <summary>What the ground of a cover is like.</summary>
/// <param name="Level">How high it lies over the other covers, or how deep below them.</param>
/// <param name="Strip">How much of the ground that all covers share it leaves along other covers; without any it passes softly into it.</param>
/// <param name="Hills">How high it rises within itself.</param>
internal readonly record struct GroundStyle(
    Color Color, float Level = 0, float Strip = 0, float Hills = 0, bool IsAngular = false, bool IsWater = false)
{
    public const float LakeLevel = -0.055f;

    public static GroundStyle Of(CoverTypes cover, Palette palette) => cover switch
    {
        CoverTypes.Field => new GroundStyle(palette.Soil, Level: 0.012f, Strip: 0.045f),
        CoverTypes.Plantation => new GroundStyle(palette.Orchard, Level: 0.012f, Strip: 0.045f),
        CoverTypes.Forest => new GroundStyle(palette.ForestFloor),
        CoverTypes.Town => new GroundStyle(palette.Paving),
        CoverTypes.Water => new GroundStyle(palette.Water, Level: LakeLevel, IsWater: true),
        CoverTypes.Swamp => new GroundStyle(palette.Bog, Level: -0.03f, Strip: 0.05f, IsWater: true),
        CoverTypes.Mountain => new GroundStyle(palette.Scree, Strip: 0.035f, Hills: 0.1f, IsAngular: true),
        CoverTypes.Crystal => new GroundStyle(palette.CrystalGround, Strip: 0.035f, Hills: 0.1f, IsAngular: true),
        CoverTypes.Sand => new GroundStyle(palette.Sand, Hills: 0.07f),
        CoverTypes.Chameleon => new GroundStyle(Color.White), // Its shader paints it.
        _ => new GroundStyle(palette.Meadow),
    };
}
