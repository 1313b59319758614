/*
 * Shows one booster trigger at a time as a picture with an amount and a resource icon, and
 * animates its coming and going by scale. AddTo builds the strip inactive; Show activates and
 * fills it, FadeOut shrinks it, and Clear deactivates it. _shown remembers the current trigger so
 * that a repeat can be told from a new one, and _scaling holds the one tween that may drive the
 * scale, which is killed before another starts.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>A strip with the picture of a booster that has acted, and what it has added.</summary>
public sealed class TriggerBonusView : Component
{
    public const float FadeSeconds = 0.2f;

    private const float PictureSide = 72;

    private TriggerBonusData? _shown;
    private Tween? _scaling;

    /// <summary>Where the strip stands if no other piece of the HUD is there.</summary>
    public required Vector2 Place { get; init; }

    public required UiNode Picture { get; init; }

    /// <summary>The pill behind the amount.</summary>
    public required UiNode BackSection { get; init; }

    public required Label Amount { get; init; }

    public required IReadOnlyDictionary<SessionResourceTypes, Image> Icons { get; init; }

    /// <summary>Builds a hidden strip that begins so far from the parent's left edge.</summary>
    public static TriggerBonusView AddTo(UiNode parent, float left)
    {
        var size = new Vector2(188, PictureSide);
        UiNode strip = parent.AddChild("Trigger").At(Align.Left, size, new Vector2(left, 0));
        // The pill is 188 - 24 = 164 wide and sits at the right, so the picture of 72 at the left
        // overlaps it by 48.
        UiNode back = strip.AddPill().At(Align.Right, new Vector2(size.X - 24, 56));
        UiNode picture = strip.AddChild("Picture").At(Align.Left, new Vector2(PictureSide));
        strip.SetActive(false);
        return strip.Add(new TriggerBonusView
        {
            Place = strip.AnchoredPosition,
            Picture = picture,
            BackSection = back,
            Amount = back.AddNumber(left: 52, right: 50),
            Icons = new Dictionary<SessionResourceTypes, Image>
            {
                [SessionResourceTypes.Stars] = AddIcon("star"),
                [SessionResourceTypes.Tiles] = AddIcon("tile"),
                [SessionResourceTypes.Soft] = AddIcon("coin"),
            },
        });

        // The icons share one spot, and Show activates only the one that matches the trigger's
        // resource.
        Image AddIcon(string name)
        {
            Image icon = back.AddIcon(name, side: 0);
            icon.Node.At(Align.Right, new Vector2(36), new Vector2(-12, 0));
            return icon;
        }
    }

    /// <summary>Returns false when the same booster and resource are shown already; then only the amount changes.</summary>
    public bool Show(TriggerBonusData trigger)
    {
        // The amount is evened out before comparing. After 3 stars from a booster, 5 stars from it
        // with all else equal is not new, and only the text becomes +5.
        bool isNew = _shown == null || _shown with { Amount = trigger.Amount } != trigger;
        _shown = trigger;
        Object.SetActive(true);
        Amount.Text = $"+{trigger.Amount}";
        if (isNew)
        {
            KeepClear();
            Picture.ShowBonus(trigger.Bonus, trigger.BiomeType);
            // The amount and the icons are children of the pill, so a new trigger with amount 0
            // shows the picture alone.
            BackSection.SetActive(trigger.Amount > 0);
            foreach ((SessionResourceTypes resource, Image icon) in Icons)
                icon.Node.SetActive(resource == trigger.Resource);
        }

        _scaling?.Kill();
        // A new trigger grows from 0.3, while a repeat only gives a small bounce from 0.85.
        Object.LocalScale = new Vector3(isNew ? 0.3f : 0.85f);
        _scaling = Object.ScaleTo(1, 0.25f).Ease(Ease.OutBack);
        return isNew;
    }

    public void FadeOut()
    {
        // Forgotten at the start of the fade, so a trigger that comes during it counts as new and
        // is placed and filled afresh.
        _shown = null;
        _scaling?.Kill();
        _scaling = Object.ScaleTo(0, FadeSeconds).Ease(Ease.InBack);
    }

    /// <summary>Hides it at once.</summary>
    public void Clear()
    {
        _shown = null;
        _scaling?.Kill();
        Object.SetActive(false);
    }

    private void KeepClear()
    {
        var strip = (UiNode)Object;
        _scaling?.Kill();
        // Scale and place are reset before measuring. A strip still at 0.3 would claim too little
        // room, and an earlier shift would be added to the next one.
        strip.LocalScale = Vector3.One;
        strip.AnchoredPosition = Place;
        if (Runtime.Current.World.Find<HudLayout>() is { } hud && strip.Canvas is { } canvas)
            strip.AnchoredPosition += hud.FindWayClear(canvas.Node.RectOf(strip).Grow(HudLayout.Gap));
    }
}
