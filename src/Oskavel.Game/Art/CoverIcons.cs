using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Art;

/// <summary>
/// The icons of the covers. All biomes share one set of drawings, in content/icons/covers, and each colours it with its
/// palette: "@Leaf" stands for that colour, "@Leaf+20" for one that is 20 percent lighter. A drawing in the folder of a biome
/// replaces the shared one.
/// </summary>
public static partial class CoverIcons
{
    private const string Gray = "_Gray";

    /// <summary>
    /// The icon of a name such as "WildWest_Forest", or the one in grey, "WildWest_Forest_Gray"; null for other names.
    /// </summary>
    public static Sprite? Find(string name)
    {
        string colored = name.EndsWith(Gray, StringComparison.Ordinal) ? name[..^Gray.Length] : name;
        string[] words = colored.Split('_');
        if (words.Length != 2 || !Enum.TryParse(words[0], out BiomeTypes biome) || BiomeArt.Of(biome) is not { } art
            || !Runtime.Current.Content.Exists(FileOf(biome, words[1])) || Runtime.Current.Content.ReadText(FileOf(biome, words[1])) is not { } drawing)
            return null;

        string svg = Paint().Replace(drawing, paint => $"\"#{ColorOf(paint, art.Palette, colored != name).ToHex()}\"");
        using var file = new MemoryStream(Encoding.UTF8.GetBytes(svg));
        return new IconSprite(name, file);
    }

    private static string FileOf(BiomeTypes biome, string cover) =>
        $"icons/covers/{biome}/{cover}.svg" is var own && Runtime.Current.Content.Exists(own) ? own : $"icons/covers/{cover}.svg";

    private static Color ColorOf(Match paint, Palette palette, bool isGray)
    {
        string name = paint.Groups["name"].Value;
        Color color = name.Length > 0
            ? (Color?)typeof(Palette).GetProperty(name, BindingFlags.Public | BindingFlags.Instance)?.GetValue(palette) ?? Palette.Missing
            : Color.Parse(paint.Groups["fixed"].Value);
        if (int.TryParse(paint.Groups["shade"].Value, out int percent))
            color = Sculptor.Shade(color, percent / 100f);
        if (!isGray)
            return color;

        float light = 0.3f + 0.6f * (0.3f * color.R + 0.59f * color.G + 0.11f * color.B);
        return new Color(light, light, light);
    }

    [GeneratedRegex("""
        "(?:@(?<name>[A-Za-z]+)(?<shade>[+-]\d+)?|\#(?<fixed>[0-9A-Fa-f]{6}))"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Paint();
}
