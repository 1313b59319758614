using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>The parts that the views of a goal share.</summary>
internal static class GoalLooks
{
    public const float CounterSize = 24;
    public const float CheckSize = 30;

    /// <summary>The background of a goal that is reached.</summary>
    public static readonly Color Completed = Color.Parse("DDF0C4");

    /// <summary>A label for <see cref="GoalTexts.Counter"/>.</summary>
    public static Label AddCounterText(this UiNode parent)
    {
        Label label = parent.AddText("", Theme.Current.Heading with { Size = CounterSize });
        (label.Align, label.Wraps) = (Align.Center, false);
        return label;
    }

    /// <summary>A check mark on a green disc.</summary>
    public static UiNode AddCheck(this UiNode parent)
    {
        UiNode disc = parent.AddBackground(new PanelStyle(new PanelShape { Radius = CheckSize / 2 }, Theme.Current.BrightAccent), "Reached");
        disc.AddIcon("check", CheckSize * 0.62f);
        return disc;
    }
}
