/*
 * Reports unlocks, boosters, modifiers, chests, tickets, soft and hard currency, and items gained
 * or lost. Currency and ticket methods send the amount of the change first and the total second,
 * followed by the place. Most methods attach the context as JSON text, but the two item methods
 * pass it through ConvertJsonContextToDic and translate the reward source to the publisher's own
 * type.
 */
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Game.Core.Analytics;

public sealed partial class AnalyticsManager
{
    public void TrackUnlock(string unlockType, int unlockNumber, string unlockName) =>
        TrackWithTag("unlock", unlockType, unlockNumber, 0, unlockName);

    /// <summary>
    /// The charges gained go first and the current charges second; the source is the tag and the
    /// booster name the extra text.
    /// </summary>
    public void TrackBoosterGet(string source, int chargesCount, int curChargesCount, string boosterName) =>
        TrackWithTag("booster_get", source, chargesCount, curChargesCount, boosterName);

    public void TrackBoosterObtained(int source, string boosterName) =>
        Quendle.trackEvent("booster_obtained", source, boosterName, GetContextJson());

    public void TrackPowerUpUsed(int count, string targetNName) =>
        Quendle.trackEvent("booster_used", count, targetNName, GetContextJson());

    public void TrackModifierAvailable(string source, int rewardAmount, string rewardType) =>
        TrackWithTag("modifier_available", source, rewardAmount, 0, rewardType);

    /// <summary>
    /// The tag is empty because no source is known here, unlike in TrackModifierAvailable. Amount
    /// and type keep the same places in both events.
    /// </summary>
    public void TrackModifierCollected(int rewardAmount, string rewardType) =>
        TrackWithTag("modifier_collected", "", rewardAmount, 0, rewardType);

    /// <summary>
    /// Both enums are sent by member name, so renaming a member changes the values that are
    /// reported.
    /// </summary>
    public void TrackChestOpen(ChestPlacement chestPlacement, ChestPurchaseSource sourceId) =>
        TrackWithTag("chest_open", chestPlacement.ToString(), 0, 0, sourceId.ToString());

    public void TrackGiftScreenResult(string data) => Quendle.trackEvent("gift_screen_result", data, GetContextJson());

    public void TrackTicketsIncome(int ticketsCount, int totalCount, string place) =>
        Quendle.trackEvent("tickets_income", ticketsCount, totalCount, place, GetContextJson());

    public void TrackTicketsOutcome(int ticketsCount, int totalCount, string place) =>
        Quendle.trackEvent("tickets_outcome", ticketsCount, totalCount, place, GetContextJson());

    /// <summary>
    /// Incomes are also written to the game's log, while outcomes are only sent.
    /// </summary>
    public void TrackSoftIncome(int softCount, int totalCount, string place)
    {
        GameDebug.Log($"Soft income: {softCount}, {totalCount}, {place}");
        Quendle.trackSoftIncome(softCount, totalCount, place, GetContextJson());
    }

    public void TrackSoftOutcome(int softCount, int totalCount, string place) =>
        Quendle.trackSoftOutcome(softCount, totalCount, place, GetContextJson());

    public void TrackHardIncome(int hardCount, int totalCount, string place)
    {
        GameDebug.Log($"Hard income: {hardCount}, {totalCount}, {place}");
        Quendle.trackHardIncome(hardCount, totalCount, place, GetContextJson());
    }

    public void TrackHardOutcome(int hardCount, int totalCount, string place) =>
        Quendle.trackHardOutcome(hardCount, totalCount, place, GetContextJson());

    /// <summary>
    /// The conversion keeps only texts and whole numbers: "hand" and "biome" arrive when they are
    /// set, while the "collection" list and a null "level_type" are left out. Outside a level the
    /// context is empty and so is the dictionary.
    /// </summary>
    public void TrackItem(string item, int ownedItems, RewardSourceTypes sourceId) =>
        Quendle.trackItem(item, ownedItems, ConvertRewardSourceTypes(sourceId), ConvertJsonContextToDic(GetContextJson()));

    /// <summary>
    /// Mirrors TrackItem, with the same source conversion and the same reduced context.
    /// </summary>
    public void TrackItemLoss(string item, int ownedItems, RewardSourceTypes sourceId) =>
        Quendle.trackItemLoss(item, ownedItems, ConvertRewardSourceTypes(sourceId), ConvertJsonContextToDic(GetContextJson()));

    /// <summary>The publisher's number for a source; 0 for one that it does not know, such as a chest.</summary>
    public static SourceType ConvertRewardSourceTypes(RewardSourceTypes rewardSourceType) =>
        rewardSourceType is >= RewardSourceTypes.Free and <= RewardSourceTypes.IAP ? (SourceType)rewardSourceType : 0;
}
