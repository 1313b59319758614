using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>The size of the box and its place. All rectangles are in the space of the tooltip's parent.</summary>
public sealed partial class Tooltip
{
    private const float GapBelowTitle = 4;

    private TooltipSettings _settings = new();
    private UiNode? _boundingRect;
    private UiNode _safeArea = null!;
    private Label? _title;

    public TooltipState State { get; private set; }

    /// <summary>
    /// The node at whose edge the arrow points. The tooltip follows it, and disappears when it is hidden, destroyed or scrolled out of its list.
    /// </summary>
    internal UiNode? Anchor { get; set; }

    /// <summary>Where the arrow points while there is no <see cref="Anchor"/>.</summary>
    internal Vector2 AnchorPoint { get; set; }

    /// <summary>The node whose sides the box keeps away from; null for the screen.</summary>
    public void SetBoundingRectTransform(UiNode? rect) => _boundingRect = rect;

    public void UseSettings(TooltipSettings tooltipSettings)
    {
        _settings = tooltipSettings;
        Text.FontSize = tooltipSettings.FontSize;
        if (tooltipSettings.FixedState is { } state)
            SetState(state);
    }

    public void SetState(TooltipState nextState)
    {
        State = nextState;
        foreach (SceneObject part in Object.Children)
            part.Get<TooltipStateTransform>()?.SetState(nextState);
    }

    /// <summary>Adds a bold line above the text, and returns its label.</summary>
    public Label AddTitle() => _title = Box.AddText("", TooltipLooks.Text with { Font = Font.Bold, Size = 26, Color = Color.Parse("FFD873") });

    /// <summary>Whether the box, with its present text and settings, would lie over a piece of the HUD.</summary>
    public bool CoversHud()
    {
        Arrange();
        Vector2 corner = new Vector2(Object.LocalPosition.X, Object.LocalPosition.Y) + Box.AnchoredPosition + Box.Rect.Min;
        return Runtime.Current.World.Find<HudLayout>()?.FindWayInwards(Rect.FromCorners(corner, corner + Box.Size)) is { } way && way != Vector2.Zero;
    }

    private void Arrange()
    {
        var parent = (UiNode)Object.Parent!;
        Rect screen = parent.RectOf(_safeArea);
        Rect bounds = _boundingRect.Alive() ? parent.RectOf(_boundingRect) : screen;
        Rect anchor = Anchor == null ? Rect.FromCorners(AnchorPoint, AnchorPoint) : parent.RectOf(Anchor);
        FitBoxToText();

        TooltipState state = _settings.FixedState ?? (anchor.Center.Y > bounds.Center.Y ? TooltipState.Bottom : TooltipState.Top);
        if (state != State)
            SetState(state);

        // The box's pivot lies on the side that faces the anchor, so its opposite is the anchor's facing side.
        Vector2 point = anchor.Min + anchor.Size * (Vector2.One - Box.Pivot);
        if (state is TooltipState.Top or TooltipState.Bottom)
            Box.AnchoredPosition = Box.AnchoredPosition with { X = GetHorizontalOffset(point.X, bounds) };

        // Where moving the box along the arrow is not enough, the arrow moves too.
        Rect room = screen.Grow(-_settings.BoundingRectOffset);
        Vector2 corner = point + Box.AnchoredPosition + Box.Rect.Min;
        Object.LocalPosition = new Vector3(point + Vector2.Max(room.Min, Vector2.Min(corner, room.Max - Box.Size)) - corner, 0);
    }

    private void FitBoxToText()
    {
        float border = _settings.Border;
        float width = _settings.PreferredWidth - 2 * border;
        if (!_settings.IsFixedWidth)
            width = MathF.Min(width, MathF.Ceiling(MathF.Max(Text.PreferredWidth, _title?.PreferredWidth ?? 0)));

        float titleHeight = _title is { Text.Length: > 0 } ? _title.Measure(width).Y + GapBelowTitle : 0;
        float height = _settings.FixedHeight ?? titleHeight + Text.Measure(width).Y + 2 * border;
        Box.SizeDelta = new Vector2(width + 2 * border, height);
        _title?.Node.At(Align.Top, new Vector2(width, titleHeight), new Vector2(0, -border));
        Text.Node.At(Align.Bottom, new Vector2(width, height - titleHeight - 2 * border), new Vector2(0, border));
    }

    /// <summary>How far the box is pushed aside to stay inside the bounds, while the arrow stays on it.</summary>
    private float GetHorizontalOffset(float x, Rect bounds)
    {
        float half = Box.Size.X / 2, needed = half + _settings.BoundingRectOffset;
        x = Math.Clamp(x, bounds.X, bounds.XMax);
        float offset = x < bounds.X + needed ? bounds.X + needed - x : MathF.Min(0, bounds.XMax - needed - x);
        float limit = MathF.Max(0, half - Arrow.Size.X / 2 - _settings.ArrowBorderOffset);
        return Math.Clamp(offset, -limit, limit);
    }
}
