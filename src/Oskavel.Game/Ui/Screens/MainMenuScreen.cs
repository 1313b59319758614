/*
 * Lays out the main menu: a layer for the windows, the headers, the bar of tabs and a line for
 * messages. Build only makes nodes and hands them to components, which do the rest:
 * MainMenuWindowsController gets the windows' layer and the labels of the header, NavigationPanel
 * the bar. Both are given a list of states, so a new window with a tab needs an entry in each.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features.Talents.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.MainMenu;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Between two levels: one window at a time, below a header, with the tabs to the others at the bottom.</summary>
public sealed class MainMenuScreen : ScreenBase
{
    public MainMenuScreen() => ShowOnGameStates = [GameStates.MainMenu];

    protected override void Build(UiNode root)
    {
        UiNode windows = root.AddChild("Windows").Fill();
        UiNode headers = root.AddChild("Headers").AlongTop(80, below: 26);
        UiNode header = headers.AddChild("Header").Fill();

        // The counters of the wallet would reach into it. An upright screen has room for a row of its own.
        const float Upright = 1100, Wide = 1180;
        // Each component measures its own parent: the root here, the headers in the next line. At
        // a width of 1050 the whole block moves by -86 in height, at 1150 only the header moves,
        // 60 to the side, and from 1180 on both stay. At exactly 1100 the second range applies,
        // not the first.
        headers.Add(new MovesWhenNarrow { Widths = (0, Upright), By = new Vector2(0, -86) });
        header.Add(new MovesWhenNarrow { Widths = (Upright, Wide), By = new Vector2(60, 0) });
        header.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (2, Align.Center));
        Label name = header.AddText("", Theme.Current.Title);
        Label description = header.AddText("");

        root.Add(new MainMenuWindowsController
        {
            HeaderRoot = headers,
            DefaultHeader = header,
            ScreenHeaderName = name,
            ScreenHeaderDescr = description,
            WindowConfigs =
            [
                new(MainMenuStates.Talents, windows, "menu_talents", ""),
                new(MainMenuStates.Gallery, windows, "menu_gallery", ""),
                new(MainMenuStates.Map, windows, "", ""),
                new(MainMenuStates.Endless, windows, "menu_endless", ""),
                new(MainMenuStates.Shop, windows, "", ""),
            ],
        });
        AddTabs(root);
        // The bar of tabs reaches up to 12 + 108 plus its lip, so this offset has to follow a
        // change of its height.
        root.AddChild("Message").At(Align.Bottom, new Vector2(560, HudLooks.PillHeight), new Vector2(0, 132)).AddMessageLine();
    }

    private static void AddTabs(UiNode root)
    {
        // The button hangs on the root, not in the bar, but it is passed on as the ScreenRoot of
        // the map, so it shows only in that state.
        var perks = (UiNode)new UITemplate<PerksButton>().Create(root).Object;
        perks.At(Align.TopRight, perks.SizeDelta, new Vector2(-HudLayout.Margin, -112));

        float lip = Theme.Current.Panel.Shape.Lip;
        // The width is 0 because the ContentFitter below sets it from the tabs. The height is
        // fixed: 108 less twice 8 of padding leaves 92, the height of a tab, and the lip is added
        // to both height and padding so that it cancels out.
        UiNode bar = root.AddPanel(Theme.Current.Panel, "Navigation").Node.At(Align.Bottom, new Vector2(0, 108 + lip), new Vector2(0, 12));
        bar.Add(new RowLayout { Spacing = 8, Padding = new Insets(10, 8 + lip, 10, 8), Align = Align.Center });
        bar.Add<ContentFitter>(fitter => fitter.FitsHeight = false);
        bar.Add(new NavigationPanel
        {
            TabsRoot = bar,
            TabItemTemplate = NavigationPanelTabItem.Template,
            Screens =
            [
                new(MainMenuStates.Talents), new(MainMenuStates.Gallery), new(MainMenuStates.Map, perks), new(MainMenuStates.Endless),
                new(MainMenuStates.Shop),
            ],
        });
    }
}
