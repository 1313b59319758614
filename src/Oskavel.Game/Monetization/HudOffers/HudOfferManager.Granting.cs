/*
 * Exchanges the offer on the screen for an advertisement and hands out the reward. GetCurrentOffer
 * raises the busy flag, waits for the advertisement, removes the offer and, if the reward is
 * earned, passes it to ProcessCurrentOffer, which picks the delivery by the offer's class. The
 * flag is shared with the rest of the manager: while it is up, the countdown stands still and no
 * other offer can be shown.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Monetization.HudOffers.Kinds;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>Taking an offer. Tiles are booked when the advertisement ends, and fly after that.</summary>
public sealed partial class HudOfferManager : IMayBringTiles
{
    private readonly ReactiveValue<bool> _isCurOfferInProcess = new();

    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => _isCurOfferInProcess;

    /// <summary>Takes the offer on the screen for an advertisement. The offer is removed also when the reward is not earned.</summary>
    /// <param name="uiWorldPos">Where the reward starts its flight.</param>
    public async Task GetCurrentOffer(Vector3 uiWorldPos)
    {
        // A second call during the advertisement ends here, so one offer cannot be taken twice.
        if (_isCurOfferInProcess.Value || _currentOffer.Value is not { } offer || _gameManager.Session.Value is not { } session)
            return;

        // Set before the first await, so that there is no gap in which the countdown could remove
        // the offer.
        _isCurOfferInProcess.Value = true;
        try
        {
            bool isEarned = await _monetizationManager.GetRewardedAsync(offer.GetAdsPlacement());
            // The level may have ended, or the feature been switched off, during the advertisement.
            if (_currentOffer.Value != offer)
                return;

            // The offer on the screen is a copy, so resetting the candidates does not change the
            // reward count or cover used below.
            CleanOffers();
            ClearCurOffer();
            if (isEarned)
                await ProcessCurrentOffer(offer, session, uiWorldPos);
        }
        finally
        {
            // In a finally block, because a failed advertisement or delivery would otherwise block
            // offers for good.
            _isCurOfferInProcess.Value = false;
        }
    }

    /// <summary>
    /// A generator may return null; such results are dropped, so there can be fewer tiles than
    /// asked for. A negative count gives none.
    /// </summary>
    private static HexCoverData[] Generate(int count, Func<HexCoverData?> generate) =>
        [.. Enumerable.Range(0, Math.Max(0, count)).Select(_ => generate()).OfType<HexCoverData>()];

    private Task ProcessCurrentOffer(HudOfferBase offer, Session session, Vector3 uiWorldPos)
    {
        // Counted once the reward is earned, so a cancelled advertisement does not use up the
        // limit on usage.
        CountUp(_offersUsagesCount, offer);
        Vector2 viewportPos = Runtime.Current.World.Require<UIManager>().UiWorldPosToViewPortPos(uiWorldPos);
        switch (offer)
        {
            case TilesHudOffer tiles:
                _gameManager.AddTilesInViewportPos(viewportPos, tiles.TargetRewardCount, "hud_offer_tiles");
                break;
            case TilesOfTypeHudOffer solid:
                AddTilesOfType(solid.TargetRewardCount, solid.TargetCoverType, viewportPos);
                break;
            case ChameleonHudOffer chameleons:
                AddChameleonTiles(chameleons.TargetRewardCount, uiWorldPos);
                break;
            case ProductionHudOffer:
                CreateProductionSimple(session);
                break;
            case SuperTileHudOffer:
                _superTilesManager.AddSuperTileToHand("hud_offer_super_tile");
                break;
            case UniqueHudOffer:
                // This is the one kind whose task is awaited, so the manager stays busy until the
                // unlocking ends. The others return a completed task.
                return _uniqueTilesManager.TryToUnlockUniqueTileWithMovingPoints(
                    viewportPos,
                    _uniqueTilesManager.GetUniqueTileForUnlock(offer.Rarity, OfferedRarities),
                    new UniqueTilesUnlockPopupArgs { CurrencyType = RewardSourceTypes.Free },
                    isRewarded: false);
        }

        return Task.CompletedTask;
    }

    private void AddTilesOfType(int count, CoverTypes cover, Vector2 viewportPos) => _gameManager.AddTilesInViewportPosToHead(
        viewportPos, Generate(count, () => _tileGenerator.Generator.GenerateCommonTileOfType(cover)), "hud_offer_tiles_tiles_of_type");

    /// <summary>
    /// Points fly from the offer to the place of the current tile, or stay at their start if that
    /// place is not found. The tiles are collected as the points land.
    /// </summary>
    private void AddChameleonTiles(int count, Vector3 fromUiWorldPos)
    {
        World world = Runtime.Current.World;
        HexCoverData[] tiles = Generate(count, () => _chameleonManager.GenerateChameleon(force: true, "HudOffer"));
        Vector3 hand = world.Find<CurrentTilePlaceTarget>() is { } target ? new Vector3(target.GetRect().Center, 0) : fromUiWorldPos;
        _gameManager.BringTilesToHead(tiles, "hud_offer_chameleon", (collect, collectAll) =>
        {
            // Taken from the generated tiles and not from count, because the countdown to 0 has to
            // match what really flies.
            int flying = tiles.Length;
            world.Require<MovingPointsController>().CreateMovingPointsFromTo(MovingPointTypes.Chameleon, flying, fromUiWorldPos, hand, Land, flying);

            void Land(int arrived)
            {
                collect(arrived);
                // With 3 tiles, landings of 1 and 2 leave 2 and then 0, and the last one calls
                // collectAll.
                flying -= arrived;
                if (flying == 0)
                    collectAll();
            }
        });
    }

    /// <summary>Gives a production of the cover that has the fewest; among equals, of the one listed last.</summary>
    private void CreateProductionSimple(Session session)
    {
        // The union adds covers that have productions but are not in the level's list, without
        // duplicates. MinBy takes the first of equals, so the reversal makes the last listed win:
        // counts of 2, 1 and 1 for X, Y and Z give Z.
        List<CoverTypes> covers = [.. session.GenerationRule.GetCoversList().Union(_productionManager.Productions.Select(static built => built.CoverType)).Reverse()];
        if (covers.Count > 0)
            _gameManager.GiveTileToHead(_productionManager.GenerateForcedByCoverType(covers.MinBy(_productionManager.GetProductionsCount)), "hud_offer_production");
    }
}
