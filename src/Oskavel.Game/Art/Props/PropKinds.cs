/*
 * Names the kinds by which Prop.Add chooses a builder. Values follow from position, so LeafTree is
 * 0 and thus the default, and a member inserted between others shifts those after it.
 */
namespace Oskavel.Game.Art.Props;

/// <summary>All that can stand on a cover. Biome files name them.</summary>
internal enum PropKinds
{
    LeafTree,
    Pine,
    FruitTree,
    Cypress,
    Palm,
    Acacia,
    Saguaro,
    PricklyPear,
    Agave,
    DeadTree,
    Bush,
    Tuft,
    Flowers,
    Reeds,
    LilyPads,
    Islet,
    Tumbleweed,

    Rock,
    Peak,
    Mesa,
    Crag,
    Crystals,
    CrystalSplinters,

    Cottage,
    TownHouse,
    Church,
    Windmill,
    Cabin,
    Saloon,
    WaterTower,
    CubeHouse,
    DomeHouse,
    Minaret,
    Tent,

    HayBale,
    Sheep,
    Boat,
    Birds,
    Balloon,
}
