using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.PublisherSdk.Services;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>Loads the pictures that a layout names.</summary>
public static class RIIPopupUtils
{
    private const int TimeoutSeconds = 30;

    /// <summary>
    /// A source that begins with "http:" or "https:" is downloaded, at every call. Any other names one of the game's icons, such
    /// as "icons/coin" or "res:icons/coin", and is answered at once. The callback gets null when there is no such picture.
    /// </summary>
    /// <param name="runner">A download that ends after it is destroyed is dropped. It may be hidden: views are built hidden.</param>
    public static void LoadSprite(Component runner, string? url, Action<Sprite?>? onLoaded)
    {
        if (string.IsNullOrWhiteSpace(url))
        {
            onLoaded?.Invoke(null);
        }
        else if (url.StartsWith("http:", StringComparison.Ordinal) || url.StartsWith("https:", StringComparison.Ordinal))
        {
            TaskUtils.AvoidUnobserved(LoadSpriteFromUrl(url, sprite =>
            {
                if (runner.Alive())
                    onLoaded?.Invoke(sprite);
            }));
        }
        else
        {
            onLoaded?.Invoke(FindIcon(WithoutPrefix(WithoutPrefix(url, "res:"), "icons/")));
        }
    }

    public static async Task LoadSpriteFromUrl(string url, Action<Sprite?> onLoaded)
    {
        using var network = new NetworkService();
        await network.GetAsByteArray(url, TimeoutSeconds, (file, error) =>
        {
            Texture? texture = file == null ? null : PictureFile.Decode(file, url);
            if (texture == null)
                QuendleDebug.LogError($"Image load failed: {url}\n{(file == null ? error : "The file is no picture.")}, url: {url}");
            onLoaded(texture == null ? null : new TextureSprite(texture));
        });
    }

    internal static string WithoutPrefix(string text, string prefix) =>
        text.StartsWith(prefix, StringComparison.Ordinal) ? text[prefix.Length..] : text;

    private static Sprite? FindIcon(string name)
    {
        try
        {
            return Sprites.Exists(name) ? Sprites.Get(name) : null;
        }
        catch (ArgumentException)
        {
            // The name leads out of the content folder.
            return null;
        }
    }
}
