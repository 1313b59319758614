/*
 * Reports app start, tutorial steps, screens, clicks, zooming and ad offers, and holds the helper
 * that the other event groups share. Only the zoom events and TrackWithTag add the level's context
 * here.
 */
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Core.Analytics;

public sealed partial class AnalyticsManager
{
    public void TrackAppLoaded() => Quendle.trackApplicationLoaded();

    public void TrackOpenedByNotification() => Quendle.trackEvent("opened_by_notification");

    public void TrackTutorialStep(string stepName) => Quendle.trackTutorialStep("", stepName);

    public void TrackScreen(string screenId) => Quendle.trackScreen(screenId, 0, null);

    public void TrackClick(string screenName, string elementName) => Quendle.trackClick(screenName, elementName, 0, null);

    public void TrackZoomIn(string zoomType) => Quendle.trackEvent("zoom_in", zoomType, GetContextJson());

    public void TrackZoomOut(string zoomType) => Quendle.trackEvent("zoom_out", zoomType, GetContextJson());

    public void TrackInterstitialShow(string placeName) => Quendle.trackInterstitialOffer(placeName, "");

    public void TrackRewardedOffer(string place) => Quendle.trackRewardedOffer(place, "", QNEventLimit.Enabled);

    /// <summary>
    /// Reads the context anew on each call and puts it last. It has room for two numbers; callers
    /// pass 0 or an empty text for places they do not use.
    /// </summary>
    private void TrackWithTag(string eventName, string tag, long param1, long param2, string extra1) =>
        Quendle.trackTagEvent(eventName, tag, param1, param2, extra1, GetContextJson());
}
