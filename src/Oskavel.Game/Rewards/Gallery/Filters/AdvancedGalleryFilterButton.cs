/*
 * Draws one switch and passes its clicks on. AddTo makes the node and the component, the
 * constructor builds the layers, and the caller fills Face. A click flashes and runs the owner's
 * action but does not redraw the switch: the owner must call UpdateVisual at the start and
 * whenever the answer of isEnabled may have changed.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Rewards.Gallery.Window;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Rewards.Gallery.Filters;

/// <summary>One switch of the filter panel. It keeps no state: it asks whether it is on, and leaves a click to its owner.</summary>
public sealed class AdvancedGalleryFilterButton : Component
{
    /// <summary>
    /// The length of one half of the flash: it brightens and fades in 0.3 seconds together.
    /// </summary>
    private const float FlashSeconds = 0.15f;

    private readonly Func<bool> _isEnabled;
    private readonly Image _background;
    private readonly Image _flash;
    private readonly UiNode _toggleIcon;
    private readonly Group _faceLook;
    private Tween? _flashing;

    private AdvancedGalleryFilterButton(UiNode node, Func<bool> isEnabled, Action onClick)
    {
        _isEnabled = isEnabled;
        PanelStyle card = Theme.Current.Card.WithRadius(16);
        _background = node.Add<Image>(card.ApplyTo);
        Face = node.AddRow("Face", spacing: 6).Fill(new Insets(6, 0));
        // A group of its own lets UpdateVisual fade the icon and the text without fading the
        // background or the check mark.
        _faceLook = Face.Add<Group>();
        // Starts as fully clear white, so nothing of it is seen until Flash raises its alpha.
        _flash = node.AddBackground(card with { Color = Color.White.WithAlpha(0) }, "Flash").Fill().Require<Image>();
        _toggleIcon = node.AddDisc("On", 20, Theme.Current.BrightAccent).Node.At(Align.TopRight, new Vector2(20), new Vector2(2, 4));
        _toggleIcon.AddIcon("check", 13);
        node.MakeButton(() =>
        {
            Flash();
            onClick();
        });
    }

    /// <summary>A row that takes the button's icon and text.</summary>
    public UiNode Face { get; }

    /// <summary>The buttons of a row share its width evenly.</summary>
    public static AdvancedGalleryFilterButton AddTo(UiNode row, string name, Func<bool> isEnabled, Action onClick)
    {
        UiNode node = row.AddChild(name);
        // With the minimum and preferred widths at 0, a long text cannot claim more than the equal
        // share that FlexibleWidth gives.
        node.Add(new LayoutItem { MinWidth = 0, PreferredWidth = 0, FlexibleWidth = 1, MinHeight = 0 });
        return node.Add(new AdvancedGalleryFilterButton(node, isEnabled, onClick));
    }

    public bool IsEnabled() => _isEnabled();

    public void UpdateVisual()
    {
        bool isOn = IsEnabled();
        _toggleIcon.SetActive(isOn);
        _faceLook.Alpha = isOn ? 1 : 0.5f;
        // A switch that is on mixes 18% of the accent into the card's colour; 0 brings the plain
        // card back.
        _background.Color = Color.Lerp(Theme.Current.Card.Color, Theme.Current.BrightAccent, isOn ? 0.18f : 0);
    }

    private void Flash()
    {
        // Ends a flash that is still running, so that two quick clicks don't drive the same colour
        // at once.
        _flashing?.Kill();
        _flashing = new Sequence()
            .Append(_flash.ColorTo(Color.White.WithAlpha(0.9f), FlashSeconds))
            .Append(_flash.ColorTo(Color.White.WithAlpha(0), FlashSeconds))
            .TiedTo(this);
    }
}
