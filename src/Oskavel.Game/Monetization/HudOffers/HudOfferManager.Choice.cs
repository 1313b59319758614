/*
 * Chooses the next offer by building a list of candidates and drawing one by weight. GetOffer
 * resets the last candidates, drops the kinds that cannot be granted now, and lets AddIfValid test
 * the rest against the session, the counts, the super tiles and the goals. Each match gets its
 * weight, reward count and cover before the draw. The show count goes up here, while ShowOffer
 * sets the previous kind that AddIfValid reads at the next choice.
 */
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Monetization.HudOffers.Conditions;
using Oskavel.Game.Monetization.HudOffers.Kinds;
using R3;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>Which offer comes: one of those that are valid now, drawn by weight.</summary>
public sealed partial class HudOfferManager
{
    /// <summary>
    /// Used both to test whether a unique tile is available and to pick the one to unlock, so the
    /// two steps agree.
    /// </summary>
    private static readonly HashSet<RarityType> OfferedRarities = [RarityType.Common, RarityType.Special, RarityType.Rare];

    private readonly EventStream<IReadOnlyList<HudOfferBase>> _cachedOffers = new();
    private readonly List<HudOfferBase> _validCachedOffers = [];
    private HudOfferTypes _prevHudOfferType;
    /// <summary>
    /// The cover drawn last by DrawCover, also when that candidate was not the one chosen.
    /// </summary>
    private CoverTypes _prevOfferCover;

    /// <summary>Publishes the valid offers at every choice. An offer is listed once for each configuration that matches.</summary>
    public Observable<IReadOnlyList<HudOfferBase>> OnOffersCached => _cachedOffers;

    private HudOfferBase? GetOffer()
    {
        CleanOffers();
        if (_gameManager.Session.Value is { } session)
        {
            foreach (HudOfferBase listed in Config.GetOffers().Where(CheckIsOfferReachable))
                AddIfValid(listed, session);
        }

        // Raised before the draw, with the working list itself, which is cleared at the next
        // choice.
        _cachedOffers.Raise(_validCachedOffers);
        HudOfferBase? offer = _validCachedOffers.RandomElementByIntWeight();
        // Offers forced by type or resumed from a save do not pass here, so they do not raise the
        // count.
        if (offer != null)
            CountUp(_hudOfferShowCount, offer);
        return offer;
    }

    private static void CountUp(Dictionary<HudOfferTypes, int> counts, HudOfferBase offer) =>
        counts[offer.HudOfferType] = counts.GetValueOrDefault(offer.HudOfferType) + 1;

    private void CleanOffers()
    {
        // The reset has to come before Clear, as the list is what tells which offers were changed.
        foreach (HudOfferBase offer in _validCachedOffers)
            offer.ResetOfferToDefault();
        _validCachedOffers.Clear();
    }

    /// <summary>
    /// A null entry matches none of the type patterns and ends in the last case, which rejects it.
    /// </summary>
    private bool CheckIsOfferReachable(HudOfferBase? offer) => offer switch
    {
        UniqueHudOffer => _uniqueTilesManager.IsNextUniqueTileExists(OfferedRarities),
        SuperTileHudOffer => _superTilesManager.IsEnabled() && _superTilesManager.IsNexSuperTileCanBeSpawn(),
        ProductionHudOffer => _productionManager.IsEnabled() && !_productionManager.Config.IsFeatureHibernated,
        ChameleonHudOffer => _chameleonManager.IsEnabled(),
        _ => offer != null,
    };

    private void AddIfValid(HudOfferBase offer, Session session)
    {
        HudOfferTypes type = offer.HudOfferType;
        var situation = new HudOfferSituation(
            session, _hudOfferShowCount.GetValueOrDefault(type), _offersUsagesCount.GetValueOrDefault(type), [.. _superTilesManager.SuperTiles], _goalsManager.Goals);
        // All of an empty list is true, so a configuration without conditions needs just the level
        // type and range.
        IEnumerable<HudOfferConfiguration> matching =
            from settings in offer.SpawnSettings
            where settings.LevelType == session.LevelType
            from terms in settings.Configurations
            where terms.LevelRange.X <= session.Id && session.Id <= terms.LevelRange.Y
            where terms.SpawnConditions.All(condition => condition?.Holds(situation) ?? true)
            select terms;
        foreach (HudOfferConfiguration terms in matching)
        {
            // Conditions that give 10, 0 and -5 add 5 in total.
            offer.ChangeAdditionalWeight(terms.PriorityConditions.Sum(condition => condition?.GetAdditionalWeight(situation) ?? 0));
            if (type == _prevHudOfferType)
                offer.ChangeAdditionalWeight(Timing.PrevOfferWeightReduceAmount);
            PostProcessHudOffer(offer, terms.RewardCount, session);
            _validCachedOffers.Add(offer);
        }
    }

    /// <summary>
    /// An assignment through ?. evaluates its right side only when the cast succeeds, so a cover is
    /// drawn for TilesOfTypeHudOffer alone. A negative reward count becomes 0.
    /// </summary>
    private void PostProcessHudOffer(HudOfferBase offer, int rewardCount, Session session)
    {
        (offer as CountedHudOffer)?.TargetRewardCount = Math.Max(0, rewardCount);
        (offer as TilesOfTypeHudOffer)?.TargetCoverType = FindGoalCover() ?? DrawCover(session);
    }

    /// <summary>The cover of the goal that is furthest from done, or null.</summary>
    private CoverTypes? FindGoalCover()
    {
        if (!_goalsManager.IsEnabled() || !_goalsManager.AnyGoalInProcess.Value)
            return null;

        // Of goals at 0.7 and 0.2 the second is taken. MinBy gives null when no goal has a fitting
        // type, and the caller then draws a cover.
        BaseGoal? goal = _goalsManager.Goals
            .Where(static goal => goal.GoalType is GoalType.MatchCoverType or GoalType.AreaCoverType or GoalType.BuildPath)
            .MinBy(static goal => goal.GetCompletionPercent());
        return goal is { CoverType: not CoverTypes.None } ? goal.CoverType : null;
    }

    /// <summary>Not the same cover twice in a row, unless the level has no other.</summary>
    private CoverTypes DrawCover(Session session)
    {
        // With covers X and Y and X drawn last, Y is drawn. With X alone the list is empty, and X
        // is returned again.
        List<CoverTypes> others = session.GenerationRule.GetCoversList().FindAll(cover => cover != _prevOfferCover);
        if (others.Count > 0)
            _prevOfferCover = others.RandomElement();
        return _prevOfferCover;
    }
}
