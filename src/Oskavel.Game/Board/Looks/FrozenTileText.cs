/*
 * Builds the bubble that tells why a frozen tile does not turn. The root is pinned and carries the
 * item that runs the bubble, while everything visible hangs on a child. Zoom can therefore scale
 * and lift the look without moving the pinned node, and the text stays empty until it is set.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Board.Looks;

/// <summary>A bubble over a frozen tile that the player tries to turn.</summary>
public static class FrozenTileText
{
    private const float Width = 330;
    private const float Height = 92;
    private const float Lift = 150;

    public static readonly ITemplate<RotationDisableUITextItem> Template = NodeTemplate.Of("Frozen tile", root =>
    {
        Image panel = root.AddPanel(name: "Bubble");
        UiNode bubble = panel.Node;
        (bubble.SizeDelta, panel.TakesHits) = (new Vector2(Width, Height), false);
        // The scale falls from 1 at zoom 15 to 0.8 at zoom 40.
        bubble.Add(new ZoomScaler { UsesHeight = true, ScaleFromZoom = Curve.Straight((15, 1), (40, 0.8f)), MaxLift = Lift });
        Label message = bubble.AddText("", Theme.Current.Body);
        message.Node.Fill(new Insets(18, 10));
        (message.Align, message.FitsRoom) = (Align.Center, true);
        // Half the width gives 165, and the lift plus half the height gives 150 + 46 = 196, which
        // leaves room for the bubble when it is fully lifted.
        Pinned pinned = root.Add(new Pinned { Margin = new Insets(Width / 2, 0, Width / 2, Lift + Height / 2) });
        root.Add(new ClearOfHud { Look = bubble });
        return root.Add(new RotationDisableUITextItem { Pinned = pinned, MessageText = message, ShowDuration = 1.8f });
    });
}
