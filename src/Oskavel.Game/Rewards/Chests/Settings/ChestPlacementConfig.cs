namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>Which chest each placement gives.</summary>
public sealed class ChestPlacementConfig
{
    public ShopPlacement ShopCommonX1 { get; init; } = new();

    public ShopPlacement ShopCommonX10 { get; init; } = new();

    public ShopPlacement ShopRareX1 { get; init; } = new();

    public ShopPlacement ShopRareX10 { get; init; } = new();

    public IReadOnlyList<LevelTypePlacement> LevelChests { get; init; } = [];

    /// <summary>Given when a biome is unlocked.</summary>
    public IReadOnlyList<BiomePlacement> BiomeChests { get; init; } = [];

    /// <summary>Given for a roll in the gallery.</summary>
    public IReadOnlyList<BiomePlacement> GalleryChests { get; init; } = [];
}
