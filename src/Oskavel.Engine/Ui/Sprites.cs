using System.Xml;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Engine.Ui;

/// <summary>Sprites by name. Icons come from content/icons; code adds what it makes itself.</summary>
public static class Sprites
{
    /// <summary>A sprite that was added under this name, or else the icon of this name; a missing one is logged and draws nothing.</summary>
    public static Sprite Get(string name)
    {
        SpriteShelf shelf = Runtime.Current.Static<SpriteShelf>();
        if (!shelf.Named.TryGetValue(name, out Sprite? sprite))
            shelf.Named[name] = sprite = Load(name, shelf.Source);
        return sprite;
    }

    /// <summary>
    /// Draws an icon and discards it, because the first takes far longer than all others. May be called on any thread.
    /// </summary>
    public static void WarmUp(ContentFiles content)
    {
        if (content.List("icons", "*.svg") is not [string first, ..])
            return;

        using Stream? file = content.OpenStream(first);
        _ = new IconSprite(first, file).IsPlain;
    }

    public static bool Exists(string name) =>
        Runtime.Current.Static<SpriteShelf>().Named.ContainsKey(name) || Runtime.Current.Content.Exists(FileOf(name));

    public static void Add(string name, Sprite sprite) => Runtime.Current.Static<SpriteShelf>().Named[name] = sprite;

    /// <summary>
    /// Sets a function that is called for every new name before the icons are searched; it returns null for unknown names.
    /// </summary>
    public static void SetSource(Func<string, Sprite?> source) => Runtime.Current.Static<SpriteShelf>().Source = source;

    /// <summary>The panel of a recipe; equal recipes share one.</summary>
    public static Sprite Panel(PanelShape shape)
    {
        SpriteShelf shelf = Runtime.Current.Static<SpriteShelf>();
        if (!shelf.Panels.TryGetValue(shape, out Sprite? panel))
            shelf.Panels[shape] = panel = new PanelSprite(shape);
        return panel;
    }

    private static Sprite Load(string name, Func<string, Sprite?>? source)
    {
        try
        {
            return source?.Invoke(name) ?? LoadIcon(name);
        }
        // The file is not an SVG, or the authored name is not a valid file name.
        catch (Exception error) when (error is XmlException or ArgumentException)
        {
            Log.Error($"content/{FileOf(name)} can't be shown: {error.Message}");
            return new IconSprite(name, null);
        }
    }

    private static IconSprite LoadIcon(string name)
    {
        using Stream? file = Runtime.Current.Content.OpenStream(FileOf(name));
        return new IconSprite(name, file);
    }

    private static string FileOf(string name) => $"icons/{name}.svg";

    private sealed class SpriteShelf
    {
        public Dictionary<string, Sprite> Named { get; } = [];
        public Func<string, Sprite?>? Source { get; set; }
        public Dictionary<PanelShape, Sprite> Panels { get; } = [];
    }
}
