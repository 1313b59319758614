using Newtonsoft.Json;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>A biome's own views of effect cells. A null template leaves the choice to the next more general entry.</summary>
public sealed class BiomeSettings : CellViews
{
    public BiomeTypes Biome { get; set; }

    public List<LevelTypeConfig> LevelTypeConfigs { get; set; } = [];

    public sealed class LevelTypeConfig : CellViews
    {
        public LevelTypes LevelType { get; set; }

        public Color LockWithKeysTextColor { get; set; } = Color.White;

        public Color LockWithTurnsTextColor { get; set; } = Color.White;

        [JsonIgnore]
        public Material? LockWithTurnsIconMaterial { get; set; }
    }
}
