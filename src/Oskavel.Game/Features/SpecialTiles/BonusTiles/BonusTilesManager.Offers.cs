using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>Draws the boosters of an offer, and puts the tiles of the picked ones into the hand.</summary>
public sealed partial class BonusTilesManager
{
    private const int OfferSize = 3;

    public bool HaveAnyBonuses() => _bonusesDict.Values.Any(IsAvailable);

    public List<Bonus> GetAvailalbleBonuses() => [.. _bonusesDict.Values.Where(IsAvailable)];

    /// <summary>Draws different boosters by weight. When there are no more than asked for, all come in their authored order.</summary>
    public List<Bonus> GetRandomBonuses(int count)
    {
        List<Bonus> available = GetAvailalbleBonuses(), drawn = [];
        if (available.Count <= count)
            return available;

        while (drawn.Count < count && available.RandomElementByWeight() is { } bonus)
        {
            available.Remove(bonus);
            drawn.Add(bonus);
        }

        return drawn;
    }

    /// <summary>Completes when the chosen tiles lie in the hand, the first pick in front, or when the level has ended without a pick.</summary>
    public async Task BonusSelection()
    {
        IReadOnlyList<Bonus> picks = await BonusOffer.AskAsync(this, Config.BonusPopupDelay, () => GetRandomBonuses(OfferSize));
        foreach (Bonus booster in picks.Reverse())
            AddBonusTile(SelectTileByCover(_bonusIdToUnlockKeys[booster.Id]));
    }

    /// <summary>Gives the player one more tile: this one, at the front of the hand.</summary>
    public void AddBonusTile(string unlockKey)
    {
        if (_coversManager.GetBonusPrefab(unlockKey, Biome)?.Prototype is not { } cover)
        {
            Log.Error($"BonusTilesManager AddBonusTile failed! key: {unlockKey}");
            return;
        }

        _gameManager.GiveTileToHead(HexCoverData.OfSolid(cover, Biome, CoverRarityTypes.Bonus), "bonus_reward");
    }

    private bool IsAvailable(Booster bonus)
    {
        int limit = bonus.GetMaxCount(), used = _usedBonuses.GetValueOrDefault(bonus.Id)?.UsedCount ?? 0;
        return _bonusIdToUnlockKeys.ContainsKey(bonus.Id) && bonus.Weight > 0 && (limit < 0 || used < limit) && bonus switch
        {
            FeaturedRewardBooster => World.Require<UniqueTilesManager>().CanPlaceAnother(),
            ProductionSimpleRewardBooster => World.Require<ProductionSimpleManager>().CanBuildingPay(bonus.CoverType),
            StarRewardBooster => CanCoverSpawn(),
            SuperTileRewardBooster => World.Require<SuperTilesManager>().CanHaveBuilding(),
            _ => throw new ArgumentOutOfRangeException(nameof(bonus)),
        };

        bool CanCoverSpawn() => World.Require<TileGenerator>().Generator.IsCoverTypeCanSpawn(bonus.CoverType);
    }

    /// <summary>The key of one of a booster's tiles, by chance among those whose cover some slot borders on.</summary>
    private string SelectTileByCover(List<BonusTile> tiles)
    {
        List<BonusTile> fitting = tiles.Count == 1 ? tiles : tiles.FindAll(tile => IsFaced(tile.CoverType));
        if (fitting.Count == 0)
        {
            string faced = string.Join(",", Enum.GetValues<CoverTypes>().Where(IsFaced));
            Log.Warning($"BonusTilesManager no tile with any of the covers {faced} for bonus {tiles[0].BonusType}");
            fitting = tiles;
        }

        return fitting[GlobalRandom.Range(0, fitting.Count)].UnlockKey;

        bool IsFaced(CoverTypes cover) => _gridBehaviour.GetBoundCoverTypeCount(cover, includeLocked: true) > 0;
    }
}
