using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>An image that has a colour for each number.</summary>
public sealed class ColorChangeByIndex : Component
{
    public required Image Image { get; init; }

    public required IReadOnlyList<Color> Colors { get; init; }

    /// <summary>A number without a colour changes nothing.</summary>
    public void SetIndex(int index)
    {
        if (index >= 0 && index < Colors.Count)
            Image.Color = Colors[index];
    }

    public void SetLastColor() => SetIndex(Colors.Count - 1);
}
