namespace Oskavel.Game.Art.Recipes;

/// <summary>How a field or a plantation is planted. Biome files name them.</summary>
internal enum CropStyles
{
    /// <summary>Furrows on a field, and nothing on other covers.</summary>
    Usual,

    /// <summary>Terraces of rice, some of them flooded.</summary>
    Paddies,

    /// <summary>Low hedges that run as furrows do.</summary>
    Hedges,
}
