using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>
/// The effects that a tile throws onto the board around it, at offsets from its cell before it is turned.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Scheme
{
    [JsonProperty("Hexes")]
    private readonly List<Hex> _effectHexes = [];

    public Scheme()
    {
    }

    /// <summary>Keeps the given hexes without copying them.</summary>
    public Scheme(IEnumerable<Hex> effectHexes) => _effectHexes.AddRange(effectHexes);

    public IReadOnlyList<Hex> EffectHexes => _effectHexes;
}
