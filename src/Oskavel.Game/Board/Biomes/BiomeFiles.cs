using Oskavel.Engine.App;

namespace Oskavel.Game.Board.Biomes;

/// <summary>The game has a biome when content/biomes holds a file of its name.</summary>
public static class BiomeFiles
{
    public static string NameOf(BiomeTypes biome) => $"biomes/{biome}.json";

    public static bool Exists(BiomeTypes biome) => Runtime.Current.Content.Exists(NameOf(biome));

    /// <summary>Returns a configuration's entries, followed by one for every biome that has a file but no entry.</summary>
    /// <param name="likeFirst">Makes a missing entry from the first authored one.</param>
    public static List<T> Complete<T>(IReadOnlyList<T> authored, Func<T, BiomeTypes> biomeOf, Func<T, BiomeTypes, T> likeFirst) =>
        authored.Count == 0
            ? []
            : [.. authored, .. Enum.GetValues<BiomeTypes>().Except(authored.Select(biomeOf)).Where(Exists).Select(biome => likeFirst(authored[0], biome))];
}
