/*
 * Turns what happens on the board into publisher events: tiles, pickups, areas, production and
 * super tiles. Each method builds the context JSON at the moment of the call, so call it when the
 * board is in the state that the event should describe. Events with a tag and at most two numbers
 * mostly go through TrackWithTag, while those that need a third number or no tag call Quendle
 * directly. Several event names differ from their method names, so look them up by the string that
 * is sent.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Core.Analytics;

public sealed partial class AnalyticsManager
{
    /// <summary>
    /// The level is passed counting from 0 and sent counting from 1, so 0 goes out as 1. The two
    /// zeros hold the places that TrackLevelCompleted fills with score and number.
    /// </summary>
    public void TrackLevelStarted(string tagName, int level, CoverRarityTypes rarity) =>
        Quendle.trackTagEvent("tile_started", tagName, level + 1, 0, 0, rarity.ToString(), GetContextJson());

    public void TrackLevelCompleted(string tagName, int level, int score, int number, CoverRarityTypes rarity) =>
        Quendle.trackTagEvent("tile_completed", tagName, level + 1, score, number, rarity.ToString(), GetContextJson());

    public void TrackTileRotated(string tileDescription, string tileType) =>
        TrackWithTag("tile_rotated", tileDescription, 0, 0, tileType);

    public void TrackTileTried(string cellDescr, CoverRarityTypes rarity) =>
        TrackWithTag("tile_tried", cellDescr, 0, 0, rarity.ToString());

    public void TrackTileCanceled(string cellDescr, CoverRarityTypes rarity) =>
        TrackWithTag("tile_canceled", cellDescr, 0, 0, rarity.ToString());

    public void TrackTileRotationDisable() => Quendle.trackEvent("frozen_tile_acquired", 0, "", GetContextJson());

    /// <summary>
    /// The connections go out as the second number, ahead of the source, although the parameters
    /// come in another order.
    /// </summary>
    public void TrackGotTiles(int count, string source, int connectionsCount) =>
        Quendle.trackEvent("got_tiles", count, connectionsCount, source, GetContextJson());

    public void TrackSuppliesCollected(string placement, string rewardInfo) =>
        TrackWithTag("supplies_obtained", placement, 0, 0, rewardInfo);

    public void TrackPickUpCollected(PickUpTypes pickUpType) =>
        Quendle.trackEvent("pickup_collected", pickUpType.ToString(), GetContextJson());

    public void TrackMysticActivated(int neighboursToActivate, int starsForActivation) =>
        Quendle.trackEvent("mystic_unlocked", neighboursToActivate, starsForActivation, GetContextJson());

    public void TrackChameleonObtained(string source) => Quendle.trackEvent("chameleon_obtained", source, GetContextJson());

    public void TrackChameleonPlaced(string bordersActivationInfo) =>
        Quendle.trackEvent("chameleon_placed", bordersActivationInfo, GetContextJson());

    public void TrackCoverWave(int area, int rewardAmount) =>
        Quendle.trackEvent("cover_wave", area, rewardAmount, "", GetContextJson());

    public void TrackAreaUnlocked(int count) => Quendle.trackEvent("area_unlocked", count, "", GetContextJson());

    public void TrackAreaCompleted(int usedBonus, int maxBonus, string factoryName) =>
        Quendle.trackEvent("area_completed", usedBonus, maxBonus, factoryName, GetContextJson());

    public void TrackProductionComplete(string productionUniqueId, int rewardAmount, int prodLevel, string prodType) =>
        TrackWithTag("production_completed", productionUniqueId, rewardAmount, prodLevel, prodType);

    /// <summary>
    /// Shares its event name with the overload above but has no tag, so an identical event name
    /// does not imply that a production id is present.
    /// </summary>
    public void TrackProductionComplete(int rewardAmount, int prodLevel, string prodType) =>
        Quendle.trackEvent("production_completed", rewardAmount, prodLevel, prodType, GetContextJson());

    /// <summary>
    /// Three numbers are sent here (turn, scheme size, filled places), one more than TrackWithTag
    /// can take.
    /// </summary>
    public void TrackSuperTilePlaced(string superTileName, int turn, int superTileSchemeSize, int schemeFilled) =>
        Quendle.trackTagEvent("supertile_placed", superTileName, turn, superTileSchemeSize, schemeFilled, "", GetContextJson());

    /// <summary>
    /// The zeros keep the turn in the same position as in "supertile_placed".
    /// </summary>
    public void TrackSuperTileComplete(string superTileName, int turn) =>
        Quendle.trackTagEvent("supertile_complete", superTileName, turn, 0, 0, "", GetContextJson());

    public void SuperTilePartPlaced(string superTileName, int originalCoverTypesCount, int overrideCoverTypesCount) =>
        TrackWithTag("supertile_part_placed", superTileName, originalCoverTypesCount, overrideCoverTypesCount, "");

    public void SuperTilePartRemoved(string superTileName) => TrackWithTag("supertile_part_removed", superTileName, 0, 0, "");

    public void SuperTileBreak(string superTileName) => TrackWithTag("supertile_break", superTileName, 0, 0, "");

    /// <summary>
    /// The flag travels as a number: a part placed in the scheme of a super tile with 3 tiles sends
    /// 1 and 3.
    /// </summary>
    public void SuperPartOpportunity(string hexId, bool placedInScheme, int tilesCountInSuperTile) =>
        TrackWithTag("supertile_part_opportunity", hexId, placedInScheme ? 1 : 0, tilesCountInSuperTile, "");
}
