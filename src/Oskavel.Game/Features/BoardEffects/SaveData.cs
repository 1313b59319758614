using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Cells with effects: all that a board has, or a layout that is put or thrown onto one.</summary>
public sealed class SaveData
{
    public SaveData()
    {
    }

    /// <summary>Holds copies of the given cells.</summary>
    public SaveData(IEnumerable<Hex> hexes) => Hexes.AddRange(hexes.Select(hex => new Hex(hex)));

    public SaveData(SaveData source)
        : this(source.Hexes)
    {
    }

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public List<Hex> Hexes { get; set; } = [];

    public override string ToString() => Hexes.Count == 0 ? "No effects" : string.Join(", ", Hexes);

    [OnDeserialized]
    private void DropNulls(StreamingContext context) => Hexes.RemoveAll(static hex => hex == null);
}
