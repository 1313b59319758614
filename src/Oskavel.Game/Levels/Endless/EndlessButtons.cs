using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Levels.Endless;

/// <summary>
/// The HUD piece of an endless land: "More tiles" below the counter that it fills, the way out below the pause button. A level
/// that goes on after its win has only the first, which then lies at the edge.
/// </summary>
public sealed class EndlessButtons : UIElementBase
{
    protected override void Build(UiNode root)
    {
        root.Add<RowLayout>(row => (row.Spacing, row.Align) = (HudLayout.Gap, Align.Right));
        root.Add<ContentFitter>();
        AddMoreTiles(root);
        AddExit(root);
    }

    private static void AddMoreTiles(UiNode row)
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = GameScreen.TilesSize with { Y = 60 }, IconSize = 34, Padding = new Insets(8) };
        Button button = row.AddButton("+", style: style, icon: "tile");
        row.Add(new AddTilesButton { Root = button.Object, Button = button });
    }

    private static void AddExit(UiNode row) => row.Add(new ExitEndlessButton
    {
        ExitEndlessModeButton = row.AddIconButton("home", style: Theme.Current.QuietButton with { Size = StatusBar.ButtonSize, IconSize = 36 }),
        ExitMassageText = Localization.LocalizeCode("exit_endless_message"),
        ConfirmButtonText = Localization.LocalizeCode("exit_endless_confirm"),
        CancelButtonText = Localization.LocalizeCode("exit_endless_cancel"),
    });
}
