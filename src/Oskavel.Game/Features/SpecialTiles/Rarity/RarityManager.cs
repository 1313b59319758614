/*
 * Finds an unlock reward in two steps through the configuration: from the id to its rarity, then
 * from the rarity to the reward for that kind of thing.
 */
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.SpecialTiles.Rarity;

/// <summary>Tells what the unlock of a collectable thing pays. Its configuration knows the rarities.</summary>
public sealed class RarityManager : ManagerBase<RarityManagerConfig>
{
    /// <summary>
    /// Used only when no item has the rarity; an item that says 0 pays 0. An id that no item lists
    /// gets the reward of Common.
    /// </summary>
    private const int DefaultUnlockReward = 1;

    public int GetUniqueTileUnlockReward(string id) =>
        Config.GetRarityConfig(Config.GetUniqueTileRarity(id))?.UniqueTileUnlockReward ?? DefaultUnlockReward;

    public int GetSuperTileUnlockReward(string id) =>
        Config.GetRarityConfig(Config.GetSuperTileRarity(id))?.SuperTileUnlockReward ?? DefaultUnlockReward;

    public int GetLifeUnlockReward(string id) => Config.GetRarityConfig(Config.GetLifeRarity(id))?.LifeUnlockReward ?? DefaultUnlockReward;
}
