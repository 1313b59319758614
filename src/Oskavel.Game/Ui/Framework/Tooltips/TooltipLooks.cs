using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>What all tooltips are made of: a box in the skin's ink with light letters, which stands out from land and popups alike.</summary>
public static class TooltipLooks
{
    private const float ScaleDuration = 0.3f;

    /// <summary>From the anchor to the box.</summary>
    private const float ArrowLength = 20;

    public static TextStyle Text => Theme.Current.Body with { Size = 23, Color = Theme.Current.Panel.Color };

    /// <summary>A template for <see cref="TooltipManager.ShowCustomUITooltip"/>.</summary>
    /// <param name="extend">Adds to each new tooltip, for example with <see cref="Tooltip.AddTitle"/>.</param>
    public static ITemplate<Tooltip> Template(string name, TooltipSettings? settings = null, Action<Tooltip>? extend = null) =>
        NodeTemplate.Of(name, root =>
        {
            (UiNode box, UiNode arrow) = root.AddBubble();
            Tooltip tooltip = root.Add(new Tooltip { Box = box, Arrow = arrow, Text = box.AddText("", Text) });
            tooltip.UseSettings(settings ?? new TooltipSettings());
            extend?.Invoke(tooltip);
            return tooltip;
        });

    /// <summary>A tooltip above a node. The caller fills the box, which takes taps.</summary>
    public static (SimpleTooltip Tooltip, UiNode Box) AddSimpleTooltip(this UiNode anchor, string name, Vector2 size)
    {
        UiNode root = anchor.AddChild(name).At(Align.Top, Vector2.Zero);
        UiNode box = root.AddBubble().Box;
        (box.SizeDelta, box.Require<Image>().TakesHits) = (size, true);
        return (anchor.Add(new SimpleTooltip { Root = root }), box);
    }

    /// <summary>Makes a node explain itself when it is tapped. It gets an invisible button unless it has one.</summary>
    public static TooltipButton AddTooltipButton(this UiNode node, string textKey = "")
    {
        (node.Get<Graphic>() ?? node.Add<Image>(catcher => catcher.Alpha = 0)).TakesHits = true;
        return node.Add(new TooltipButton(textKey) { Button = node.Get<Button>() ?? node.Add<Button>(), Root = node });
    }

    internal static Tween PopUp(SceneObject root)
    {
        root.LocalScale = Vector3.Zero;
        return root.ScaleTo(1, ScaleDuration).Ease(Ease.OutBack).OnRealTime();
    }

    internal static Tween PopDown(SceneObject root) => root.ScaleTo(0, ScaleDuration).Ease(Ease.InBack).OnRealTime();

    /// <summary>A box above the node's pivot, and an arrow from the box to the pivot.</summary>
    private static (UiNode Box, UiNode Arrow) AddBubble(this UiNode root)
    {
        Image box = root.AddPanel(new PanelStyle(new PanelShape { Radius = 18, Shadow = 14, ShadowDrop = 5 }, Theme.Current.Ink), "Box");
        box.TakesHits = false;
        UiNode arrow = root.AddIcon("tip", 36, Theme.Current.Ink).Node;
        (TooltipState State, Vector2 Outwards, float ArrowAngle)[] sides =
        [
            (TooltipState.Top, Vector2.UnitY, 180),
            (TooltipState.Bottom, -Vector2.UnitY, 0),
            (TooltipState.Left, -Vector2.UnitX, -90),
            (TooltipState.Right, Vector2.UnitX, 90),
        ];
        var middle = new Vector2(0.5f);
        box.Node.Add(new TooltipStateTransform(
            [.. sides.Select(side => new TooltipStateTransform.StateTransform(side.State, 0, side.Outwards * ArrowLength, middle - side.Outwards / 2))]))
            .SetState(TooltipState.Top);
        arrow.Add(new TooltipStateTransform(
            [.. sides.Select(side => new TooltipStateTransform.StateTransform(side.State, side.ArrowAngle, side.Outwards * (ArrowLength - 9), middle))]))
            .SetState(TooltipState.Top);
        return (box.Node, arrow);
    }
}
