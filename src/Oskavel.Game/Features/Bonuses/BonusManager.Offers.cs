/*
 * An offer runs through Offer: BonusOffer.AskAsync waits for a quiet moment, calls the draw
 * function, shows the popup and returns the picks, which Use then applies one by one.
 * GetRandomBonuses makes the usual draw from the bonuses that pass CanBeSelected. The Bonus
 * objects are shared with the config, so weights and drawn tile counts written here stay on them
 * until they are overwritten.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Bonuses.Handlers;
using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Rewards.Matching;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>Draws the bonuses of an offer, and applies those that the player picks.</summary>
public sealed partial class BonusManager
{
    private const int OfferSize = 3;

    public bool IsBonusExists() => _bonusesDict.Values.Any(CanBeSelected);

    /// <summary>Completes when the picks are applied, or when the level has ended without one.</summary>
    public Task BonusSelection() => Offer(() => GetRandomBonuses(OfferSize));

    public bool CanBeSelected(Bonus bonus)
    {
        // A limit of 2 admits a bonus with one recorded use and refuses it at two; a limit of 0
        // refuses it from the start. Uses that a level rule grants count too, since they are
        // stored in the same record. HasUseNow comes last, so the other managers are asked only
        // about bonuses that pass the cheap tests.
        int limit = bonus.GetMaxCount();
        return bonus.Weight > 0 && (limit < 0 || (FindUsed(bonus)?.UsedCount ?? 0) < limit) && HasUseNow(bonus);
    }

    /// <summary>Draws different bonuses by weight. When there are no more than asked for, all come in their authored order.</summary>
    public List<Bonus> GetRandomBonuses(int count)
    {
        List<Bonus> candidates = [.. _bonusesDict.Values.Where(CanBeSelected)];
        // Runs before the early return, so both ways out of the method deliver bonuses whose tile
        // counts are drawn.
        candidates.ForEach(PostProcessBonus);
        if (candidates.Count <= count)
            return candidates;

        List<Bonus> offer = [];
        int adsPicks = 0, rollChancePicks = 0;
        // Each pass removes the drawn bonus, whether it was taken or refused, so none comes twice
        // and the loop must end. A null draw also ends it, and the offer may then be shorter than
        // asked for.
        while (offer.Count < count && candidates.RandomElementByWeight() is { } bonus)
        {
            // With an advertisement limit of 2, the third one drawn is refused. With a roll-chance
            // limit of 1, a second booster is refused while at least four candidates remain,
            // itself included, and accepted when three or fewer do. The comparison uses OfferSize,
            // not the count asked for.
            bool isTooMany = (bonus.IsAds && ++adsPicks > Config.RewardedBonusesMaxCount)
                || (bonus is RollChanceBooster && ++rollChancePicks > Config.RollChanceBonusesMaxCount && candidates.Count > OfferSize);
            if (!isTooMany)
                offer.Add(bonus);
            candidates.Remove(bonus);
        }

        return offer;
    }

    /// <summary>Offers the first authored bonus of a kind, whether or not it could be selected, beside two random ones.</summary>
    public Task DevBonusSelection(BonusTypes bonusType) => Offer(() =>
    {
        // The list is a fresh one on either path of GetRandomBonuses, so the insertion below does
        // not touch the registered bonuses.
        List<Bonus> offer = GetRandomBonuses(OfferSize - 1);
        if (Config.GetBonusByType(bonusType) is { } wanted)
        {
            // Needed because GetRandomBonuses prepares only bonuses that can be selected, and the
            // wanted one may not be among them.
            PostProcessBonus(wanted);
            offer.Insert(0, wanted);
        }

        return offer;
    });

    public void DebugAddBonus() => TaskUtils.AvoidUnobserved(BonusSelection());

    public void DebugAddAllBonuses()
    {
        // The filter is evaluated lazily: each bonus is tested after the earlier ones have been
        // used, so their effects can exclude it. Use does not change the map that is being
        // enumerated.
        foreach (Bonus bonus in _bonusesDict.Values.Where(CanBeSelected))
        {
            PostProcessBonus(bonus);
            Use(bonus, withUse: true);
        }
    }

    /// <summary>Makes one kind twenty times as likely as any other, until the balance is applied again.</summary>
    public void SetDebugNBonusWeights(BonusTypes bonusType)
    {
        // A bonus whose balance weight is 0 gets 5 as well and so passes the weight test in
        // CanBeSelected.
        foreach (Bonus bonus in _bonusesDict.Values)
            bonus.Weight = bonus.BonusType == bonusType ? 100 : 5;
    }

    /// <summary>Whether the bonus shows flying points of its own.</summary>
    private static bool IsInstantBonus(Bonus bonus) => bonus is GiveScoreBonus or GiveSolidTilesBonus or GiveTilesOfTypeBonus;

    /// <summary>
    /// Writes the count into the shared bonus, the same object that the popup receives and that Use
    /// hands to the handler. It must therefore run before the offer opens, and not again until the
    /// picks are applied.
    /// </summary>
    private static void PostProcessBonus(Bonus bonus)
    {
        if (bonus is GiveSolidTilesBonus solid)
            solid.Count = Draw(solid.TilesCountRange);
        else if (bonus is GiveTilesOfTypeBonus ofType)
            ofType.Count = Draw(ofType.TilesCountRange);

        static int Draw(Vec2Int range) => GlobalRandom.Range(range.X, range.Y + 1);
    }

    /// <summary>
    /// A manager that is not found, or that has no toggle, counts as switched off.
    /// </summary>
    private static bool IsSwitchedOn<TManager>()
        where TManager : Component => World.Find<TManager>() is IToggleManager manager && manager.IsEnabled();

    private static bool AreQuestsDealt() => IsSwitchedOn<QuestManager>() && World.Require<QuestManager>().IsProductionBuildingsEnable;

    /// <summary>Whether this land has what the bonus acts on, or may yet get it.</summary>
    private bool HasUseNow(Bonus bonus) => bonus switch
    {
        TileCountBooster => false,
        UnlockFeatureBonus => _uniqueTilesManager.CanGiveUniqueTile(UnlockFeatureBonusHandler.Rarities),
        FeaturedRewardBooster => _uniqueTilesManager.CanPlaceAnother(),
        GetFactoryBonus => AreQuestsDealt() && CanCoverSpawn(bonus),
        FactoryRewardBooster or ProductionBuildingRewardBooster or ProductionBuildingProgressBooster => AreQuestsDealt(),
        KeyDiscountBooster => IsSwitchedOn<RegionsManager>() && World.Require<RegionsManager>().Regions.Any(static region => !region.IsUnlock.Value),
        ProductionSimpleProgressBooster or ProductionSimpleRewardBooster => World.Require<ProductionSimpleManager>().CanBuildingPay(bonus.CoverType),
        SuperTileRewardBooster => World.Require<SuperTilesManager>().CanHaveBuilding(),
        SuperTileCompleteTilesRewardBooster => World.Require<SuperTilesManager>().CanFinishAnother(),
        CoverWaveRewardBooster => World.Require<CoverWaveManager>().CanWaveCome(),
        MatchingRewardBooster => IsSwitchedOn<MatchingRewardManager>(),
        BonusIndicatorDiscountBooster => _scoreManager.CanTargetFollow(),
        SolidTilePlaceModificatorBooster => IsSwitchedOn<BoardEffectsManager>() && CanCoverSpawn(bonus),
        RollChanceBooster or StarRewardBooster or GiveTilesOfTypeBonus => CanCoverSpawn(bonus),
        _ => true,
    };

    private bool CanCoverSpawn(Bonus bonus) => _tileGenerator.Generator.IsCoverTypeCanSpawn(bonus.CoverType);

    private async Task Offer(Func<IReadOnlyList<Bonus>> draw)
    {
        foreach (Bonus bonus in await BonusOffer.AskAsync(this, Config.BonusPopupDelay, draw))
        {
            Use(bonus, withUse: true);
            if (!IsInstantBonus(bonus))
                LetPictureFly(bonus);
        }
    }

    /// <summary>
    /// The session can be taken as present because AskAsync returns picks only while its level is
    /// running, and the loop in Offer does not wait between them. When no moving point is created
    /// only the picture is missing; the bonus is already applied.
    /// </summary>
    private void LetPictureFly(Bonus bonus) => _movingPointsController
        .CreateMovingPointViewportPos(MovingPointTypes.Bonus, 1, BaseBonusHandler.ScreenCenter, collectAction: null)
        ?.Add<BonusSimpleViewContemporary>().SetData(bonus, _gameManager.Session.Value!.Biome.Value);
}
