/*
 * Keeps one picture, built once from the texture and its part, and hands out that same picture for
 * any requested size or density.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>A texture, or a part of one, as a sprite.</summary>
public sealed class TextureSprite(Texture texture, Rect? part = null) : Sprite(texture.Name)
{
    private readonly Picture _picture = new(texture, part ?? Picture.Whole);

    /// <summary>
    /// A part 0.5 wide and 0.25 high of a 256 by 128 texture gives a size of 128 by 32.
    /// </summary>
    public override Vector2 Size => _picture.Part.Size * new Vector2(_picture.Texture.Width, _picture.Texture.Height);

    public override Picture At(Vector2 size, float density) => _picture;
}
