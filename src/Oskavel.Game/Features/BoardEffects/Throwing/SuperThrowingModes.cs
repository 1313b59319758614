using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Features.BoardEffects.Throwing;

/// <summary>What a finished super tile throws. Records hold the name.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum SuperThrowingModes
{
    /// <summary>Rewards that grow with its number of hexes.</summary>
    SizeBased = 0,

    /// <summary>Its own layout, or a fallback.</summary>
    Predefined = 1,
}
