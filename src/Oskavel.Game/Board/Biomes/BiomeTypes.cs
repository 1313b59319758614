using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Board.Biomes;

/// <summary>The look of a level. Records hold its name; an older number is read too.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum BiomeTypes
{
    ModernCasual = 0,
    WildWest = 1,
    MiddleEast = 2,
    Europe = 3,
    WestSummer = 4,
    Simple = 5,
    Universe = 6,
    Scandinavia = 7,
    Standard = 8,
    Japan = 9,
    Hawaii = 10,
    Greece = 11,
    Texas = 12,
    China = 13,
    India = 14,
    CandyLand = 15,
}
