using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>Two panels beside each other, or one over the other on an upright screen. The second one takes the room that is left.</summary>
internal sealed class SideBySide : Component
{
    private const float Gap = 20;

    private Vector2 _size;

    public required UiNode First { get; init; }

    public required UiNode Second { get; init; }

    public required Vector2 FirstSize { get; init; }

    /// <summary>On an upright screen the header needs a row of its own.</summary>
    public float HeaderHeight { get; init; }

    protected override void OnEnable() => _size = default;

    protected override void OnFrame()
    {
        Vector2 size = ((UiNode)Object).Size;
        if (size == _size)
            return;

        _size = size;
        bool isWide = size.X > size.Y;
        float widest = Math.Min(size.X, isWide ? 1200 : 640), beside = (size.X - widest) / 2;
        if (isWide)
        {
            First.Fill(new Insets(beside, 0, size.X - beside - FirstSize.X, 0));
            Second.Fill(new Insets(beside + FirstSize.X + Gap, 0, beside, 0));
        }
        else
        {
            First.Fill(new Insets(beside, size.Y - HeaderHeight - FirstSize.Y, beside, HeaderHeight));
            Second.Fill(new Insets(beside, 0, beside, HeaderHeight + FirstSize.Y + Gap));
        }
    }
}
