using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Settings;

namespace Oskavel.Game.Ui.Screens;

/// <summary>A list of switches, above small buttons in pairs.</summary>
public sealed class SettingsPopupContemporary : SettingsPopupBase
{
    private static readonly Vector2 RowSize = new(500, 76);

    public SettingsPopupContemporary() => Prewarm = false;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("settings"), width: 580);
        UiNode rows = card.AddChild("Settings");
        rows.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (10, Align.Top));
        rows.Add(SettingsPanel.Create((icon, textCode) => AddRow(rows, icon, textCode)));

        ButtonStyle small = Theme.Current.QuietButton with { Size = new Vector2(242, 72), IconSize = 30, Padding = new Insets(16, 6) };
        UiNode buttons = card.AddChild("Buttons");
        buttons.Add(new GridLayout { Columns = 2, CellSize = small.Size, Spacing = new Vector2(16), Align = Align.Top });
        buttons.AddSupportButton(small);
        buttons.AddCreditsButton(small);
        buttons.AddRestoreButton(small);
        buttons.AddAccountButton(small);
        buttons.AddPrivacyButton(small);
    }

    /// <summary>The whole row takes the tap.</summary>
    private static ToggleButton AddRow(UiNode rows, string icon, string textCode)
    {
        UiNode row = rows.AddPanel(Theme.Current.Card, textCode).Node;
        row.SizeDelta = RowSize;
        Label name = row.AddText(Localization.LocalizeCode(textCode), Theme.Current.QuietButton.Text);
        name.Node.Fill(new Insets(86, 8, 130, 8));
        name.Align = Align.Left;
        name.FitsRoom = true;
        name.Wraps = false;
        return row.Add<ToggleButton>(toggle =>
        {
            Theme.Current.ButtonMade?.Invoke(toggle);
            toggle.OnRoot = AddState(row, icon, isOn: true);
            toggle.OffRoot = AddState(row, icon, isOn: false);
        });
    }

    private static UiNode AddState(UiNode row, string icon, bool isOn)
    {
        UiNode state = row.AddChild(isOn ? "On" : "Off").Fill();
        state.AddMedal(62, isOn ? ContemporaryLooks.Lake : ContemporaryLooks.Stone).Node
            .At(Align.Left, new Vector2(62), new Vector2(12, 0))
            .AddIcon(icon, 30);
        UiNode track = state.AddBackground(ContemporaryLooks.Enamel(isOn ? ContemporaryLooks.Leaf : ContemporaryLooks.Stone, 24), "Track")
            .At(Align.Right, new Vector2(96, 48), new Vector2(-16, 0));
        track.AddBackground(Theme.Current.Knob, "Knob").At(isOn ? Align.Right : Align.Left, new Vector2(40), new Vector2(isOn ? -4 : 4, 0));
        return state;
    }
}
