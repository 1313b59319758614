using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Features.UniqueTiles.Landmarks;

/// <summary>
/// The unique tiles of one biome. It picks the locked tile that is offered next, so that offers take turns among the covers of
/// the level, and among the tiles of a cover.
/// </summary>
public sealed class UniqueTilesContainer : IDisposable
{
    private readonly List<UniqueTilesData> _uniqueTiles = [];
    private readonly List<UniqueTilesData> _candidates = [];
    private readonly ReactiveValue<int> _unlockedCount = new();
    private readonly ReactiveValue<int> _lockedCount = new();
    private readonly CompositeDisposable _compositeDisposable = [];
    private readonly IReadOnlyDictionary<string, UniqueTileUnlockConfig> _unlockConfigs;
    private readonly GameManager _gameManager;
    private readonly RarityManager _rarityManager;

    public UniqueTilesContainer(
        IEnumerable<UniqueTile> tiles,
        IReadOnlyDictionary<string, UniqueTileUnlockConfig> unlockConfigs,
        GameManager gameManager,
        RarityManager rarityManager)
    {
        (_unlockConfigs, _gameManager, _rarityManager) = (unlockConfigs, gameManager, rarityManager);
        foreach (UniqueTile tile in tiles)
        {
            var data = new UniqueTilesData(tile);
            _uniqueTiles.Add(data);
            GameModel.GetUnlock(data.Key).Subscribe(state =>
            {
                data.IsUnlocked = state == UnlockState.Unlocked;
                RemoveUniqueTile(data);
            }).AddTo(_compositeDisposable);
            if (!data.IsUnlocked)
                _candidates.Add(data);
        }
    }

    public IReadOnlyList<UniqueTilesData> UniqueTiles => _uniqueTiles;

    public ReadOnlyReactiveValue<int> UnlockedCount => _unlockedCount;

    /// <summary>The tiles that are not unlocked, also those that are available for an advertisement.</summary>
    public ReadOnlyReactiveValue<int> LockedCount => _lockedCount;

    public static string GetCoverOfferCounterSaveKey(CoverTypes coverType) => $"{coverType}_CoverOfferKey";

    /// <summary>How often a tile of the cover has been offered, in all runs of the game.</summary>
    public static int GetCoverOfferCounter(CoverTypes coverType)
    {
        Preferences store = Runtime.Current.Preferences;
        string key = GetCoverOfferCounterSaveKey(coverType);
        if (!store.Has(key))
            store.SetInt(key, 0);
        return store.GetInt(key);
    }

    public static void IncreaseCoverOfferCounter(CoverTypes coverType) =>
        Runtime.Current.Preferences.SetInt(GetCoverOfferCounterSaveKey(coverType), GetCoverOfferCounter(coverType) + 1);

    public static void UnlockUniqueTile(string unlockKey) =>
        GameModel.SetUnlock(unlockKey, UnlockState.Unlocked, "UniqueTilesContainer UnlockUniqueTile");

    /// <summary>Whether its rule lets a tile be offered at the player's progress. A tile without a rule may always be offered.</summary>
    public bool CanUnlockTileClassic(string unlockKey) =>
        !_unlockConfigs.TryGetValue(unlockKey, out UniqueTileUnlockConfig? rule)
        || (rule.UnlockType is UniqueTileUnlockType.Classic or UniqueTileUnlockType.Chest
            && GameModel.Progress >= rule.UnlockClassicMinimalLevel);

    /// <summary>
    /// The cover of the running level that was offered least, among those with a candidate of an allowed rarity; None when there
    /// is no such cover. Unlock rules are not looked at, so <see cref="GetNextUniqueTile"/> may still return null.
    /// </summary>
    public CoverTypes GetCoverForNextUniqueTile(IReadOnlySet<RarityType> allowedRarities) =>
        LeastOfferedCover(cover => CandidatesOf(cover, allowedRarities).Any());

    /// <summary>Like <see cref="GetCoverForNextUniqueTile"/>, but only among covers for which a pick will return a tile.</summary>
    public CoverTypes GetCoverWithOfferableTile(IReadOnlySet<RarityType> allowedRarities) =>
        LeastOfferedCover(cover => CandidatesOf(cover, allowedRarities).Any(data => CanUnlockTileClassic(data.Key)));

    public bool IsNextUniqueTileExists(IReadOnlySet<RarityType> allowedRarities) =>
        GetCoverForNextUniqueTile(allowedRarities) != CoverTypes.None;

    /// <inheritdoc cref="GetUnlockForCoverType"/>
    public UniqueTile? GetNextUniqueTile(IReadOnlySet<RarityType> allowedRarities) =>
        GetUnlockForCoverType(GetCoverForNextUniqueTile(allowedRarities), allowedRarities);

    /// <summary>
    /// Picks the candidate that was offered least, or returns null. The pick counts as an offer, also when the caller does not
    /// show it. The returned tile has no cover type.
    /// </summary>
    public UniqueTile? GetUnlockForCoverType(CoverTypes coverType, IReadOnlySet<RarityType> allowedRarities)
    {
        if (CandidatesOf(coverType, allowedRarities).Where(data => CanUnlockTileClassic(data.Key)).MinBy(data => data.OfferCounter) is not { } picked)
            return null;

        IncreaseCoverOfferCounter(picked.CoverType);
        picked.IncreaseOfferCounter();
        return new UniqueTile(picked.Name, picked.Key, picked.EffectRadius);
    }

    public void Dispose()
    {
        _compositeDisposable.Dispose();
        _unlockedCount.Dispose();
        _lockedCount.Dispose();
    }

    private CoverTypes LeastOfferedCover(Func<CoverTypes, bool> isEligible) =>
        (_gameManager.Session.Value?.GenerationRule.TypesWeights ?? [])
        .Select(weighted => weighted.CoverType)
        .Where(isEligible)
        .DefaultIfEmpty(CoverTypes.None)
        .MinBy(cover => cover == CoverTypes.None ? 0 : GetCoverOfferCounter(cover));

    private IEnumerable<UniqueTilesData> CandidatesOf(CoverTypes cover, IReadOnlySet<RarityType> allowedRarities) =>
        _candidates.Where(data => data.CoverType == cover && allowedRarities.Contains(_rarityManager.Config.GetUniqueTileRarity(data.Key)));

    /// <summary>After any change of its unlock state a tile is not offered again by this container.</summary>
    private void RemoveUniqueTile(UniqueTilesData data)
    {
        _candidates.Remove(data);
        int unlocked = _uniqueTiles.Count(tile => tile.IsUnlocked);
        _lockedCount.Value = _uniqueTiles.Count - unlocked;
        _unlockedCount.Value = unlocked;
    }

    /// <summary>One tile, with what the container knows about it.</summary>
    public sealed class UniqueTilesData(UniqueTile tile)
    {
        public string Name { get; } = tile.Name;
        public string Key { get; } = tile.UnlockKey;
        public CoverTypes CoverType { get; } = tile.CoverType;
        public int EffectRadius { get; } = tile.EffectRadius;

        /// <summary>How often this container has picked it.</summary>
        public int OfferCounter { get; private set; }

        public bool IsUnlocked { get; internal set; }

        public void IncreaseOfferCounter() => OfferCounter++;
    }
}
