using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>The chances of the next chest. They come from the code that opens it, so they hold whatever the player owns by now.</summary>
public sealed partial class ChestManager
{
    /// <summary>How much of what the placement's next chest gives is rare, or a building or a creature, which no common chest has. From 0 to 1.</summary>
    public float GetRareShare(ChestPlacement placement)
    {
        IReadOnlyList<ChestChance> chances = GetChances(placement);
        float rare = chances.Where(static chance => chance.Type is GameContentTypes.Super or GameContentTypes.Life || chance.Rarity >= RarityType.Rare)
            .Sum(static chance => chance.Amount);
        return rare > 0 ? rare / chances.Sum(static chance => chance.Amount) : 0;
    }

    /// <summary>All kinds of things that the placement's next chest may give.</summary>
    public IReadOnlyList<ChestChance> GetChances(ChestPlacement placement)
    {
        if (!IsChestExist(placement))
            return [];

        List<ChestChance> chances = [];
        ChestData chest = Config.GetDrawablePart(ChooseChest(placement)!, IsWantedFrom(placement));
        foreach (PresetEntry entry in chest.Presets.Where(static entry => entry.Weight > 0))
        {
            float chance = (float)entry.Weight / chest.TotalWeight;
            Preset preset = Config.GetExpandedPresetFromBase(entry.Key);
            DropResult drop = DropGenerator.GenerateDrop(preset, placement);
            foreach (((GameContentTypes type, RarityType rarity), List<string> ids) in drop.Content)
                chances.Add(new ChestChance(type, rarity, chance * ids.Count));

            int replaced = DropGenerator.AreThingsNew(preset, placement).Count - drop.Content.Values.Sum(static ids => ids.Count);
            if (replaced > 0)
                chances.Add(new ChestChance(Type: null, Rarity: null, chance * replaced));
        }

        return [.. chances.GroupBy(static chance => (chance.Type, chance.Rarity))
            .Select(static kind => new ChestChance(kind.Key.Type, kind.Key.Rarity, kind.Sum(static chance => chance.Amount)))];
    }
}
