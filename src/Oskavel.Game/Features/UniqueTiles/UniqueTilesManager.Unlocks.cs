using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>How the player gets a tile for good: by winning its level, or by accepting its offer.</summary>
public sealed partial class UniqueTilesManager
{
    /// <summary>The placement under which the gems and the extra tile of an unlock are reported.</summary>
    public const string UnlockPlacement = "unique_tile_unlock";

    private const string InterstitialPlace = "ad_interstitial_unlock";

    private static int OwnedCount => GameModel.GetIntParam(GameKeys.Unique.UnlockedTilesCounter, 0).Value;

    /// <summary>Does nothing unless the tile is locked.</summary>
    public static void MakeUniqueTileAvailableForAds(UniqueTile uniqueTile)
    {
        if (GameModel.GetUnlock(uniqueTile.UnlockKey).Value == UnlockState.Locked)
            GameModel.SetUnlock(uniqueTile.UnlockKey, UnlockState.AvailableForAds, "UniqueTilesManager MakeUniqueTileAvailableForAds");
    }

    public bool GetUnlockLimitConditionsSatisfied() =>
        !Config.IsUnlockUniqueLimitFeatureEnable
        || SessionUnlocks.Value < Config.GetUnlockUniqueTilesMaxCount(Session?.LevelType ?? LevelTypes.Main, Session?.Id ?? 0);

    /// <summary>False while the manager is off.</summary>
    public bool IsNextUniqueTileExists(IReadOnlySet<RarityType> rarities) => IsEnabled() && UniqueTilesContainer.IsNextUniqueTileExists(rarities);

    /// <summary>The locked tile to offer next. Null when no tile is left, and while the manager is off. A pick counts as an offer.</summary>
    public UniqueTile? GetNextUniqueTile(IReadOnlySet<RarityType> rarities) => IsEnabled() ? UniqueTilesContainer.GetNextUniqueTile(rarities) : null;

    /// <inheritdoc cref="GetNextUniqueTile"/>
    public UniqueTile? GetUniqueTileForUnlock(RarityType rarity, IReadOnlySet<RarityType>? fallbackRarities = null) =>
        GetNextUniqueTile(new HashSet<RarityType> { rarity }) ?? (fallbackRarities == null ? null : GetNextUniqueTile(fallbackRarities));

    /// <summary>Whether <see cref="GiveUniqueTile"/> has a tile to give. Tiles that are won in a level or a collection don't count.</summary>
    public bool CanGiveUniqueTile(IReadOnlySet<RarityType> rarities) =>
        IsEnabled() && UniqueTilesContainer.GetCoverWithOfferableTile(rarities) != CoverTypes.None;

    /// <summary>Unlocks a tile without a popup, and puts it into the hand.</summary>
    public void GiveUniqueTile(IReadOnlySet<RarityType> rarities)
    {
        if (IsEnabled() && UniqueTilesContainer.GetUnlockForCoverType(UniqueTilesContainer.GetCoverWithOfferableTile(rarities), rarities) is { } tile)
            UnlockUniqueTile(tile, addToHand: true);
    }

    /// <summary>Returns the text code of the tile's name.</summary>
    public string UnlockUniqueTile(UniqueTile uniqueTile, bool addToHand)
    {
        UniqueTilesContainer.UnlockUniqueTile(uniqueTile.UnlockKey);
        if (addToHand)
            AddUniqueTileToHand(uniqueTile.UnlockKey, UnlockPlacement);
        return uniqueTile.Name;
    }

    /// <summary>Makes the tile the current one, and adds one to the tiles that are left. It does not unlock the tile.</summary>
    public void AddUniqueTileToHand(string unlockKey, string placement)
    {
        if (GetUniqueCoverData(unlockKey, Biome) is not { } tile)
        {
            Log.Error($"FeatureUnlockManager UnlockFeature failed! key: {unlockKey}");
            return;
        }

        _gameManager.GiveTileToHead(tile, placement);
    }

    /// <summary>Flies a point from a viewport position to the middle of the screen, and then offers the tile, unless the level has ended.</summary>
    /// <inheritdoc cref="TryUnlockUniqueTileWithPopup"/>
    public async Task<string> TryToUnlockUniqueTileWithMovingPoints(
        Vector2 viewportPos, UniqueTile? uniqueTile, UniqueTilesUnlockPopupArgs popupArgs, bool isRewarded)
    {
        if (uniqueTile == null)
            return "";

        Session? session = Session;
        await Runtime.Current.World.Require<MovingPointsController>()
            .CreateMovingPointFromViewportPosToViewport(MovingPointTypes.Unique, viewportPos, new Vector2(0.5f));
        return session == Session && _gameManager.GameState.Value == GameStates.Game && IsEnabled()
            ? await TryUnlockUniqueTileWithPopup(uniqueTile, popupArgs, isRewarded)
            : "";
    }

