using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Board.Looks;

/// <summary>A bubble over a frozen tile that the player tries to turn.</summary>
public static class FrozenTileText
{
    private const float Width = 330;

    public static readonly ITemplate<RotationDisableUITextItem> Template = NodeTemplate.Of("Frozen tile", root =>
    {
        UiNode bubble = root.AddPanel(name: "Bubble").Node;
        (bubble.SizeDelta, bubble.AnchoredPosition) = (new Vector2(Width, 92), new Vector2(0, 150));
        Label message = bubble.AddText("", Theme.Current.Body);
        message.Node.Fill(new Insets(18, 10));
        (message.Align, message.FitsRoom) = (Align.Center, true);
        return root.Add(new RotationDisableUITextItem { Pinned = root.Add<Pinned>(), MessageText = message, ShowDuration = 1.8f });
    });
}
