using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>How the overlays of one skin look.</summary>
/// <param name="Veil">The colour of both blackouts.</param>
/// <param name="Accent">The colour of the character's name, of the focus frame and of the ring under the finger.</param>
/// <param name="Panels">Where the text box stands, clear of the skin's counters and buttons.</param>
public sealed record OverlayLooks(Color Veil, Color Accent, IReadOnlyList<PanelConfig> Panels)
{
    public static readonly OverlayLooks Classic = new(
        Color.Parse("2E2116").WithAlpha(0.62f),
        Color.Parse("DB7028"),
        [new(TextBoxPosition.Down, 192, 340), new(TextBoxPosition.Up, -158, -200), new(TextBoxPosition.Bottom, 8, 8)]);

    public static readonly OverlayLooks Contemporary = new(
        Color.Parse("16293A").WithAlpha(0.62f),
        Color.Parse("DD6A35"),
        [new(TextBoxPosition.Down, 192, 340), new(TextBoxPosition.Up, -114, -220), new(TextBoxPosition.Bottom, 8, 8)]);
}
