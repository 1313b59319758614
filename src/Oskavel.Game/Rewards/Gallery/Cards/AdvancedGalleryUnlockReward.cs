/*
 * Shows a pulsing pill with a gem and an amount, and pays that amount when told to. Setup must run
 * before CollectReward: it stores the amount, which is 0 until then, and the place that is passed
 * on with the payment. CollectReward pays through the MonetizationManager, with the icon's
 * position as the start of the moving points, and adds a light vibration.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>The badge of gems that waits on the card of a thing that the player has unlocked. It takes no taps.</summary>
public sealed class AdvancedGalleryUnlockReward : UIElementBase
{
    public static readonly ITemplate<AdvancedGalleryUnlockReward> Template = new UITemplate<AdvancedGalleryUnlockReward>();

    private Label _gemsCountText = null!;
    private UiNode _resourceFlyPoint = null!;
    private int _gemsCount;
    private string _analyticsPlace = "";

    public void Setup(int gemsCount, string analyticsPlace)
    {
        (_gemsCount, _analyticsPlace) = (gemsCount, analyticsPlace);
        _gemsCountText.Text = $"+{gemsCount}";
    }

    /// <summary>Pays at every call: the caller removes the pending reward.</summary>
    public void CollectReward()
    {
        World world = Runtime.Current.World;
        // The icon's position is in UI world space, so it is turned into a viewport position for
        // the payment call.
        Vector2 from = world.Require<UIManager>().UiWorldPosToViewPortPos(_resourceFlyPoint.Position);
        world.Require<MonetizationManager>().AddResourceWithMovingPoints(GameResourceTypes.HardCurrency, _gemsCount, from, _analyticsPlace);
        world.Require<VibrationsManager>().TriggerHapticType(GameHapticTypes.LightImpact);
    }

    protected override void Build(UiNode root)
    {
        const float Height = 46;
        root.SizeDelta = new Vector2(104, Height);
        // A radius of half the height, 23, makes both ends full half circles.
        UiNode pill = root.AddBackground(Theme.Current.Button.Face.WithRadius(Height / 2), "Badge").Fill();
        _resourceFlyPoint = pill.AddIcon("gem", 32).Node.At(Align.Left, new Vector2(32), new Vector2(10, 3));
        _gemsCountText = pill.AddText("", Theme.Current.Button.Text with { Size = 26 });
        // The left inset of 42 clears the icon, which starts at 10 and is 32 wide.
        _gemsCountText.Node.Fill(new Insets(42, 6, 10, 0));
        (_gemsCountText.FitsRoom, _gemsCountText.Wraps) = (true, false);
        // Grows to 1.08 in 0.6 seconds and shrinks back in the same time, so one beat takes 1.2
        // seconds.
        pill.Add(new AuthoredTween("Pulse", static badge => badge.ScaleTo(1.08f, 0.6f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth))
        {
            PlaysAtStart = true,
        });
    }
}
