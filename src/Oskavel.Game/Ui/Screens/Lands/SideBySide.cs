using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Screens.MainMenu;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>Two panels beside each other, or one over the other on an upright screen. The second one takes the room that is left.</summary>
internal sealed class SideBySide : Component
{
    private const float Gap = 20;

    [Peer] private MainMenuWindowsController _menu = null!;
    private (Vector2 Size, float Header) _room;

    public required UiNode First { get; init; }

    public required UiNode Second { get; init; }

    public required Vector2 FirstSize { get; init; }

    /// <summary>The row that the header needs where it has moved down to the panels.</summary>
    public float HeaderHeight { get; init; }

    protected override void OnEnable() => _room = default;

    protected override void OnFrame()
    {
        var node = (UiNode)Object;
        Vector2 size = node.Size;
        float header = node.Rect.Contains(node.RectOf(_menu.HeaderRoot).Center) ? HeaderHeight : 0;
        if (_room == (size, header))
            return;

        _room = (size, header);
        bool isWide = size.X > size.Y;
        float widest = Math.Min(size.X, isWide ? 1200 : 640), beside = (size.X - widest) / 2;
        if (isWide)
        {
            First.Fill(new Insets(beside, 0, size.X - beside - FirstSize.X, header));
            Second.Fill(new Insets(beside + FirstSize.X + Gap, 0, beside, header));
        }
        else
        {
            First.Fill(new Insets(beside, size.Y - header - FirstSize.Y, beside, header));
            Second.Fill(new Insets(beside, 0, beside, header + FirstSize.Y + Gap));
        }
    }
}
