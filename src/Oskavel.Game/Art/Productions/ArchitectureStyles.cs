namespace Oskavel.Game.Art.Productions;

/// <summary>How a biome builds its productions. Biome files name them.</summary>
internal enum ArchitectureStyles
{
    Timber,
    Nordic,
    City,
    Frontier,
    Desert,
    Japanese,
}
