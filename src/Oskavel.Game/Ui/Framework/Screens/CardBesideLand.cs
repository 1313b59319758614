using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Ui.Framework.Screens;

/// <summary>
/// Puts its node, a card on a screen, at the right of a wide window or at the bottom of an upright one. While the card is active,
/// <see cref="LandFraming"/> shows the land in the rest of the window.
/// </summary>
public sealed class CardBesideLand : Component
{
    /// <summary>Around the card.</summary>
    private const float Margin = 32;

    /// <summary>A window counts as wide from this ratio of width to height.</summary>
    private const float WideFrom = 1.2f;

    [Peer] private LandFraming _framing = null!;

    /// <summary>How far something reaches above the card.</summary>
    public float Overhang { get; set; }

    protected override void OnEnable() => Arrange();

    protected override void OnFrame() => Arrange();

    protected override void OnDisable() => _framing.Area = LandFraming.WholeWindow;

    private void Arrange()
    {
        var card = (UiNode)Object;
        if (card.Canvas?.Node is not { } canvas)
            return;

        Rect screen = canvas.RectOf((UiNode)card.Parent!);
        bool isWide = screen.Width >= WideFrom * screen.Height;
        card.AnchorMin = card.AnchorMax = card.Pivot = (isWide ? Align.Right : Align.Bottom).Fraction();
        card.AnchoredPosition = isWide ? new Vector2(-Margin, 0) : new Vector2(0, Margin);

        Rect taken = canvas.RectOf(card);
        Rect free = isWide
            ? Rect.FromCorners(screen.Min, new Vector2(taken.X, screen.YMax))
            : Rect.FromCorners(new Vector2(screen.X, taken.YMax + Overhang), screen.Max);
        _framing.Area = free.Grow(-Margin / 2).In(canvas.Rect);
    }
}
