namespace Oskavel.Game.Generation.Generator;

public enum TileGeneratorStageTypes
{
    Common = 0,

    /// <summary>Special tiles, which are held back for some turns after each other.</summary>
    Features = 1,
}
