/*
 * Gives the name key and preview picture of a biome from a list read from JSON. Once the list is
 * deserialised, BiomeFiles.Complete extends it with entries made here. The getters all go through
 * GetBiomeInfo, which logs an error and returns the shared fallback entry when a biome has none.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Levels.LevelMap;

namespace Oskavel.Game.Levels;

/// <summary>What players see and read of each biome.</summary>
public sealed class BiomesInfoConfig
{
    /// <summary>Used for biomes without an entry.</summary>
    public BiomeInfo FallbackBiomeInfo { get; set; } = new();

    public IReadOnlyList<BiomeInfo> BiomeInfos { get; set; } = [];

    public BiomeInfo GetBiomeInfo(BiomeTypes biome)
    {
        // The first entry wins if a biome is listed twice.
        if (BiomeInfos.FirstOrDefault(info => info.BiomeType == biome) is { } found)
            return found;

        Log.Error($"Biome info with type \"{biome}\" was not found.");
        return FallbackBiomeInfo;
    }

    public string GetNameKey(BiomeTypes biome) => GetBiomeInfo(biome).NameKey;

    public Sprite GetPreviewSprite(BiomeTypes biome) => GetBiomeInfo(biome).PreviewSprite;

    public void GetAvailableBiomes(out List<BiomeTypes> biomes) => biomes = [.. BiomeInfos.Select(info => info.BiomeType)];

    /// <summary>
    /// Runs after the properties are filled, so the fallback's name key is already the configured
    /// one when it is copied.
    /// </summary>
    [OnDeserialized]
    private void AddUnlistedBiomes(StreamingContext context) =>
        BiomeInfos = BiomeFiles.Complete(BiomeInfos, info => info.BiomeType,
            (_, biome) => new BiomeInfo { BiomeType = biome, NameKey = FallbackBiomeInfo.NameKey });

    public sealed class BiomeInfo
    {
        public BiomeTypes BiomeType { get; set; }

        /// <summary>The text code of its name.</summary>
        public string NameKey { get; set; } = "";

        /// <summary>A picture of its landscape, unless another is set.</summary>
        [JsonIgnore]
        public Sprite PreviewSprite
        {
            // Taken at the first read and then kept, so BiomeType has to be set before that. A
            // sprite that was set earlier is returned as it is.
            get => field ??= BiomePicture.Take(BiomeType);
            set;
        }
    }
}
