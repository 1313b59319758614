/*
 * Extends a popup's card with decorated panels. AddBundlePicture builds on AddStage and scatters
 * the icons of Bundle over the panel; both return the panel, so that a caller can place more on it
 * or change its colour.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Monetization.SpecialOffers.Popups;

/// <summary>What the popups of special offers share.</summary>
internal static class SpecialOfferLooks
{
    public static readonly Color Backdrop = Color.Parse("7CC4E0");

    /// <summary>
    /// Offsets are measured from the centre of the panel, and the tilt is a turn about Z. The large
    /// bundle is added last, after the small icons.
    /// </summary>
    private static readonly (string Icon, float Side, Vector2 Offset, float Tilt)[] Bundle =
    [
        ("hint", 64, new(-214, 26), 16),
        ("hint", 64, new(214, 26), -12),
        ("coin", 70, new(-140, -38), 10),
        ("gem", 74, new(140, -38), -12),
        ("shop/bundle", 190, new(0, 0), 0),
    ];

    /// <summary>Adds a coloured panel with turning rays.</summary>
    public static Image AddStage(this UiNode card, Vector2 size, Color color)
    {
        Image stage = card.AddBackdrop();
        (stage.Node.SizeDelta, stage.Color) = (size, color);
        UiNode window = stage.Node.AddChild("Rays").Fill(new Insets(4));
        // The mask cuts the rays off 4 units inside the panel's edge, and the group's alpha fades
        // the rays without fading the panel.
        window.Add<Mask>();
        window.Add<Group>().Alpha = 0.45f;
        window.AddRays(size.X);
        return stage;
    }

    /// <summary>Adds a gift among coins, gems and tools. Returns the panel behind them.</summary>
    public static Image AddBundlePicture(this UiNode card)
    {
        Image stage = card.AddStage(new Vector2(560, 200), Backdrop);
        foreach ((string icon, float side, Vector2 offset, float tilt) in Bundle)
            stage.Node.AddIcon(icon, side, ContemporaryLooks.Gold).Node.At(Align.Center, new Vector2(side), offset).LocalEuler = new Vector3(0, 0, tilt);
        return stage;
    }
}
