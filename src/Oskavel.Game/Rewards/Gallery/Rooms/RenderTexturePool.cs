using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Rewards.Gallery.Rooms;

/// <summary>A limited number of square textures that previews share by index. Each is made on first use.</summary>
public sealed class RenderTexturePool(string name, int count, int size)
{
    private readonly RenderTexture?[] _textures = new RenderTexture?[count];

    /// <summary>Returns null for an index beyond the pool.</summary>
    public RenderTexture? this[int index] => index < count ? _textures[index] ??= new RenderTexture(size, size, $"{name} {index}") : null;
}
