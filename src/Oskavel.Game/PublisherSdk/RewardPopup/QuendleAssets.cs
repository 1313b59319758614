using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>The templates of the SDK's own windows. Each is hidden until it is switched on.</summary>
public sealed class QuendleAssets
{
    public static QuendleAssets Instance => Runtime.Current.Static<QuendleAssets>();

    public ITemplate<QuendleInterstitialCirclePopup> QuendleInterstitialCirclePopup { get; } = RewardLooks.Countdown;
    public ITemplate<QuendleRiiPopup> QuendleRiiPopup { get; } = RewardLooks.Offer;
    public ITemplate<QuendleRiiNotification> QuendleRiiNotification { get; } = RewardLooks.Granted;
    public ITemplate<QuendleRiiNotification> QuendleRiiSkipNotification { get; } = RewardLooks.Skipped;
}
