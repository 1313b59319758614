using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Framework.Popups;

public abstract partial class Popup
{
    /// <summary>The card's title.</summary>
    protected Label? Title { get; private set; }

    /// <summary>What the title stands on; null in a skin without ribbons.</summary>
    protected Ribbon? Ribbon { get; private set; }

    /// <summary>
    /// The panel that most popups are: a title, and below it, one under the other, whatever is added to the node that this
    /// returns. It is as high as its content, and is scaled down where the screen is too small.
    /// </summary>
    /// <param name="closes">Whether it has a close button in its corner.</param>
    protected UiNode AddCard(UiNode root, string title, float width = 600, bool closes = true)
    {
        UiNode card = root.AddPanel(name: "Card").Node;
        card.SizeDelta = new Vector2(width, 0);
        card.Add(new ColumnLayout { Spacing = 24, Padding = new Insets(40, 36), Align = Align.Top });
        card.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        card.Add<FitsScreen>();
        if (Theme.Current.Banner is { } banner)
        {
            card.Require<ColumnLayout>().Padding = new Insets(40, 44, 40, Ribbon.Overhang + 36);
            card.Require<FitsScreen>().Overhang = Ribbon.Overhang;
            Ribbon = Ribbon.AddTo(card, title, banner);
        }

        Title = Ribbon?.Title ?? card.AddText(title, Theme.Current.Title);
        if (closes)
            CloseButton = AddCloseButton(card);
        return card;
    }

    private static Button AddCloseButton(UiNode card)
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = new Vector2(64), IconSize = 28 };
        Button button = card.AddIconButton("close", style: style);
        button.Node.Add<LayoutItem>(item => item.IsIgnored = true);
        button.Node.At(Align.TopRight, style.Size, Theme.Current.Banner == null ? new Vector2(20) : new Vector2(24, 26));
        button.Object.Name = "Close";
        return button;
    }
}