    /// <summary>Offers a tile. Accepted, it is unlocked and comes into the hand; declined, it stays available for an advertisement.</summary>
    /// <returns>The text code of the tile's name, or an empty string when it was not taken.</returns>
    public async Task<string> TryUnlockUniqueTileWithPopup(UniqueTile? uniqueTile, UniqueTilesUnlockPopupArgs popupArgs, bool isRewarded)
    {
        if (uniqueTile == null || GetUniqueCoverData(uniqueTile.UnlockKey, BiomeOf(uniqueTile)) is not { } coverData)
        {
            Log.Error(uniqueTile == null
                ? "FeatureUnlockManager unlock is NULL!!"
                : $"FeatureUnlockManager can't get cover data with key: {uniqueTile.UnlockKey}");
            _owedRewards.SettleLandmark(uniqueTile?.UnlockKey ?? "");
            await SkipUniqueTile();
            return "";
        }

        MakeUniqueTileAvailableForAds(uniqueTile);
        SetContentAvailable(true);
        UniqueTilesUnlockPopupArgs args = Describe(uniqueTile, coverData, popupArgs);
        Session? session = Session;
        if (_popupManager.OpenWithDataAndResult<UniqueTilesUnlockPopup, UniqueTilesUnlockPopupArgs, bool>(args) is not { } offer)
            return "";
        ShowInRoom(coverData);

        bool isTaken = false;
        bool showsInterstitial = !Config.IsUniqueRewarded && isRewarded && UniqueTilesContainer.UnlockedCount.Value >= Config.FreeUniqueTilesCount;
        args.Taken = () =>
        {
            isTaken = true;
            CountAcceptedOffer(args.CurrencyType);
            CountUnlock();
            AnalyticsManager.Instance.TrackItem(uniqueTile.UnlockKey, OwnedCount, args.CurrencyType);
            UnlockUniqueTile(uniqueTile, addToHand: session != null && session == Session && coverData.Biome == Biome);
            _owedRewards.SettleLandmark(uniqueTile.UnlockKey);
            popupArgs.Taken?.Invoke();
        };
        await offer.WaitForCloseComplete();
        _unlockUniqueTileRenderRoom.Enable(false);
        if (!isTaken && session != Session && session is { IsComplete.Value: false })
            return ""; // The player has left the level, which offers it again.

        if (!isTaken)
        {
            _owedRewards.SettleLandmark(uniqueTile.UnlockKey);
            CountDeclinedOffer(args.CurrencyType);
            AnalyticsManager.Instance.TrackItemLoss(uniqueTile.UnlockKey, OwnedCount, args.CurrencyType);
        }
        if (!isTaken || showsInterstitial)
            await SkipUniqueTile();
        return isTaken ? uniqueTile.Name : "";
    }

    /// <summary>Offers a tile whose level was won before it could. The task ends when the popup has closed.</summary>
    public async Task OfferOwedTile(string unlockKey)
    {
        if (TilesOfAllBiomes.FirstOrDefault(tile => tile.UnlockKey == unlockKey) is { } owed
            && !GameModel.IsUnlocked(unlockKey)
            && _scoreManager.GetUniqueTileStrategy().ChooseUniqueTilePopupArgs(owed) is { } terms)
            await TryUnlockUniqueTileWithPopup(owed, terms, isRewarded: true);
        else
            _owedRewards.SettleLandmark(unlockKey);
    }

    /// <summary>Shows the interstitial that follows an offer, if one is allowed.</summary>
    public Task SkipUniqueTile() =>
        _monetizationManager.CanShowInterstitial(InterstitialPlace) ? _monetizationManager.ShowInterstitialAsync(InterstitialPlace) : Task.CompletedTask;

    /// <summary>Presents a tile that the caller has unlocked. The task ends when the popup has closed.</summary>
    public async Task ShowClaimUniqueTilePopup(GalleryUniqueTile tile)
    {
        if (tile.HexCoverData is not { } coverData)
            return;

        var args = new ClaimUniqueTilePopupArgs(Localization.LocalizeCode(tile.Name), coverData.Biome, coverData.GetMainCoverType());
        ShowInRoom(coverData);
        if (_popupManager.Open<ClaimUniqueTilePopup, ClaimUniqueTilePopupArgs>(args) is { } popup)
            await popup.WaitForCloseComplete();
        _unlockUniqueTileRenderRoom.Enable(false);
    }

    /// <summary>The tiles of every biome on the map, in the order in which the player meets the biomes.</summary>
    public List<GalleryUniqueTile> GetAllUniqueTilesData()
    {
        LevelsManagerConfig levels = Runtime.Current.World.Require<LevelsManager>().Config;
        return
        [
            .. from biome in levels.GetChunkQueue().Concat(levels.GetChunkQueueLoop()).Select(static chunk => chunk.BiomeType).Distinct()
               from tile in TilesOf(biome)
               select new GalleryUniqueTile(GetUniqueCoverData(tile.UnlockKey, biome), GameModel.GetUnlock(tile.UnlockKey).Value, tile.UnlockKey, tile.Name),
        ];
    }

