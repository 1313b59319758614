using Newtonsoft.Json;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Shell;

/// <summary>A table of colours for each type of levels, which a remote setting can override for each biome.</summary>
public sealed class SessionEnvironmentConfig
{
    private static readonly Color MissingColor = new(1, 0, 1);

    [JsonIgnore]
    public Material? BoundHexLockedMaterial { get; set; }

    [JsonIgnore]
    public Material? BoundHexLockedCrossMaterial { get; set; }

    [JsonIgnore]
    public Material? BoundHexPinMaterial { get; set; }

    public IReadOnlyList<EnvironmentData> Configuration { get; set; } = [];

    public EnvironmentData? GetLevelTypeConfiguration(LevelTypes levelType) => Configuration.FirstOrDefault(data => data.LevelType == levelType);

    /// <summary>The remote colour, else the authored one, else magenta.</summary>
    public Color GetColor(BiomeTypes biomeType, LevelTypes levelType, SessionColorTypes colorType) =>
        HasOverrides(biomeType, levelType, colorType, out Color color)
            ? color
            : Find(Configuration.Where(data => data.LevelType == levelType).SelectMany(data => data.Colors), colorType) ?? MissingColor;

    /// <summary>Looks for a remote colour; the level type plays no part. Without one, the colour is magenta.</summary>
    public bool HasOverrides(BiomeTypes biomeType, LevelTypes levelType, SessionColorTypes colorType, out Color color)
    {
        List<EnvironmentColorsOverrideData> overrides =
            RemoteRecords.Read<List<EnvironmentColorsOverrideData>>(QuendleExt.Remote?.session_environment_colors_override) ?? [];
        Color? found = Find(overrides.Where(data => data.BiomeTypes == biomeType).SelectMany(data => data.ColorDatas), colorType);
        color = found ?? MissingColor;
        return found != null;
    }

    private static Color? Find(IEnumerable<EnvironmentColorData> colors, SessionColorTypes type) =>
        colors.FirstOrDefault(data => data.Type == type)?.Color;
}
