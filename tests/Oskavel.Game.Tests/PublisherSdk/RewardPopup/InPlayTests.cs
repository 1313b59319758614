/*
 * Checks that an in-play advertisement is refused without an id or a rectangle, covers the
 * rectangle it is given, and goes away once a reward removes advertisements.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.InPlay;

namespace Oskavel.Game.Tests.PublisherSdk.RewardPopup;

public sealed class InPlayTests : OfferFixture
{
    private const string Card = "In-play advertisement";

    [Fact]
    public void An_in_play_advertisement_covers_its_rectangle_until_advertisements_are_removed()
    {
        Game.Runtime.Screen.Set(1600, 900, dpi: 192);
        Start();
        UiNode slot = Game.AddCanvas().AddChild("Slot").At(Align.TopRight, new Vector2(200, 150), new Vector2(-30));
        InPlayService.TryShow(slot, null, null).ShouldBeFalse();

        // The same call was refused just before; the id is what makes the difference.
        Quendle.remoteConfig.ads_settings.inplay_id = "example";
        InPlayService.TryShow(null, null, null).ShouldBeFalse();
        InPlayService.TryShow(slot, null, null).ShouldBeTrue();
        Game.Step();
        // Two opposite corners fix both position and size, so comparing them is enough.
        foreach (float corner in new[] { 0f, 1f })
            Vector2.Distance(TestGame.PointOn(Game.FindNode(Card), corner, corner), TestGame.PointOn(slot, corner, corner)).ShouldBeLessThan(1);

        // Type 4 removes advertisements, and this must also take away the card already on screen.
        QNManager.Instance.Ads.OnRewardInsteadInterstitialReceived("""{ "type": 4 }""");
        ShouldBeHidden(Card);
    }
}
