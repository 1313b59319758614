using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>The templates of the SDK's own windows. Each is hidden until it is switched on; null is a missing template.</summary>
public sealed class QuendleAssets
{
    public static QuendleAssets Instance => Runtime.Current.Static<QuendleAssets>();

    public ITemplate<QuendleInterstitialCirclePopup> QuendleInterstitialCirclePopup { get; } = RewardLooks.Countdown;
    public ITemplate<QuendleRiiPopup>? QuendleRiiPopup { get; set; } = RewardLooks.Offer;
    public ITemplate<QuendleRiiNotification>? QuendleRiiNotification { get; set; } = RewardLooks.Granted;
    public ITemplate<QuendleRiiNotification>? QuendleRiiSkipNotification { get; set; } = RewardLooks.Skipped;
}
