/*
 * Turns a prop kind into geometry by choosing the one method that builds it and running that
 * method on the given sculptor. The builders share one signature, a sculptor in and nothing out,
 * so a single table can hold them, and what they make is found in the sculptor afterwards. Nothing
 * is stored here, and neither place nor palette is chosen here: the caller must have set up the
 * sculptor before the call.
 */
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>Makes a prop of each kind, at the place that the sculptor is set to.</summary>
internal static class Prop
{
    /// <summary>
    /// Adds to whatever the sculptor already holds and returns nothing. Kinds differ in how many
    /// random draws they take, so swapping one kind for another can also change the props made
    /// after it from the same Random.
    /// </summary>
    public static void Add(PropKinds kind, Sculptor sculptor)
    {
        // The switch only selects a method and does not run it. A new kind needs both a member in
        // PropKinds and an arm here. Because the last arm accepts any value, the compiler does not
        // point out a kind that was left out; it shows up as an exception when such a prop is
        // first asked for.
        Action<Sculptor> make = kind switch
        {
            PropKinds.LeafTree => Trees.LeafTree,
            PropKinds.Pine => Trees.Pine,
            PropKinds.FruitTree => Trees.FruitTree,
            PropKinds.Cypress => Trees.Cypress,
            PropKinds.Palm => Trees.Palm,
            PropKinds.Acacia => Trees.Acacia,
            PropKinds.DeadTree => Trees.DeadTree,
            PropKinds.Saguaro => DesertPlants.Saguaro,
            PropKinds.PricklyPear => DesertPlants.PricklyPear,
            PropKinds.Agave => DesertPlants.Agave,
            PropKinds.Tumbleweed => DesertPlants.Tumbleweed,
            PropKinds.Bush => Plants.Bush,
            PropKinds.Patch => Plants.Patch,
            PropKinds.Tuft => Plants.Tuft,
            PropKinds.Flowers => Plants.Flowers,
            PropKinds.Reeds => Plants.Reeds,
            PropKinds.LilyPads => Plants.LilyPads,
            PropKinds.Islet => Plants.Islet,
            PropKinds.Spruce => NordicNature.Spruce,
            PropKinds.Birch => NordicNature.Birch,
            PropKinds.BerryBush => NordicNature.BerryBush,
            PropKinds.Snowdrift => NordicNature.Snowdrift,
            PropKinds.SnowyRock => NordicNature.SnowyRock,
            PropKinds.Floes => NordicNature.Floes,
            PropKinds.Iceberg => NordicNature.Iceberg,
            PropKinds.RedCottage => NordicHouses.RedCottage,
            PropKinds.MerchantHouse => NordicHouses.MerchantHouse,
            PropKinds.StaveChurch => NordicHouses.StaveChurch,
            PropKinds.Lavvu => NordicHouses.Lavvu,
            PropKinds.StreetLamp => NordicHouses.StreetLamp,
            PropKinds.Reindeer => NordicLife.Reindeer,
            PropKinds.Snowman => NordicLife.Snowman,
            PropKinds.Villager => NordicLife.Villager,
            PropKinds.Haystack => NordicLife.Haystack,
            PropKinds.Woodpile => NordicLife.Woodpile,
            PropKinds.Longboat => NordicLife.Longboat,
            PropKinds.Dune => Rocks.Dune,
            PropKinds.Rock => Rocks.Rock,
            PropKinds.Peak => Rocks.Peak,
            PropKinds.Mesa => Rocks.Mesa,
            PropKinds.Crag => Rocks.Crag,
            PropKinds.Crystals => Rocks.Crystals,
            PropKinds.CrystalSplinters => Rocks.CrystalSplinters,
            PropKinds.Garden => Houses.Garden,
            PropKinds.Cottage => Houses.Cottage,
            PropKinds.TownHouse => Houses.TownHouse,
            PropKinds.Church => Houses.Church,
            PropKinds.Well => Stoneworks.Well,
            PropKinds.Lighthouse => Stoneworks.Lighthouse,
            PropKinds.Pyramid => Stoneworks.Pyramid,
            PropKinds.Cabin => WesternHouses.Cabin,
            PropKinds.Saloon => WesternHouses.Saloon,
            PropKinds.WaterTower => WesternHouses.WaterTower,
            PropKinds.CubeHouse => DesertHouses.CubeHouse,
            PropKinds.DomeHouse => DesertHouses.DomeHouse,
            PropKinds.Minaret => DesertHouses.Minaret,
            PropKinds.Tent => DesertHouses.Tent,
            PropKinds.HayBale => Life.HayBale,
            PropKinds.Sheep => Life.Sheep,
            PropKinds.Bison => Life.Bison,
            PropKinds.Camel => Life.Camel,
            PropKinds.Boat => Life.Boat,
            PropKinds.Birds => Life.Birds,
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
        };
        // Reached only once a builder has been found, so a kind without an arm throws before
        // anything has been added to the sculptor.
        make(sculptor);
    }
}
