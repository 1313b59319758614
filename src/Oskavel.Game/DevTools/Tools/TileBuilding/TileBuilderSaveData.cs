using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>The choices that the tile builder keeps between uses.</summary>
public sealed class TileBuilderSaveData
{
    [JsonConverter(typeof(WrittenAsNumber))]
    public BiomeTypes Biome { get; set; } = BiomeTypes.Standard;

    public List<CoverTypes>? CoverTypes { get; set; }

    public int TileLevel { get; set; }

    /// <summary>Replaces the converter of <see cref="BiomeTypes"/>, which writes names. It reads both names and numbers.</summary>
    private sealed class WrittenAsNumber : StringEnumConverter
    {
        public override bool CanWrite => false;
    }
}
