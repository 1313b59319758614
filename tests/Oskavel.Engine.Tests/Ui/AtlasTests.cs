/*
 * Checks that an icon drawn at many large sizes does not keep all the resulting textures in
 * memory, while a repeated request for one size still returns the same texture.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Tests.Ui;

public sealed class AtlasTests
{
    [Fact]
    public void Large_pictures_of_past_sizes_are_forgotten()
    {
        using var game = new TestGame();
        using var drawing = new MemoryStream("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8'><path d='M0 0h8v8z'/></svg>"u8.ToArray());
        var icon = new IconSprite("icon", drawing);
        // The helper is not inlined, so no strong reference to a texture lingers in this method's
        // frame when the collector runs.
        WeakReference[] textures = ShowAtManySizes(icon);
        GC.Collect();
        textures.Count(texture => texture.IsAlive).ShouldBeLessThan(20);
        icon.At(new Vector2(1199, 8), 1).Texture.ShouldBeSameAs(icon.At(new Vector2(1199, 8), 1).Texture);
    }

    // As while a player drags the corner of the window.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference[] ShowAtManySizes(IconSprite icon) =>
        [.. Enumerable.Range(1100, 100).Select(width => new WeakReference(icon.At(new Vector2(width, 8), 1).Texture))];
}
