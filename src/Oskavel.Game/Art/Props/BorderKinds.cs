namespace Oskavel.Game.Art.Props;

/// <summary>All that can stand between covers. Biome files name them.</summary>
internal enum BorderKinds
{
    Fence,
    Hedge,
    Wall,
    Shore,
    Shrubs,
    Boulders,
    Path,
}
