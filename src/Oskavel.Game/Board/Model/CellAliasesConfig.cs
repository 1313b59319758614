using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Board.Model;

/// <summary>What the tiles are made of that have a name.</summary>
public sealed class CellAliasesConfig
{
    public IReadOnlyList<ConfigItem> Items { get; set; } = [];

    /// <summary>The first item of that name, of whatever biome.</summary>
    public ConfigItem? GetAliasConfigItem(CellAliases alias) => Items.FirstOrDefault(item => item.Alias == alias);

    public sealed class ConfigItem
    {
        public CellAliases Alias { get; set; }
        public BiomeTypes Biome { get; set; }
        public CellSerializableData Data { get; set; } = new();
    }
}
