using Oskavel.Engine.Scenes;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>A bonus on purchases for a limited time. The shop's manager owns its controller.</summary>
public sealed class GoldenCouponFeature : Feature
{
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<GoldenCouponPopup>()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BotAnswers(PopupAnswer.Closing<GoldenCouponPopup>())];
}
