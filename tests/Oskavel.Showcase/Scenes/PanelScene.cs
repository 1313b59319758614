/*
 * Lays out a panel with text, a progress card, two settings and two buttons. The state is two
 * local numbers, stars and houses, which the button handlers share. Both handlers go through the
 * local function Show, which stores the new numbers and then brings the text, the bar and the
 * Build button in line with them.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Showcase.Scenes;

/// <summary>A panel with what most screens are made of. Building costs stars and fills the bar.</summary>
public sealed class PanelScene : IShowcaseScene
{
    private const int Goal = 12;

    public string Name => "Panel";

    public void Build(Runtime runtime)
    {
        UiNode panel = ShowcaseCanvas.Add(runtime, "A9C9A4").AddPanel().Node;
        // Only the width is fixed. The height of 0 is a start, as the fitter below takes it from
        // the contents.
        panel.SizeDelta = new Vector2(600, 0);
        panel.Add(new ColumnLayout { Spacing = 20, Padding = new Insets(40, 36), FillsAcross = true });
        panel.Add<ContentFitter>(fitter => fitter.FitsWidth = false);

        panel.AddText("A village by the river", Theme.Current.Title);
        panel.AddText("Every tile that finds its neighbour makes the land <color=#D9822B>warmer</color>. A house costs 10 <sprite name=star>.");

        int stars = 120, houses = 3;
        UiNode card = panel.AddPanel(Theme.Current.Card, "Progress").Node;
        card.Add(new ColumnLayout { Spacing = 12, Padding = new Insets(24, 18), FillsAcross = true });
        Label count = card.AddText("", Theme.Current.Heading);
        UiNode filling = card.AddBar((float)houses / Goal);

        Toggle sound = AddSetting(panel, "sound", "Sound").AddSwitch(isChecked: true);
        Slider volume = AddSetting(panel, "music", "Music").AddSlider(0, 1, 0.6f);
        // Works one way: the switch sets the slider to 0.6 or 0, whatever it stood at, while
        // moving the slider leaves the switch alone.
        sound.Changed.Subscribe(isOn => volume.Value = isOn ? 0.6f : 0);

        UiNode buttons = panel.AddRow("Buttons", spacing: 20);
        Button build = buttons.AddButton("Build", icon: "home");
        // Nine presses lead from 3 houses to the goal of 12 and leave 120 - 90 = 30 stars, so the
        // goal stops the building before the stars run out.
        build.Clicked.Subscribe(_ => Show(stars - 10, houses + 1));
        buttons.AddButton("Start over", () => Show(120, 3), Theme.Current.QuietButton);
        // Fills in the empty count label. It must come after the Build button is made, because
        // Show sets that too.
        Show(stars, houses);

        void Show(int starsNow, int housesNow)
        {
            (stars, houses) = (starsNow, housesNow);
            count.Text = $"<sprite name=star> {stars}   <sprite name=tile> {houses}<size=24>/{Goal}</size>";
            // Starts from where the bar stands now, so a press during the movement causes no jump.
            // The cast keeps the fraction: 3 of 12 is 0.25, where whole numbers would give 0.
            Tween.Between(filling.AnchorMax.X, (float)houses / Goal, 0.3f, way => filling.AnchorMax = new Vector2(way, 1));
            build.IsInteractable = houses < Goal;
        }
    }

    /// <summary>
    /// Makes a row of icon and label and returns it, so that the caller can add the control at its
    /// end.
    /// </summary>
    private static UiNode AddSetting(UiNode panel, string icon, string name)
    {
        UiNode row = panel.AddChild(name);
        row.Add<RowLayout>(layout => (layout.Spacing, layout.Align) = (16, Align.Left));
        row.AddIcon(icon, 36, Theme.Current.Ink);
        Label label = row.AddText(name);
        label.Align = Align.Left;
        // The label takes up the spare width, which pushes the control to the far side of the row.
        label.Node.Add<LayoutItem>(item => item.FlexibleWidth = 1);
        return row;
    }
}
