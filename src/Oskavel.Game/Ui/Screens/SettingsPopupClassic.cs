using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Screens.Settings;

namespace Oskavel.Game.Ui.Screens;

/// <summary>The switches in a row, above a column of wide buttons.</summary>
public sealed class SettingsPopupClassic : SettingsPopupBase
{
    public SettingsPopupClassic() => Prewarm = false;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("settings"));
        SettingsPanel.AddTo(card);

        UiNode buttons = card.AddChild("Buttons");
        buttons.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (16, Align.Top));
        ButtonStyle wide = Theme.Current.QuietButton with { Size = new Vector2(400, 76), IconSize = 34 };
        buttons.AddSupportButton(wide);
        buttons.AddRestoreButton(wide);
        buttons.AddAccountButton(wide);
        buttons.AddPrivacyButton(wide);
        buttons.AddCreditsButton(wide);
    }
}
