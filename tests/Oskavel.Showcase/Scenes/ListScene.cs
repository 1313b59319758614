/*
 * Fills a panel with a title and a scrolling list of thirty rows. Build makes the frame, and
 * AddRow adds a row with an icon, two lines of text and a button. Rows and title are tied together
 * by the buttons: pressing one writes the place of its row into the title, so a press can be told
 * from a pull on the list.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Showcase.Scenes;

/// <summary>A long list to pull, throw and turn. Each row has a button of its own.</summary>
public sealed class ListScene : IShowcaseScene
{
    private static readonly string[] Places = ["Willow Bend", "Stone Bridge", "Old Mill", "Fox Hollow", "Amber Fields", "Lantern Pier"];

    public string Name => "Scrolling list";

    public void Build(Runtime runtime)
    {
        UiNode panel = ShowcaseCanvas.Add(runtime, "E8C99B").AddPanel().Node.At(Align.Center, new Vector2(600, 620));
        Label title = panel.AddText("Journeys", Theme.Current.Title);
        title.Node.AlongTop(60, below: 28);
        ScrollView list = panel.AddList(padding: new Insets(0, 12));
        // The title ends 28 + 60 = 88 below the top of the panel, so the inset of 100 keeps the
        // list clear of it.
        list.Node.Fill(new Insets(28, 28, 28, 100));
        for (int i = 0; i < 30; i++)
            AddRow(list.Content!, i, title);
    }

    private static void AddRow(UiNode list, int number, Label title)
    {
        // The six places and the three icons repeat down the list. Row 7 has the place 7 % 6 = 1,
        // "Stone Bridge", and the icon 7 % 3 = 1, "gift".
        string place = Places[number % Places.Length];
        UiNode row = list.AddPanel(Theme.Current.Card, $"Row {number}").Node;
        row.Add(new RowLayout { Padding = new Insets(20, 14), Spacing = 18, Align = Align.Left });
        row.AddIcon(number % 3 == 0 ? "chest" : number % 3 == 1 ? "gift" : "gem", 52);

        UiNode texts = row.AddChild("Texts");
        // The texts take the width that icon and button leave over, which pushes the button to the
        // right end of the row however short the texts are.
        texts.Add<LayoutItem>(item => item.FlexibleWidth = 1);
        texts.Add<ColumnLayout>();
        texts.AddText(place, Theme.Current.Heading with { Size = 26 });
        texts.AddText($"{(number + 1) * 250} <sprite name=star>", Theme.Current.Small);
        row.AddIconButton("arrow-right", () => title.Text = place, Theme.Current.QuietButton with { Size = new Vector2(64), IconSize = 30 });
    }
}
