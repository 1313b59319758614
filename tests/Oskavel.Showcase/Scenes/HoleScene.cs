/*
 * Covers a row of icon buttons with a dark veil that has one hole, and moves the hole along as the
 * buttons are pressed. Build makes the row, the veil and the text, and the local function Light
 * points the hole at a button and names it in the text. The circle runs by itself: a press on the
 * lit button lights the next one, and the last leads back to the first.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Showcase.Scenes;

/// <summary>All is dimmed but one button, the only one that can be pressed. Pressing it moves the light on.</summary>
public sealed class HoleScene : IShowcaseScene
{
    private static readonly string[] Icons = ["hint", "eraser", "stash", "chameleon"];

    public string Name => "Mask with a hole";

    public void Build(Runtime runtime)
    {
        UiNode canvas = ShowcaseCanvas.Add(runtime, "9DBFD0");
        UiNode row = canvas.AddChild("Buttons").At(Align.Center, new Vector2(600, 120));
        row.Add<RowLayout>(layout => (layout.Spacing, layout.Align) = (24, Align.Center));
        ButtonStyle style = Theme.Current.Button with { Size = new Vector2(100), IconSize = 56 };
        Button[] buttons = [.. Icons.Select(icon => row.AddIconButton(icon, style: style))];

        Dimming veil = canvas.AddChild("Veil").Fill().Add(new Dimming
        {
            Color = Color.Parse("2A2018").WithAlpha(0.7f),
            Margin = 14,
            Radius = 36,
        });
        Label text = canvas.AddText("", Theme.Current.Heading with { Color = Color.White });
        text.Node.At(Align.Center, new Vector2(600, 100), new Vector2(0, 150));
        for (int i = 0; i < buttons.Length; i++)
        {
            // Each turn of the loop has its own next for the handler to keep. A handler that used
            // i would see its value after the loop, 4, which is no button. For the last button, (3
            // + 1) % 4 gives 0.
            int next = (i + 1) % buttons.Length;
            buttons[i].Clicked.Subscribe(_ => Light(next));
        }

        Light(0);

        void Light(int number)
        {
            veil.Hole = buttons[number].Node;
            text.Text = $"Only the {Icons[number]} can be pressed now";
            // The text is made invisible first, so that each new message fades in from nothing.
            text.Alpha = 0;
            text.FadeTo(1, 0.4f);
        }
    }
}
