/*
 * Reports the way from opening the shop to the result of a purchase. The offer, attempt and result
 * events use the product as tag and put the price in the last place, where other events have the
 * context. The two payment method events go through TrackWithTag instead, so they carry the
 * level's context and no price. Where a source is sent as JSON, it shares a small object with
 * further details.
 */
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Core.Analytics;

// Purchases carry their price in place of the level's context.
public sealed partial class AnalyticsManager
{
    /// <summary>The ways into the shop: its tab, and a button that asks for something.</summary>
    public const int ShopOpenedByTab = 1, ShopOpenedByRequest = 2;

    public void TrackShopOpen(int openFrom, string from)
    {
        GameDebug.Log($"TrackShopOpen: {openFrom}, {from}");
        // The last text is left empty: opening the shop has neither a price nor a level context.
        Quendle.trackEvent("shop", openFrom, from, "");
    }

    public void TrackIapOffer(int openFrom, string productId, string? source, string productPrice, bool isWebPaymentVisible)
    {
        GameDebug.Log($"TrackIapOffer: {openFrom}, {productId}, {source}, {productPrice}, {isWebPaymentVisible}");
        Quendle.trackTagEvent("iap_offer", productId, openFrom, 0, SourceJson(source, isWebPaymentVisible), productPrice);
    }

    public void TrackIapAttempt(int openFrom, string productId, string? source, string productPrice, bool isWebPaymentVisible)
    {
        GameDebug.Log($"iap_attempt: {openFrom}, {productId}, {source}, {productPrice}");
        Quendle.trackTagEvent("iap_attempt", productId, openFrom, 0, SourceJson(source, isWebPaymentVisible), productPrice);
    }

    /// <summary>
    /// The source is sent as plain text here, not inside a JSON object as in the offer and attempt
    /// events, so the two forms must be read differently.
    /// </summary>
    public void TrackIapResult(int openFrom, string productId, string source, int iapResult, string productPrice) =>
        Quendle.trackTagEvent("iap_result", productId, openFrom, iapResult, source, productPrice);

    public void TrackPaymentMethodOpened(string productId, string? source) =>
        TrackWithTag("iap_payment_type_screen_open", productId, 0, 0, Json.Write(new JObject { ["source"] = source }));

    public void TrackPaymentMethodSelected(string productId, string? source, string? option) => TrackWithTag(
        "iap_payment_type_selected", productId, 0, 0, Json.Write(new JObject { ["source"] = source, ["payment_type"] = option }));

    /// <summary>
    /// The flag is stored as the text "True" or "False", not as a JSON boolean. A null source still
    /// gets its member.
    /// </summary>
    private static string SourceJson(string? source, bool isWebPaymentVisible) =>
        Json.Write(new JObject { ["source"] = source, ["web_payment_visible"] = isWebPaymentVisible.ToString() });
}
