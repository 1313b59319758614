/*
 * Builds one news row: a card image, and a column whose padding leaves room for a star at the
 * left. The label starts empty, and WhatsNewPopup fills it through Text once the row is created.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Flow.Updates;

/// <summary>One line of the news, as high as its text.</summary>
public sealed class NewsElement : UIElementBase
{
    public Label Text { get; private set; } = null!;

    protected override void Build(UiNode root)
    {
        root.Add<Image>(Theme.Current.Card.ApplyTo);
        root.Add<ColumnLayout>(column => (column.Padding, column.FillsAcross) = (new Insets(72, 16, 20, 16), true));
        UiNode star = root.AddIcon("star", 36).Node;
        // Takes the star out of the column's flow; otherwise it would be stacked with the text
        // instead of standing in the 72 wide padding beside it.
        star.Add<LayoutItem>(item => item.IsIgnored = true);
        star.At(Align.Left, new Vector2(36), new Vector2(18, 0));
        Text = root.AddText("", Theme.Current.Body with { Size = 24, Color = Theme.Current.Ink });
        (Text.ReadsMarks, Text.Align) = (false, Align.Left);
    }
}
