using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Levels.Endless;

/// <summary>The HUD piece of an endless land: "More tiles" below the counter that it fills, the way out below the pause button.</summary>
public sealed class EndlessButtons : UIElementBase
{
    protected override void Build(UiNode root)
    {
        root.SizeDelta = StatusBar.ButtonSize + new Vector2(HudLayout.Gap + GameScreen.TilesSize.X, 0);
        AddMoreTiles(root);
        AddExit(root);
    }

    private static void AddMoreTiles(UiNode place)
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = GameScreen.TilesSize with { Y = 60 }, IconSize = 34, Padding = new Insets(8) };
        UiNode holder = place.AddChild("More tiles").At(Align.Left, style.Size);
        Button button = holder.AddButton("+", style: style, icon: "tile");
        holder.Add(new AddTilesButton { Root = button.Object, Button = button });
    }

    private static void AddExit(UiNode parent)
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = StatusBar.ButtonSize, IconSize = 36 };
        UiNode place = parent.AddChild("Out of the land").At(Align.Right, style.Size);
        Button exit = place.AddIconButton("home", style: style);
        place.Add(new ExitEndlessButton
        {
            ExitEndlessModeButton = exit,
            ExitMassageText = Localization.LocalizeCode("exit_endless_message"),
            ConfirmButtonText = Localization.LocalizeCode("exit_endless_confirm"),
            CancelButtonText = Localization.LocalizeCode("exit_endless_cancel"),
        });
    }
}
