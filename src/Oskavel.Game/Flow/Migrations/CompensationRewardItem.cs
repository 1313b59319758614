/*
 * Draws a card with an amount at the bottom and, if there is one, an icon at the top. Build
 * creates the card and the label that Init writes to, so it has to run first.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Flow.Migrations;

/// <summary>One resource of a compensation, with its amount.</summary>
public sealed class CompensationRewardItem : UIElementBase
{
    private UiNode _card = null!;
    private Label _count = null!;

    /// <param name="icon">Null for no icon.</param>
    public void Init(string? icon, int count)
    {
        // Adds an icon instead of replacing one, so each item expects a single Init.
        if (icon != null)
            _card.AddIcon(icon, 64, Theme.Current.Ink).Node.At(Align.Top, new Vector2(64), new Vector2(0, -14));
        // The plus sign is fixed; CompensationPopup passes only amounts above zero.
        _count.Text = $"+{count}";
    }

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(116, 132);
        _card = root.AddPanel(Theme.Current.Card).Node.Fill();
        _count = _card.AddText("", Theme.Current.Heading);
        _count.Node.AlongBottom(40, above: 8, sides: 8);
        (_count.FitsRoom, _count.Wraps) = (true, false);
    }
}
