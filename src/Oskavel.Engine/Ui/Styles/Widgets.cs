/*
 * Builds parts of a screen from child nodes and components, and keeps no state: what the caller's
 * styles leave open is read from the current Theme at the time of the call. Larger parts are put
 * together from smaller ones: AddButton uses AddIcon and AddText, AddIconButton goes through
 * AddButton, and AddSlider takes its track and filling from AddBar. Sizes come from the radii of
 * the styles, so that tracks, knobs and rims fit each other. Buttons, switches and dropdowns are
 * handed to Theme.ButtonMade once their parts are in place.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Layout;
using R3;

namespace Oskavel.Engine.Ui.Styles;

/// <summary>
/// Ready-made parts of a screen in the looks of the <see cref="Theme"/>. Each returns the part's main component.
/// </summary>
public static class Widgets
{
    private static Theme Theme => Theme.Current;

    public static Label AddText(this UiNode parent, string text, TextStyle? style = null) =>
        parent.AddChild("Text").Add<Label>(label =>
        {
            (style ?? Theme.Body).ApplyTo(label);
            label.Text = text;
        });

    /// <summary>A text that stands in the world, on a thing. The letters are that high in world units.</summary>
    public static Label AddWorldText(this SceneObject thing, string text, float height, TextStyle? style = null)
    {
        style ??= Theme.Heading;
        // The font keeps its normal size and the node is scaled instead: letters of size 32 that
        // should be 0.5 high get a scale of 0.5 / 32 = 0.015625.
        UiNode node = thing.AddChild(new UiNode("Text") { LocalScale = new Vector3(height / style.Size) });
        node.Add<Canvas>();
        return node.Add<Label>(label =>
        {
            style.ApplyTo(label);
            label.Text = text;
            label.Wraps = false;
        });
    }

    /// <summary>An icon of content/icons that fits a square of this side. Only a plain one takes the colour.</summary>
    public static Image AddIcon(this UiNode parent, string icon, float side, Color? color = null) =>
        parent.AddChild(new UiNode(icon) { SizeDelta = new Vector2(side) }).Add<Image>(image =>
        {
            image.Sprite = Sprites.Get(icon);
            // The sprite must be set first, because its IsPlain decides here. A picture with
            // colours of its own gets white instead of the caller's colour.
            image.Color = image.Sprite.IsPlain ? color ?? Color.White : Color.White;
            image.KeepsAspect = true;
            // An icon mostly lies on something that wants the touch itself, such as the face of a
            // button.
            image.TakesHits = false;
        });

    public static Image AddPanel(this UiNode parent, PanelStyle? style = null, string name = "Panel") =>
        parent.AddChild(name).Add<Image>((style ?? Theme.Panel).ApplyTo);

    /// <summary>A button with a text, an icon, or both. A text that is too long for it gets smaller.</summary>
    public static Button AddButton(
        this UiNode parent, string text, Action? onClick = null, ButtonStyle? style = null, string? icon = null)
    {
        style ??= Theme.Button;
        UiNode node = parent.AddChild(new UiNode(text.Length > 0 ? text : icon ?? "Button") { SizeDelta = style.Size });
        node.Add<Image>(style.Face.ApplyTo);
        // The lip is added to the bottom padding, so that text and icon are centred on the part
        // above it: a padding of 8 and a lip of 6 leave 14 below and 8 above.
        UiNode face = node.AddChild("Face").Fill(style.Padding with { Bottom = style.Padding.Bottom + style.Face.Shape.Lip });
        face.Add<RowLayout>(row => (row.Align, row.Spacing) = (Align.Center, style.IconSize / 4));
        if (icon != null)
            face.AddIcon(icon, style.IconSize, style.Text.Color);
        if (text.Length > 0)
        {
            Label label = face.AddText(text, style.Text);
            // ApplyTo has set the smallest size to 0.6 of the style's, so a text of size 30 has 18
            // as its lower limit. Without wrapping, shrinking is the way to fit.
            label.FitsRoom = true;
            label.Wraps = false;
        }

        var button = node.Add<Button>();
        if (onClick != null)
            button.Clicked.Subscribe(_ => onClick());
        // Comes last, so that the hook sees a button with its face, its content and its click
        // action.
        Theme.ButtonMade?.Invoke(button);
        return button;
    }

    /// <summary>A square button with an icon alone.</summary>
    public static Button AddIconButton(this UiNode parent, string icon, Action? onClick = null, ButtonStyle? style = null)
    {
        style ??= Theme.QuietButton;
        // Half the height as radius makes a disc of the square button, and the lip grows with it:
        // a height of 80 gives a radius of 40 and a lip of 5. The copies made by "with" leave the
        // theme's own styles unchanged.
        if (Theme.IconButtonShape is { } disc)
            style = style with { Face = style.Face with { Shape = disc with { Radius = style.Size.Y / 2, Lip = MathF.Round(style.Size.Y / 16) } } };
        return parent.AddButton("", onClick, style with { Size = new Vector2(style.Size.Y), Padding = new Insets(8) }, icon);
    }

    /// <summary>On or off, by a knob that slides.</summary>
    public static Toggle AddSwitch(this UiNode parent, bool isChecked = false)
    {
        float height = Theme.Track.Shape.Radius * 2;
        float knob = Theme.Knob.Shape.Radius * 2;
        // Two knobs wide, so the knob has its own width to slide. With radii of 20 for the knob
        // and 14 for the track, the switch is 80 by 40, and the track is inset by 6 above and
        // below to be 28 high.
        UiNode node = parent.AddChild(new UiNode("Switch") { SizeDelta = new Vector2(knob * 2, knob) });
        UiNode track = node.AddPanel(Theme.Track, "Track").Node.Fill(new Insets(0, (knob - height) / 2));
        Image on = track.AddPanel(Theme.Track with { Color = Theme.BrightAccent }, "On");
        on.Node.Fill();
        UiNode button = node.AddPanel(Theme.Knob, "Knob").Node.At(Align.Left, new Vector2(knob));
        return node.Add<Toggle>(toggle =>
        {
            // The bright panel covers the whole track; its group is what the toggle gets as the
            // look of its checked state.
            toggle.CheckedLook = on.Node.Add<Group>();
            toggle.Knob = button;
            toggle.IsChecked = isChecked;
            Theme.ButtonMade?.Invoke(toggle);
        });
    }

    /// <summary>A bar that is filled from the left. Returns the filling, whose upper anchor says how far it reaches.</summary>
    public static UiNode AddBar(this UiNode parent, float fraction)
    {
        const float Rim = 3f;
        PanelStyle track = Theme.Track;
        UiNode node = parent.AddPanel(track, "Bar").Node;
        node.SizeDelta = new Vector2(300, track.Shape.Radius * 2);
        UiNode room = node.AddChild("Room").Fill(new Insets(Rim));
        // The filling lies one rim inside the track, so its radius is smaller by the same amount
        // and the corners run parallel: 14 outside, 11 inside.
        var filled = new PanelStyle(track.Shape with { Radius = track.Shape.Radius - Rim }, Theme.BrightAccent);
        UiNode filling = room.AddPanel(filled, "Filling").Node.Fill();
        // Must follow Fill, which stretches the filling over the whole room. The fraction is taken
        // as it is, so callers keep it between 0 and 1.
        filling.AnchorMax = new Vector2(fraction, 1);
        return filling;
    }

    /// <summary>A list that is pulled up and down. Its items belong into the content.</summary>
    public static ScrollView AddList(this UiNode parent, float spacing = 12, Insets padding = default)
    {
        UiNode node = parent.AddChild("List");
        node.Add<Image>(catcher => catcher.Alpha = 0); // Gaps between the items can be pulled too.
        node.Add<Mask>();
        UiNode content = node.AddChild("Content").AlongTop(0);
        content.Add(new ColumnLayout { Spacing = spacing, Padding = padding, FillsAcross = true });
        // The width has to come from the list and not from the items, because the column stretches
        // the items across the content.
        content.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        return node.Add<ScrollView>(view => view.Content = content);
    }

    public static TextField AddTextField(this UiNode parent, Vector2 size, PanelStyle face, TextStyle style)
    {
        UiNode node = parent.AddPanel(face, "Text field").Node;
        node.SizeDelta = size;
        // The mask cuts off a text that is longer than the field, since the label neither wraps
        // nor shrinks.
        UiNode window = node.AddChild("Window").Fill(new Insets(style.Size / 2, 0));
        window.Add<Mask>();
        Label label = window.AddText("", style);
        // What is typed is shown letter by letter, even if it looks like a mark such as <b>.
        label.ReadsMarks = false;
        label.Wraps = false;
        label.Align = Align.Left;
        Image caret = label.Node.Fill().AddChild("Caret").Add(new Image
        {
            Color = style.Color,
            TakesHits = false,
            Enabled = false,
        });
        return node.Add(new TextField(label, caret));
    }

    /// <param name="style">Of the dropdown itself, and of each option in its list.</param>
    public static Dropdown AddDropdown(this UiNode parent, IReadOnlyList<string> options, ButtonStyle style, PanelStyle listStyle)
    {
        UiNode node = parent.AddPanel(style.Face, "Dropdown").Node;
        node.SizeDelta = style.Size;
        Insets padding = style.Padding;
        Label caption = node.AddText("", style.Text);
        caption.FitsRoom = true;
        caption.Wraps = false;
        caption.Align = Align.Left;
        // Keeps the caption clear of the arrow. With a padding of 24 and an icon size of 40, the
        // text ends 64 from the right edge, while the arrow, 30 wide, reaches from 24 to 54.
        caption.Node.Fill(padding with { Right = padding.Right + style.IconSize });
        node.AddIcon("arrow-down", style.IconSize, style.Text.Color).Node
            .At(Align.Right, new Vector2(style.IconSize * 0.75f), new Vector2(-padding.Right, 0));
        Dropdown dropdown = node.Add(new Dropdown(caption, style, listStyle) { Options = options });
        Theme.ButtonMade?.Invoke(dropdown);
        return dropdown;
    }

    public static Slider AddSlider(this UiNode parent, float min, float max, float value)
    {
        float height = Theme.Track.Shape.Radius * 2;
        float knob = Theme.Knob.Shape.Radius * 2;
        UiNode node = parent.AddChild(new UiNode("Slider") { SizeDelta = new Vector2(300, knob) });
        // AddBar returns the filling, which lies in the room, which lies in the bar; so the bar is
        // two parents up. A change to the nesting in AddBar must be followed here.
        UiNode filling = node.AddBar(0f);
        ((UiNode)filling.Parent!.Parent!).Fill(new Insets(0, (knob - height) / 2));
        // The rail is shorter by half a knob at each end, so the knob stays within the slider at
        // both limits: 300 wide with a knob of 40 leaves 260. Slider measures the finger against
        // this rail, as the knob's parent.
        UiNode rail = node.AddChild("Rail").Fill(new Insets(knob / 2, 0));
        UiNode button = rail.AddPanel(Theme.Knob, "Knob").Node.At(Align.Left, new Vector2(knob));
        button.Pivot = new Vector2(0.5f);
        return node.Add<Slider>(slider =>
        {
            // The limits come before the value, which is clamped to them: with limits 5 and 10, a
            // value of 7 would otherwise be cut to the default maximum of 1. The filling and the
            // knob come last, and their setters move them to the value, here 0.4 of the way.
            slider.Min = min;
            slider.Max = max;
            slider.SetSilently(value);
            slider.Filling = filling;
            slider.Knob = button;
        });
    }
}
