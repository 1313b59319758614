namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>The bonus tiles of a biome. Its art makes a template for each whose cover the biome has.</summary>
public sealed class BonusTilesConfig
{
    public List<BonusTile> BonusTiles { get; set; } = [];
}
