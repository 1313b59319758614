using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Divides a progress bar into the steps that it takes, as long as they can be told apart.</summary>
public sealed class ProgressBarSeparator : Component
{
    private const int TooMany = 30;

    private readonly List<Image> _bars = [];

    /// <summary>Lies on the bar and holds the marks.</summary>
    public required RowLayout HorizontalLayoutGroup { get; init; }

    public required ITemplate<Image> BarTemplate { get; init; }
    public float BarWidth { get; init; } = 2;
    public float LeftOffsetWidth { get; init; } = 2;

    /// <param name="size">The steps; without any the marks stay as they are.</param>
    public void SetSize(int size)
    {
        if (size <= 0)
            return;

        UiNode root = HorizontalLayoutGroup.Node;
        float gap = root.Size.X / size - BarWidth;
        HorizontalLayoutGroup.Padding = HorizontalLayoutGroup.Padding with { Left = (int)(gap + LeftOffsetWidth) };
        HorizontalLayoutGroup.Spacing = gap;

        int wanted = size < TooMany ? size - 1 : 0;
        while (_bars.Count < wanted)
            _bars.Add(BarTemplate.Create(root));
        foreach (Image surplus in _bars.Skip(wanted))
            surplus.Object.Destroy();
        _bars.RemoveRange(wanted, _bars.Count - wanted);
    }
}
