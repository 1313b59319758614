/*
 * Gives the game named methods for its analytics events and decides which slot each value goes
 * into. The shorter trackEvent overloads fill unused slots and call a longer one, until
 * trackTagEvent reaches QNManager.TrackEvent. From there the bridge writes the event as a line of
 * the local analytics file, on the main thread. Screens and clicks call the manager directly,
 * because trackTagEvent has no parameter for their context.
 */
using Oskavel.Engine.Storage;

namespace Oskavel.Game.PublisherSdk;

// Every event has the same slots: a tag, three numbers and two texts. What an event does not use is 0 or empty.
public static partial class Quendle
{
    /// <summary>
    /// The second argument selects the overload with one text, which in turn selects the one with
    /// two.
    /// </summary>
    public static void trackEvent(string eventName) => trackEvent(eventName, "");

    public static void trackEvent(string eventName, string extra1) => trackEvent(eventName, extra1, "");

    public static void trackEvent(string eventName, string? extra1, string? extra2) =>
        trackEvent(eventName, 0, extra1, extra2);

    /// <summary>
    /// A single number lands in param1 and param2 becomes 0: trackEvent("x", 3, "a", "b") is
    /// recorded with 3, 0, 0 and the texts "a" and "b".
    /// </summary>
    public static void trackEvent(string eventName, long param1, string? extra1, string? extra2) =>
        trackEvent(eventName, param1, 0, extra1, extra2);

    /// <summary>
    /// Differs from the overload above only in the type of the third argument: a number there is
    /// param2, a text is extra1.
    /// </summary>
    public static void trackEvent(string eventName, long param1, long param2, string? extra1) =>
        trackEvent(eventName, param1, param2, extra1, "");

    public static void trackEvent(string eventName, long param1, long param2, string? extra1, string? extra2) =>
        trackTagEvent(eventName, "", param1, param2, extra1, extra2);

    public static void trackEvent(string eventName, long param1, long param2, long param3, string? extra1) =>
        trackTagEvent(eventName, "", param1, param2, param3, extra1, "");

    public static void trackTagEvent(
        string eventName, string? tag, long param1, long param2, string? extra1, string? extra2) =>
        trackTagEvent(eventName, tag, param1, param2, 0, extra1, extra2);

    /// <summary>
    /// The tagged events and the plain trackEvent calls all come through here; the context stays
    /// null.
    /// </summary>
    public static void trackTagEvent(
        string eventName, string? tag, long param1, long param2, long param3, string? extra1, string? extra2) =>
        Manager.TrackEvent(eventName, tag, param1, param2, param3, extra1, extra2);

    /// <summary>
    /// The number is the fifth slot of the signature after the tag but is recorded as param3: level
    /// 12, score 500 and number 2 become 12, 500, 2. Completed and failed levels use the same
    /// layout, so the three can be compared.
    /// </summary>
    public static void trackLevelStarted(string tag, int level, long score, string? extra1, int number, string? extra2) =>
        trackTagEvent("level_started", tag, level, score, number, extra1, extra2);

    public static void trackLevelCompleted(string tag, int level, long score, string? extra1, int number, string? extra2) =>
        trackTagEvent("level_completed", tag, level, score, number, extra1, extra2);

    public static void trackLevelFailed(string tag, int level, long score, string? extra1, int number, string? extra2) =>
        trackTagEvent("level_failed", tag, level, score, number, extra1, extra2);

    /// <summary>
    /// An extra level has no level number, so param1 is 0. The score slot, param2, is 0 as well at
    /// the start, and the number stays in param3 as for ordinary levels.
    /// </summary>
    public static void trackLevelExtraStarted(string tag, int number, string? extra1, string? extra2) =>
        trackTagEvent("level_extra_started", tag, 0, 0, number, extra1, extra2);

    public static void trackLevelExtraCompleted(string tag, long score, int number, string? extra1, string? extra2) =>
        trackTagEvent("level_extra_completed", tag, 0, score, number, extra1, extra2);

    public static void trackLevelExtraFailed(string tag, long score, int number, string? extra1, string? extra2) =>
        trackTagEvent("level_extra_failed", tag, 0, score, number, extra1, extra2);

    public static void trackTutorialStep(string tutorialName, string stepName) =>
        trackEvent("tutorial_step", tutorialName, stepName);

    /// <summary>
    /// The source is recorded as the number behind the enum member, so renumbering SourceType
    /// changes the meaning of recorded events. The custom data is written as JSON into extra2
    /// before the call goes on, so the caller may reuse the dictionary.
    /// </summary>
    public static void trackItem(string item, int ownedItems, SourceType sourceId, Dictionary<string, object> customData) =>
        trackEvent("item", ownedItems, (long)sourceId, item, Json.Write(customData));

    public static void trackItemLoss(string item, int ownedItems, SourceType sourceId, Dictionary<string, object> customData) =>
        trackEvent("item_loss", ownedItems, (long)sourceId, item, Json.Write(customData));

    /// <summary>
    /// The four currency events share one layout: amount in param1, total in param2, place and
    /// extra as the texts. The direction is told by the event name alone; the amount is passed on
    /// with the sign it came with.
    /// </summary>
    public static void trackSoftIncome(long amount, long total, string place, string extra) =>
        trackEvent("soft_income", amount, total, place, extra);

    public static void trackSoftOutcome(long amount, long total, string place, string extra) =>
        trackEvent("soft_outcome", amount, total, place, extra);

    public static void trackHardIncome(long amount, long total, string place, string extra) =>
        trackEvent("hard_income", amount, total, place, extra);

    public static void trackHardOutcome(long amount, long total, string place, string extra) =>
        trackEvent("hard_outcome", amount, total, place, extra);

    public static void trackScreen(string screen, int param1, string? context) =>
        Manager.TrackEvent("screen", "", param1, 0, 0, screen, "", context);

    /// <summary>
    /// The screen is in extra1 as for trackScreen, and the element takes the extra2 that
    /// trackScreen leaves empty.
    /// </summary>
    public static void trackClick(string screen, string element, int param1, string? context) =>
        Manager.TrackEvent("click", "", param1, 0, 0, screen, element, context);

    public static void trackApplicationLoaded() => trackEvent("application_loaded");

    public static void trackInterstitialOffer(string place, string extra) => trackEvent("interstitial_offer", place, extra);

    /// <summary>All offers are written down, with the wish for a limit beside them.</summary>
    public static void trackRewardedOffer(string place, string extra, QNEventLimit eventLimit) =>
        trackEvent("rewarded_offer", (long)eventLimit, place, extra);
}
