using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Lays its children out in rows, each in the middle of its own, and makes them smaller when there are many.</summary>
public sealed class AutoFlexibleLayoutScaleResizable : Component
{
    /// <summary>The side of a child at scale 1.</summary>
    public float BaseSize { get; init; } = 150;

    public float BigScale { get; init; } = 1;
    public float SmallScale { get; init; } = 0.66f;

    /// <summary>From that many children on they are small.</summary>
    public int ScaleThreshold { get; init; } = 4;

    public int MaxRowCount { get; set; } = 4;

    /// <summary>Asks the layout above for the height that the rows need.</summary>
    public bool AutoResize { get; init; } = true;

    public float HorizontalSpacing { get; init; } = 20;
    public float VerticalSpacing { get; init; } = 30;

    /// <returns>The number of children.</returns>
    public int LayoutChildren()
    {
        int count = Object.Children.Count;
        if (count == 0)
            return 0;

        float scale = count < ScaleThreshold ? BigScale : SmallScale;
        float cell = scale * BaseSize;
        int rows = (count + MaxRowCount - 1) / MaxRowCount;
        float height = cell * rows + VerticalSpacing * (rows - 1);
        if (AutoResize)
            Get<LayoutItem>()?.PreferredHeight = height;

        for (int i = 0; i < count; i++)
        {
            if (Object.Children[i] is not UiNode child)
                continue;

            int row = i / MaxRowCount, column = i % MaxRowCount;
            int inRow = Math.Min(MaxRowCount, count - row * MaxRowCount);
            float width = cell * inRow + HorizontalSpacing * (inRow - 1);
            child.LocalScale = new Vector3(scale, scale, 1);
            child.AnchorMin = child.AnchorMax = child.Pivot = new Vector2(0.5f);
            child.AnchoredPosition = new Vector2(
                (cell + HorizontalSpacing) * column + cell / 2 - width / 2,
                height / 2 - cell / 2 - (cell + VerticalSpacing) * row);
        }

        return count;
    }

    protected override void OnEnable() => LayoutChildren();
}
