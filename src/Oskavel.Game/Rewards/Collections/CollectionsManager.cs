using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Rewards.Owed;
using Oskavel.Game.Ui.Framework.Popups;
using R3;
using static Oskavel.Game.Rewards.Collections.CollectionsConfigs;

namespace Oskavel.Game.Rewards.Collections;

/// <summary>
/// Unlocks the reward of a collection as soon as the player has all its landmarks, and shows it. It stores nothing but that unlock.
/// </summary>
public sealed class CollectionsManager : ToggleManagerBase<CollectionsConfigs>
{
    private const string UnlockSource = "Collections";

    private readonly Dictionary<BiomeTypes, List<CollectionConfigItem>> _collectionsByBiome = [];
    private readonly HashSet<CollectionConfigItem> _reportedUnsupported = [];
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private OwedRewards _owedRewards = null!;
    [Peer] private PopupManager _popupManager = null!;

    public static bool AreAllRequirementsMet(CollectionConfigItem collection) => collection.RequiredUniqueIds.All(GameModel.IsUnlocked);

    /// <summary>The collections whose reward belongs to the biome. Empty until the feature has been switched on.</summary>
    public IReadOnlyList<CollectionConfigItem> GetCollectionsByBiome(BiomeTypes biome) => _collectionsByBiome.GetValueOrDefault(biome) ?? [];

    public CollectionConfigItem? GetCollectionById(string id) => Config.GetCollections().FirstOrDefault(collection => collection.UniqueId == id);

    /// <summary>Completes when the popup has closed, and at once for a collection that is no longer there.</summary>
    public Task ShowReward(string collectionId) => GetCollectionById(collectionId) is { } collection
        ? _popupManager.EnqueueOpen<CollectionPopup, CollectionConfigItem>(collection)
        : Task.CompletedTask;

    public void TryGiveAllRewards()
    {
        foreach (CollectionConfigItem collection in Config.GetCollections())
            TryGiveCollectionReward(collection);
    }

    public void TryGiveCollectionReward(CollectionConfigItem collection)
    {
        CollectionRewardConfig reward = collection.Reward;
        if (!AreAllRequirementsMet(collection))
            return;

        if (!Enum.IsDefined(reward.RewardType))
        {
            if (_reportedUnsupported.Add(collection))
                Log.Error($"Collection reward type {reward.RewardType} is not supported. Implement reward here");
        }
        else if (!GameModel.IsUnlocked(reward.RewardEntityId))
        {
            Log.Info($"Give collection reward: {collection.UniqueId} {reward.RewardType} {reward.RewardEntityId}");
            GameModel.SetUnlock(reward.RewardEntityId, UnlockState.Unlocked, UnlockSource);
            if (_gameManager.GameState.Value > GameStates.Init) // Else a profile is brought up to date.
                TaskUtils.AvoidUnobserved(ShowRewardOnce(collection));
        }
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        TryGiveAllRewards();
        foreach (BiomeConfig biome in _coversManager.Config.BiomeConfigs)
        {
            foreach (string key in biome.UniqueTiles.Select(tile => tile.UnlockKey))
                GameModel.GetUnlock(key).Skip(1).Subscribe(_ => TryGiveAllRewards()).AddTo(_toggleCompositeDisposable);
            _collectionsByBiome[biome.BiomeType] = [.. Config.GetCollections().Where(collection => BelongsTo(biome, collection.Reward))];
        }
    }

    private async Task ShowRewardOnce(CollectionConfigItem collection)
    {
        OwedReward sight = _owedRewards.OweSight(collection);
        await Wait.NextFrame(); // The chest that held the last landmark queues its own popup in this one.
        if (_gameManager.GameState.Value == GameStates.LevelEnd)
        {
            // The landmark came with the win, which the popup would cover. The map begins with it, before the lesson about the prize.
            await Wait.Until(() => _gameManager.GameState.Value is GameStates.MainMenu or GameStates.LevelStart or GameStates.Game);
            if (_gameManager.GameState.Value != GameStates.MainMenu)
                return; // It is owed until a calm moment in the level.
        }

        await ShowReward(collection.UniqueId);
        _owedRewards.Settle(sight);
    }

    private static bool BelongsTo(BiomeConfig biome, CollectionRewardConfig reward) => reward.RewardType switch
    {
        CollectionRewardType.Super => biome.SuperTilesConfig.SuperTileConfigs.Any(blueprint => blueprint.UniqId == reward.RewardEntityId),
        CollectionRewardType.Life => biome.LifeConfig.SpawnSettings.Any(creature => creature.LifeId == reward.RewardEntityId),
        _ => false,
    };
}
