/*
 * Builds the row that shows one state: a caption on the button's face, whose colour is multiplied
 * by the state's own, then two drawn switches and a text label. A DevMenuElementSwitcher receives
 * these alternatives together with the state's type and text.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>What a toggle button shows in one of its states.</summary>
public sealed class DevMenuToggleButtonStateItem(string text) : Component
{
    private static readonly Vector2 SwitchSize = new(48, 26);

    public string Text => text;

    internal static DevMenuToggleButtonStateItem Create(UiNode parent, DevMenuToggleButton.StateData data)
    {
        PanelStyle face = DevLooks.Button.Face;
        UiNode row = parent.AddPanel(face with { Color = face.Color * data.ButtonColor }, "State").Node.AsRow(new Insets(DevLooks.Margin, 0));
        row.AddCaption(data.Label);
        UiNode off = AddSwitch(row, DevLooks.Well.Color, Align.Left);
        UiNode on = AddSwitch(row, Theme.Current.Accent, Align.Right);
        Label custom = row.AddParagraph("");
        // The alternatives are passed by position, so their order matters. The third place has no
        // node.
        row.Add(new DevMenuElementSwitcher([off, on, null, custom.Node], custom)).Init(data.StateType, data.StateText);
        return row.Add(new DevMenuToggleButtonStateItem(data.Label));
    }

    private static UiNode AddSwitch(UiNode row, Color color, Align knobPlace)
    {
        const float Rim = 3;
        UiNode node = row.AddChild(new UiNode("Switch") { SizeDelta = SwitchSize });
        float radius = SwitchSize.Y / 2;
        // With a height of 26 the radius is 13. The rim of 3 leaves a rail 42 wide and 20 high,
        // and the knob is 20 across, so it fills the rail's height and rests against its left or
        // right end.
        node.AddPanel(new PanelStyle(new PanelShape { Radius = radius }, color), "Track").Node.At(Align.Center, SwitchSize)
            .AddChild("Rail").Fill(new Insets(Rim))
            .AddPanel(new PanelStyle(new PanelShape { Radius = radius - Rim }, Color.White), "Knob").Node
            .At(knobPlace, new Vector2(2 * (radius - Rim)));
        return node;
    }
}
