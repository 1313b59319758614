/*
 * Shows one region's padlock and price, and plays its opening. Build makes the nodes and Init
 * subscribes to the region and the stars, so Build has to run first. Availability, stars and the
 * screen edge each change one condition and then call ShowWhereNeeded, which alone sets IsVisible.
 * Once the region is unlocked, the first two streams are ignored and PlayOpening has the look to
 * itself until it hides the indicator.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Regions.Views;

/// <summary>
/// A padlock over a region, with the stars against its price. Once they have reached it, a tap unlocks the region, and the padlock
/// waits at the edge of the screen while the region is out of view.
/// </summary>
public sealed class RegionIndicatorOnScreen() : TargetPointerBase(DisplayTypes.Both)
{
    private const int Sparks = 8;

    private static readonly Vector2 PillSize = new(150, 48);
    private static readonly Color Slate = Color.Parse("46556F");
    private static readonly Color Green = Color.Parse("3FA24D");
    private static readonly Color Gold = Color.Parse("F5B02E");

    private UiNode _closedRoot = null!;
    private UiNode _labelPoint = null!;
    private Image _lock = null!;
    private Image _wire = null!;
    private Group _glow = null!;
    private Label _activeLabel = null!;
    private Label _inactiveLabel = null!;
    private Button _unlockButton = null!;
    private UiNode _openPrice = null!;
    private UiNode _closedPrice = null!;
    /// <summary>
    /// The last look shown, kept so that ShowWhereNeeded can decide again when only the
    /// availability or the screen edge has changed.
    /// </summary>
    private bool _isAffordable;

    public void Init(Region region, GameManager gameManager, RegionsManager regionsManager)
    {
        // The filter drops changes after the unlock, which would otherwise disturb the opening
        // animation.
        region.IsAvailable.Where(_ => !region.IsUnlock.Value).Subscribe(isAvailable =>
        {
            _closedRoot.SetActive(isAvailable);
            ShowWhereNeeded();
        }).AddTo(_compositeDisposable);
        // For a price of 20, 12 stars read "12 / 20" on the locked pill, and the 20th star brings
        // the open one. Both labels get the text, so it is right whichever pill is shown.
        gameManager.ObserveStars().Where(_ => !region.IsUnlock.Value).Subscribe(stars =>
        {
            _activeLabel.Text = _inactiveLabel.Text = $"{stars} / {region.UnlockPrice}";
            ShowLook(stars >= region.UnlockPrice);
        }).AddTo(_compositeDisposable);

        // The start region is unlocked before it is available, so its indicator is never seen.
        region.IsUnlock.Where(isUnlocked => isUnlocked && _closedRoot.ActiveSelf).Subscribe(_ => PlayOpening()).AddTo(_compositeDisposable);
        // The manager compares stars and price again, so the button needs no check of its own.
        _unlockButton.Clicked.Subscribe(_ => regionsManager.TryToUnlockRegion(region)).AddTo(_compositeDisposable);
    }

    public override void SetOffscreen(bool isOffscreen)
    {
        // The base goes first, as ShowWhereNeeded reads IsOffScreen.
        base.SetOffscreen(isOffscreen);
        ShowWhereNeeded();
    }

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(PillSize.X + 16, 140);
        // The first rectangle goes 10 beyond the pill on every side: the pill is 150 by 48 around
        // y -28, so it spans y -52 to -4, and the rectangle -62 to 6. Change them together with
        // the sizes and positions below.
        OpaqueParts = [new Rect(-85, -62, 170, 68), new Rect(-33, -6, 66, 74)]; // The price and the padlock.
        Lift = 28;
        UiNode lifted = AddLifted(new ZoomScaler { UsesHeight = true, ScaleFromZoom = Curve.Straight((15, 1), (33, 0.75f)), MaxLift = 0 });
        _closedRoot = lifted.AddChild("Closed");

        UiNode sparks = _closedRoot.AddChild("Glow");
        (_glow = sparks.Add<Group>()).Alpha = 0;
        for (int i = 0; i < Sparks; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Sparks);
            // Eight stars stand 45 degrees apart on a circle of radius 34. The third, at i = 2,
            // lies at (0, 34).
            sparks.AddIcon("star", 14).Node.AnchoredPosition = new Vector2(cos, sin) * 34;
        }

        _wire = _closedRoot.AddIcon("padlock-wire", 64, Slate);
        _lock = _closedRoot.AddIcon("padlock-body", 64, Slate);
        // The three share a centre, so the glow spreads from the padlock. Wire and body are
        // separate icons because the opening turns them in opposite directions.
        _wire.Node.AnchoredPosition = _lock.Node.AnchoredPosition = sparks.AnchoredPosition = new Vector2(0, 26);

        _labelPoint = _closedRoot.AddChild("Price");
        _labelPoint.AnchoredPosition = new Vector2(0, -28);
        (_openPrice, _activeLabel) = AddPill("Unlock region", Green);
        // Sits on the common root, so the padlock and the open pill, while they take hits, lead to
        // the same click.
        _unlockButton = _closedRoot.Add<Button>();
        (_closedPrice, _inactiveLabel) = AddPill("Locked region", Slate);
        _closedPrice.Require<Image>().TakesHits = false; // A tap is meant for the board.
    }

    private (UiNode, Label) AddPill(string name, Color color)
    {
        // A radius of half the height makes the ends of the pill round.
        UiNode pill = _labelPoint.AddPanel(new PanelStyle(new PanelShape { Radius = PillSize.Y / 2, Shadow = 8, ShadowDrop = 3 }, color), name).Node;
        pill.SizeDelta = PillSize;
        // The centre is at 24 - 75 = -51, so the star, 32 wide, ends at -35. The label's inset of
        // 41 starts it at -34, just beside it.
        pill.AddIcon("star", 32).Node.AnchoredPosition = new Vector2(24 - PillSize.X / 2, 1);
        Label label = pill.AddText("", Theme.Current.Body with { Font = Font.Bold, Color = Color.White });
        label.Node.Fill(new Insets(41, 2, 8, 2));
        (label.FitsRoom, label.Wraps) = (true, false);
        return (pill, label);
    }

    private void ShowLook(bool isAffordable)
    {
        _isAffordable = isAffordable;
        _openPrice.SetActive(isAffordable);
        _lock.TakesHits = isAffordable; // Otherwise a tap is meant for the board.
        _closedPrice.SetActive(!isAffordable);
        _lock.Color = _wire.Color = isAffordable ? Gold : Slate;
        ShowWhereNeeded();
    }

    /// <summary>The indicator of an open region would keep the others from its place.</summary>
    private void ShowWhereNeeded() => IsVisible = _closedRoot.ActiveSelf && (_isAffordable || !IsOffScreen);

    private void PlayOpening()
    {
        // The price may not have been reached, since UnlockRegion opens a region regardless of it,
        // so the open look is set here.
        ShowLook(isAffordable: true);
        OpaqueParts = []; // The slots that appear beneath it don't push it away.
        _glow.Alpha = 1;
        _glow.Object.ScaleTo(2.6f, 0.8f).Ease(Ease.OutQuad);
        _glow.FadeTo(0, 0.8f).Ease(Ease.InQuad);
        // Takes 0.3 + 0.05 + 0.25 + 0.27 + 0.16 = 1.03 seconds: the price shrinks, the padlock
        // springs open, and then all of it shrinks. The glow runs beside it and is over after 0.8.
        new Sequence()
            .Append(_labelPoint.ScaleTo(0, 0.3f).Ease(Ease.InBack))
            .AppendPause(0.05f)
            .Append(_wire.Node.LocalRotateTo(Rotations.Euler(0, 0, 30), 0.25f).Ease(Ease.OutBack))
            .Join(_lock.Node.LocalRotateTo(Rotations.Euler(0, 0, -15), 0.25f).Ease(Ease.OutBack))
            .Join(_closedRoot.ScaleTo(1.07f, 0.09f).Loop(2, LoopKind.BackAndForth))
            .AppendPause(0.27f)
            .Append(_closedRoot.ScaleTo(0, 0.16f).Ease(Ease.InBack))
            .TiedTo(this)
            .OnComplete(() =>
            {
                // Has to come before ShowLook, whose call to ShowWhereNeeded then finds the root
                // inactive and makes the indicator invisible.
                _closedRoot.SetActive(false);
                ShowLook(isAffordable: false);
            });
    }
}
