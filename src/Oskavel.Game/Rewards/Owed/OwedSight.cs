/*
 * Turns the contents of an opened chest into a flat record and back. Of makes one Thing per id
 * from the drop's content, which is grouped by type and rarity; ToChest replays the things and
 * resources into a fresh DropResult for the same placement.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Owed;

/// <summary>What an opened chest held, in a form that can be stored. It is the player's already, and only shown.</summary>
public sealed record OwedSight(ChestPlacement Placement, List<OwedSight.Thing> Things, Dictionary<GameResourceTypes, int> Resources)
{
    /// <summary>
    /// A kind with three ids gives three things that repeat its type and rarity; a kind with no ids
    /// leaves no trace. The list and the dictionary are new, so later changes to the chest's drop
    /// do not reach the record.
    /// </summary>
    public static OwedSight Of(ChestPopUpData chest) => new(
        chest.Placement,
        [.. chest.DropResult.Content.SelectMany(static kind => kind.Value, static (kind, id) => new Thing(kind.Key.Type, kind.Key.Rarity, id))],
        new Dictionary<GameResourceTypes, int>(chest.DropResult.Resources));

    public ChestPopUpData ToChest()
    {
        var drop = new DropResult();
        foreach ((GameContentTypes type, RarityType rarity, string id) in Things)
            drop.AddContent(type, rarity, id);
        foreach ((GameResourceTypes type, int amount) in Resources)
            drop.AddResource(type, amount);
        return new ChestPopUpData(Placement, drop);
    }

    public sealed record Thing(GameContentTypes Type, RarityType Rarity, string Id);
}
