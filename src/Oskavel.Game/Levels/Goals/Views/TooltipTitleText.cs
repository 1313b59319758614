using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>The title of a goal's tooltip. The tooltips are flat, so that those of a column of goals can show at once.</summary>
public sealed class TooltipTitleText : Component
{
    private const float FontSize = 20;

    private static readonly TooltipSettings Settings = new()
    {
        PreferredWidth = 440,
        FixedHeight = 70,
        Border = 11,
        FontSize = FontSize,
        BoundingRectOffset = 12,
        FixedState = TooltipState.Right,
    };

    /// <summary>For a goal with no room beside it. The box is narrow, because the middle of the screen belongs to the next reward.</summary>
    public static readonly TooltipSettings SettingsBelow = Settings with { PreferredWidth = 260, FixedHeight = null, FixedState = TooltipState.Bottom };

    public static readonly ITemplate<Tooltip> Template = WithTitle("Goal tooltip", "FFD873");
    public static readonly ITemplate<Tooltip> CompletedTemplate = WithTitle("Reached goal tooltip", "B6E68A");

    public required Label Title { get; init; }

    public void SetTitle(string title) => Title.Text = title;

    private static ITemplate<Tooltip> WithTitle(string name, string color) => TooltipLooks.Template(name, Settings, tooltip =>
    {
        Label title = tooltip.AddTitle();
        (title.FontSize, title.Color) = (FontSize, Color.Parse(color));
        tooltip.Object.Add(new TooltipTitleText { Title = title });
    });
}
