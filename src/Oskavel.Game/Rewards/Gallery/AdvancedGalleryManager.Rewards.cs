using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>Whatever the player unlocks leaves a reward, which waits on its card until it is collected.</summary>
public sealed partial class AdvancedGalleryManager
{
    private const char KeySeparator = ',';

    /// <summary>A collection has no reward of its own: its card shows those of its tiles and of its prize, and its page announces the latter.</summary>
    private static readonly IReadOnlyList<GalleryPage> RewardedPages = [GalleryPage.UniqueTiles, GalleryPage.SuperTile, GalleryPage.Life];

    private readonly ReactiveList<string> _pendingUnlockRewards = [];
    private readonly EventStream<string> _uniqueTileUnlocked = new();
    private readonly HashSet<string> _watchedKeys = [];

    /// <summary>Unlock keys in the order of their arrival. A key can be listed more than once.</summary>
    public IReadOnlyReactiveList<string> PendingUnlockRewards => _pendingUnlockRewards;

    /// <summary>Publishes the tile's unlock key.</summary>
    public Observable<string> OnUniqueTileUnlockedAsObservable => _uniqueTileUnlocked;

    private static string StoredRewards
    {
        get => GameModel.GetStringParam(GameKeys.PendingUnlockRewards, "").Value;
        set => GameModel.SetStringParam(GameKeys.PendingUnlockRewards, value);
    }

    private IEnumerable<(GalleryPage Page, string Key)> RewardedItems =>
        from biome in UsedBiomes
        from page in RewardedPages
        from key in GetItemKeys(page, biome)
        select (page, key);

    public bool HasPendingUnlockReward(string entityKey) => _pendingUnlockRewards.Contains(entityKey);

    /// <summary>Empty when there is none.</summary>
    public string GetFirstPendingRewardsForPageAndBiome(GalleryPage page, BiomeTypes biome) => GetPendingKeys(page, biome).FirstOrDefault("");

    public bool HasPendingRewardsForBiome(BiomeTypes biome) => RewardedPages.Any(page => GetPendingKeys(page, biome).Any());

    /// <summary>Counts only the biomes that the player has reached.</summary>
    public bool HasAnyPendingRewards() => _pendingUnlockRewards.Count > 0 && _levelsManager.Config.GetPassedBiomeTypes().Any(HasPendingRewardsForBiome);

    public bool HasAnyPendingRewardForPage(GalleryPage page) => GetFirstPendingRewardKeyForPage(page) != null;

    public List<string> GetAllPendingRewardKeysForPage(GalleryPage page) => [.. AllBiomes.SelectMany(biome => GetPendingKeys(page, biome))];

    /// <summary>Null when there is none.</summary>
    public string? GetFirstPendingRewardKeyForPage(GalleryPage page) => GetAllPendingRewardKeysForPage(page).FirstOrDefault();

    public void OnEntityUnlocked(string entityKey)
    {
        StoredRewards = StoredRewards.Length == 0 ? entityKey : StoredRewards + KeySeparator + entityKey;
        _pendingUnlockRewards.Add(entityKey);
    }

    /// <summary>Removes every occurrence of the key.</summary>
    public void RemovePendingUnlockReward(string entityKey)
    {
        while (_pendingUnlockRewards.Contains(entityKey))
            _pendingUnlockRewards.Remove(entityKey);
        StoredRewards = string.Join(KeySeparator, _pendingUnlockRewards);
    }

    /// <summary>Tells the gallery's counters and crowns of a tile that was unlocked. It unlocks nothing.</summary>
    public void UnlockUniqueTile(string unlockKey) => _uniqueTileUnlocked.Raise(unlockKey);

    /// <summary>Leaves a reward for everything that the player owns, for a profile that is older than the rewards.</summary>
    public void GiveUnlockRewardsOnMigration()
    {
        LoadPendingRewards();
        foreach ((_, string key) in RewardedItems.Where(item => GameModel.IsUnlocked(item.Key)))
            OnEntityUnlocked(key);
    }

    private IEnumerable<string> GetPendingKeys(GalleryPage page, BiomeTypes biome) => page == GalleryPage.Collections
        ? _collectionsManager.GetCollectionsByBiome(biome)
            .Where(collection => HasPendingUnlockReward(collection.Reward.RewardEntityId))
            .Select(collection => collection.UniqueId)
        : GetItemKeys(page, biome).Where(HasPendingUnlockReward);

    private void LoadPendingRewards()
    {
        if (StoredRewards.Length == 0)
            return;

        _pendingUnlockRewards.Clear();
        foreach (string key in StoredRewards.Split(KeySeparator))
            _pendingUnlockRewards.Add(key);
    }

    /// <summary>The watchers outlive a switch-off, so that no reward is lost meanwhile.</summary>
    private void WatchUnlocks()
    {
        foreach ((GalleryPage page, string key) in RewardedItems)
        {
            if (GameModel.IsUnlocked(key) || !_watchedKeys.Add(key))
                continue;

            GameModel.GetUnlock(key).Where(state => state == UnlockState.Unlocked).Subscribe(_ =>
            {
                OnEntityUnlocked(key);
                if (page == GalleryPage.UniqueTiles)
                    UnlockUniqueTile(key);
            }).AddTo(_compositeDisposable);
        }
    }
}
