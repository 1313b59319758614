using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>
/// The effects that a tile drops onto the board around it, at offsets from its cell before it is turned.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Scheme
{
    [JsonProperty("Hexes", NullValueHandling = NullValueHandling.Ignore)]
    private readonly List<Hex> _effectHexes = [];

    public Scheme()
    {
    }

    /// <summary>Keeps the given hexes without copying them.</summary>
    public Scheme(IEnumerable<Hex> effectHexes) => _effectHexes.AddRange(effectHexes);

    public IReadOnlyList<Hex> EffectHexes => _effectHexes;

    public void AddHex(Hex hex) => _effectHexes.Add(hex);

    [OnDeserialized]
    private void DropNulls(StreamingContext context) => _effectHexes.RemoveAll(static hex => hex == null);
}