    /// <summary>Unlocks the tiles that are the prizes of won levels.</summary>
    /// <param name="isWon">Gets a level's type and id.</param>
    public void UnlockTilesOfLevels(Func<LevelTypes, int, bool> isWon)
    {
        foreach (UniqueTile tile in TilesOfAllBiomes)
            TryToUnlockTileOnLevelWin(tile, isWon);
    }

    public void UnlockAllUniqueTiles()
    {
        foreach (UniqueTile tile in TilesOfAllBiomes)
            UnlockUniqueTile(tile, addToHand: false);
    }

    public void MakeAllTilesAvailableForAds()
    {
        foreach (UniqueTile tile in TilesOfAllBiomes)
            MakeUniqueTileAvailableForAds(tile);
    }

    /// <summary>An owed tile may be of another biome than the level.</summary>
    private BiomeTypes BiomeOf(UniqueTile tile) =>
        GetUniqueTile(tile.UnlockKey) != null ? Biome : _coversManager.Config.GetBiomeOfUniqueTile(tile.UnlockKey) ?? Biome;

    private static void CountUnlock()
    {
        GameModel.CountUp(GameKeys.Unique.UnlockedTilesCounter);
        GameModel.CountUp(GameKeys.Unique.SessionUnlockedTilesCounter);
    }

    private static void CountAcceptedOffer(RewardSourceTypes currency)
    {
        if (OfferCountersOf(currency) is not var (declined, bought))
            return;
        GameModel.SetIntParam(declined, 0);
        GameModel.CountUp(bought);
    }

    private static void CountDeclinedOffer(RewardSourceTypes currency)
    {
        if (OfferCountersOf(currency) is var (declined, _))
            GameModel.CountUp(declined);
    }

    private static (string Declined, string Bought)? OfferCountersOf(RewardSourceTypes currency) => currency switch
    {
        RewardSourceTypes.Ads => (GameKeys.Unique.DeclinedUniqueOffersForReward, GameKeys.Unique.BoughtUniqueOffersForReward),
        RewardSourceTypes.HardCurrency => (GameKeys.Unique.DeclinedUniqueOffersForHard, GameKeys.Unique.BoughtUniqueOffersForHard),
        _ => null,
    };

    /// <summary>Adds the tile to the caller's terms, and makes the first offers free.</summary>
    private UniqueTilesUnlockPopupArgs Describe(UniqueTile tile, HexCoverData coverData, UniqueTilesUnlockPopupArgs terms)
    {
        bool isFree = Config.IsUniqueRewarded && OwnedCount < Config.FreeUniqueTilesCount;
        return new UniqueTilesUnlockPopupArgs
        {
            Name = tile.Name,
            UnlockKey = tile.UnlockKey,
            BiomeType = coverData.Biome,
            CoverTypes = coverData.GetMainCoverType(),
            IsReward = terms.IsReward && !isFree,
            IsHardEnable = terms.IsHardEnable && !isFree,
            HardPrice = terms.HardPrice,
            HardPriceBeforeDiscount = terms.HardPriceBeforeDiscount,
            CurrencyType = isFree ? RewardSourceTypes.Free : terms.CurrencyType,
            ShopProduct = Runtime.Current.World.Require<ShopManager>().Config.GetShopProduct(Config.UnlockPopupOfferPlacement),
        };
    }

    private void ShowInRoom(HexCoverData coverData)
    {
        _unlockUniqueTileRenderRoom.SetHexCoverData(coverData);
        _unlockUniqueTileRenderRoom.Enable(true, withUniqueEffect: true);
    }

    private void OnSessionStateChanged(Session.States state)
    {
        if (state == Session.States.Win)
            UnlockTilesOfLevels((levelType, id) => (levelType, id) == (Session?.LevelType, Session?.Id));
    }

    private void TryToUnlockTileOnLevelWin(UniqueTile tile, Func<LevelTypes, int, bool> isWon)
    {
        if (UniqueTilesMangerConfig.GetUnlockConfigs().GetValueOrDefault(tile.UnlockKey) is not { UnlockType: UniqueTileUnlockType.Level } rule
            || !isWon(rule.UnlockByLevelLevelType, rule.UnlockByLevelLevel)
            || GameModel.IsUnlocked(tile.UnlockKey))
            return;

        Log.Info($"$Unlock unique tile {tile.UnlockKey}");
        int owned = OwnedCount;
        CountUnlock();
        AnalyticsManager.Instance.TrackItem(tile.UnlockKey, owned, RewardSourceTypes.Free);
        UnlockUniqueTile(tile, addToHand: false);
    }
}
