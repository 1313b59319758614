using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>An image that has a picture for each number.</summary>
public sealed class SpriteChangeByIndex : Component
{
    public required Image Image { get; init; }

    public required IReadOnlyList<Sprite> Sprites { get; init; }

    /// <summary>A number without a picture changes nothing.</summary>
    public void SetSprite(int index)
    {
        if (index >= 0 && index < Sprites.Count)
            Image.Sprite = Sprites[index];
    }
}
