/*
 * Draws one offer and follows its countdown until it is hidden. Build makes the button and the bar
 * without knowing the offer, so Init must come after it to bind them to the offer and the manager.
 * Init also starts the entrance, which leads into a looping pulse. Hide cuts the item off from the
 * manager before it fades, because the panel may already be showing the next one.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization.HudOffers.Kinds;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Monetization.HudOffers.Views;

/// <summary>One offer: a button with the reward, and a bar that runs empty and turns red in the last seconds.</summary>
public sealed class HudOfferUIItem : UIElementBase
{
    public static readonly Vector2 Size = new(148, 176);

    private const float JumpDistance = -50;
    private const float PulseDelay = 1;
    private const float WarningFadeDuration = 0.5f;

    private static readonly Color WarningColor = Color.Parse("E0604A");
    /// <summary>
    /// The steps take 1.4 seconds together, and the last returns to scale 1, so that each loop
    /// starts at the normal size.
    /// </summary>
    private static readonly (float Scale, float Seconds)[] Pulse = [(0.9f, 0.25f), (1.1f, 0.15f), (0.9f, 0.25f), (1.1f, 0.15f), (0.9f, 0.25f), (1, 0.35f)];

    private UiNode _visualRoot = null!;
    private Group _fading = null!;
    private Button _getOfferButton = null!;
    private Image _fillImage = null!;
    /// <summary>
    /// Holds the entrance first and then the pulse that replaces it, so that Hide can stop
    /// whichever is running.
    /// </summary>
    private Tween? _motion;

    /// <summary>
    /// Call it once for each item, with the reward count and cover already set: they are read here
    /// a single time, and another call would add a second icon and subscription.
    /// </summary>
    public void Init(HudOfferBase offer, HudOfferManager manager)
    {
        _getOfferButton.Object.Require<RewardedHandler>().SetPlacement(offer.GetAdsPlacement());
        _getOfferButton.Clicked.Subscribe(_ => TaskUtils.AvoidUnobserved(manager.GetCurrentOffer(_visualRoot.Position))).AddTo(_compositeDisposable);
        SetupImage(offer);
        manager.ShowOfferDelay.Subscribe(secondsLeft => SetupIndicator(secondsLeft, manager.Timing)).AddTo(_compositeDisposable);
        AnalyticsManager.Instance.TrackRewardedOffer(offer.GetAdsPlacement());
        StartAnimation(manager.Timing.UIStartAnimationDelay);
    }

    /// <summary>Fades out and destroys itself.</summary>
    public void Hide()
    {
        // From here on, clicks and countdown changes no longer reach the item, though it stays on
        // the screen for another quarter of a second.
        _compositeDisposable.Clear();
        _motion?.Kill();
        _fading.BlocksInput = false;
        new Sequence()
            .Append(_fading.FadeTo(0, 0.25f))
            .Join(_visualRoot.ScaleTo(0.7f, 0.25f).Ease(Ease.InBack))
            .Append(Object.Destroy)
            .TiedTo(this);
    }

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        _visualRoot = root.Fill().AddChild("Offer").Fill();
        // The item starts invisible, and StartAnimation fades it in.
        _fading = _visualRoot.Add<Group>(group => group.Alpha = 0);
        ButtonStyle style = theme.QuietButton with
        {
            Face = theme.Pill.WithRadius(26),
            Size = Size,
            Text = theme.Small with { Font = Font.Bold, Color = theme.Ink },
            IconSize = 24,
            Padding = new Insets(6, 14, 6, 124),
        };
        // The placement and the click handler depend on the offer, so Init supplies them.
        _getOfferButton = _visualRoot.AddRewardedButton(place: "", onClick: null, style: style);
        _getOfferButton.Object.Name = "Take the offer";
        _getOfferButton.Node.Fill();
        _fillImage = _visualRoot.AddFill(width: 112);
        ((UiNode)_fillImage.Node.Parent!).AnchoredPosition = new Vector2(0, -24);
    }

    private static string IconOf(HudOfferTypes type) => type switch
    {
        HudOfferTypes.SuperTile => "castle",
        HudOfferTypes.Unique => "lighthouse",
        HudOfferTypes.ProductionSimple => "workshop",
        HudOfferTypes.Chameleon => "chameleon",
        _ => "tile",
    };

    private void SetupImage(HudOfferBase offer)
    {
        const float Side = 76;
        Image image = _visualRoot.AddIcon(IconOf(offer.HudOfferType), Side, Theme.Current.BrightAccent);
        image.Node.At(Align.Top, new Vector2(Side), new Vector2(0, -18));
        // For a single cover, CoverTypeIcon takes over the image that was just made, using the
        // biome of the current session, or the default biome when there is no session.
        if (offer is TilesOfTypeHudOffer solid)
        {
            BiomeTypes biome = Runtime.Current.World.Require<GameManager>().Session.Value?.Biome.Value ?? default;
            image.Node.Add(new CoverTypeIcon { Image = image }).SetCoverType(biome, solid.TargetCoverType, hide: false, isGrayscale: false);
        }

        // Only counted offers get the badge; the others are done with their icon.
        if (offer is not CountedHudOffer counted)
            return;

        UiNode badge = _visualRoot.AddBackground(Theme.Current.Track.WithRadius(19) with { Color = Theme.Current.AccentFace }, "Reward count");
        badge.At(Align.TopRight, new Vector2(58, 38), new Vector2(6, 6));
        Label count = badge.AddNumber(left: 6, right: 6);
        (count.Text, count.Color) = ($"+{counted.TargetRewardCount}", Color.White);
    }

    private void SetupIndicator(float secondsLeft, HudOfferManagerConfiguration timing)
    {
        // With a duration of 10 seconds, 5 seconds left fill half of the bar. A duration of 0 or
        // less gives an empty bar instead of a division by zero.
        _fillImage.Fill = timing.OfferDuration > 0 ? Math.Clamp(secondsLeft / timing.OfferDuration, 0, 1) : 0;
        // The colour changes over the half second before the limit. With a limit of 2, calm is 1
        // at 2.5 seconds left, 0.5 at 2.25, and 0 from 2 down.
        float calm = Math.Clamp((secondsLeft - timing.OfferActiveStateSecondsLeft) / WarningFadeDuration, 0, 1);
        _fillImage.Color = Color.Lerp(WarningColor, Theme.Current.BrightAccent, calm);
    }

    /// <summary>
    /// Half of the duration goes to the move out and half to the way back. The fade starts along
    /// with them and takes 0.9 seconds whatever the duration is.
    /// </summary>
    private void StartAnimation(float duration)
    {
        SoundManager.Instance.PlaySound(SoundPlacements.HUD_OFFER_SPAWNED);
        _motion = new Sequence()
            .Append(_visualRoot.AnchoredMoveXTo(JumpDistance, duration / 2).Ease(Ease.OutBack))
            .Append(_visualRoot.AnchoredMoveXTo(0, duration / 2).Ease(Ease.OutBack))
            .Insert(0, _fading.FadeTo(1, 0.9f))
            .Append(StartPulse)
            .TiedTo(this);
    }

    private void StartPulse()
    {
        Sequence pulse = new Sequence().AppendPause(PulseDelay);
        foreach ((float scale, float seconds) in Pulse)
            pulse.Append(_visualRoot.ScaleTo(scale, seconds).Ease(Ease.InOutSine));
        // One loop lasts 5.4 seconds: a pause of 1, the steps, and a pause of 3.
        _motion = pulse.AppendPause(3).LoopForever().TiedTo(this);
    }
}
