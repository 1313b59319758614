/*
 * Decides what a preset yields for this player at this moment. GenerateDrop walks the items and
 * fills one DropResult, sending each kind of content item to its own Process method, which picks a
 * thing from the ids that Candidates lets through or falls back to compensation from the config.
 * AreThingsNew, CountLeftInShop and HasContentLeft answer in advance, without a drop, what could
 * still be given. Both paths share CanBeUnlocked but filter biome and rarity separately, so a
 * changed rule must be changed in both. The answers depend on the current unlocks and passed
 * biomes, so they may differ once a drop has been applied.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Settings;
using static Oskavel.Game.Core.Collections.ListExt;

namespace Oskavel.Game.Rewards.Chests.Drops;

/// <summary>
/// Turns the items of a preset into amounts and things. It gives only things that the player lacks and that are found in chests.
/// When there is no such thing it steps down in rarity, and at last gives resources. It grants nothing.
/// </summary>
public sealed class DropGeneratorService(ContentCatalog catalog, LevelsManagerConfig levels, ChestManagerConfig config)
{
    public ContentCatalog Catalog => catalog;

    /// <summary>
    /// Rests on the numbers of the enum: the four shop placements are 0 to 3, and Level, Biome and
    /// Gallery come after them. A new shop placement has to stay within that range.
    /// </summary>
    public static bool IsShopChest(ChestPlacement placement) => placement is >= ChestPlacement.CommonX1 and <= ChestPlacement.RareX10;

    public DropResult GenerateDrop(Preset preset, ChestPlacement placement)
    {
        var drop = new DropResult();
        // Items are handled in order and share one drop, so a later item can see what an earlier
        // one has taken. A null item matches no case and adds nothing.
        foreach (ItemDataBase? item in preset.Items)
        {
            switch (item)
            {
                case GameResourceItem resource:
                    AddResources(drop, [resource]);
                    break;
                // The count is part of the pattern because First would throw on an empty list. A
                // choice without entries is passed over.
                case GameResourceRandomItem { ResourceDatas.Count: > 0 } choice:
                    // Only one entry is given, and its amount is then rolled within that entry's
                    // own range.
                    ResourceData picked = Shuffled(choice.ResourceDatas).First();
                    drop.AddResource(picked.ResourceType, picked.CountRange.GetRandom());
                    break;
                case GameContentItem named:
                    ProcessGameContentItem(drop, named.ContentType, named.Key);
                    break;
                case GameContentBiomeItem ofBiome:
                    ProcessBiomeItem(drop, ofBiome);
                    break;
                case GameContentRareItem rare:
                    ProcessRareItem(drop, rare.ContentType, rare.RarityType, placement);
                    break;
                case GameContentBiomeRareItem rareOfBiome:
                    ProcessBiomeRareItem(drop, rareOfBiome, rareOfBiome.RarityType);
                    break;
            }
        }

        return drop;
    }

    /// <summary>False once a chest of the biome could give nothing but resources.</summary>
    public bool HasContentLeft(BiomeTypes biome) =>
        Enum.GetValues<GameContentTypes>().Any(type => catalog.GetBiomeIds(type, biome)?.Any(id => CanBeUnlocked(type, id)) == true);

    /// <summary>How many things of a type, and of a rarity if one is given, the shop's chests still have for the player.</summary>
    public int CountLeftInShop(GameContentTypes type, RarityType? rarity) => FindLeft(type, levels.GetPassedBiomeTypes())
        .Count(id => rarity == null || catalog.GetRarityForKey(type, id) == rarity);

    /// <summary>For each thing that a preset promises, whether it can still be one that the player lacks. Resources replace the others.</summary>
    public IReadOnlyList<bool> AreThingsNew(Preset preset, ChestPlacement placement)
    {
        // Holds the ids that earlier items have claimed. Any stops at the first id that Add
        // accepts, so each item claims at most one. With the choices {x} and {x, y}, the first
        // claims x and the second y, and both are new; in the other order the longer list could
        // claim x and leave nothing. An item without choices gives false. The answers follow this
        // sorted order, not the preset's.
        HashSet<string> taken = [];
        return
        [
            .. preset.Items.Select(item => FindChoices(item, placement)).OfType<List<string>>()
                .OrderBy(static ids => ids.Count) // An item with few choices could not give what another left over.
                .Select(ids => ids.Any(taken.Add)),
        ];
    }

    /// <summary>Shop and level chests give only from the biomes that the player has reached.</summary>
    private static bool GivesOnlyFromReached(ChestPlacement placement) => IsShopChest(placement) || placement == ChestPlacement.Level;

    private static string Listed(IEnumerable<string> ids) => string.Join(", ", ids);

    /// <summary>
    /// Each entry rolls its own amount, for a preset's resource as well as for compensation.
    /// </summary>
    private static void AddResources(DropResult drop, IEnumerable<GameResourceItem> resources)
    {
        foreach (GameResourceItem resource in resources)
            drop.AddResource(resource.ResourceType, resource.CountRange.GetRandom());
    }

    private bool CanBeUnlocked(GameContentTypes type, string id) =>
        catalog.IsFoundInChests(type, id) && !GameModel.IsUnlocked(id);

    /// <summary>
    /// A thing chosen earlier in this drop is not unlocked yet, so CanBeUnlocked would still let it
    /// through; the check on the drop keeps it from being picked twice. The order of the ids is
    /// kept, which matters because several callers take the first.
    /// </summary>
    private List<string> Candidates(DropResult drop, GameContentTypes type, IEnumerable<string> ids) =>
        [.. ids.Where(id => CanBeUnlocked(type, id) && !drop.HasContent(id)).Distinct()];

    /// <summary>All that an item may give now; null for an item of resources.</summary>
    private List<string>? FindChoices(ItemDataBase? item, ChestPlacement placement) => item switch
    {
        GameContentItem named => FindLeft(named.ContentType, [catalog.GetBiome(named.ContentType, named.Key) ?? BiomeTypes.Standard]),
        GameContentBiomeItem ofBiome => FindLeft(ofBiome.ContentType, [ofBiome.BiomeType]),
        GameContentRareItem rare => FindLeft(
            rare.ContentType, GivesOnlyFromReached(placement) ? levels.GetPassedBiomeTypes() : Enum.GetValues<BiomeTypes>(), rare.RarityType),
        GameContentBiomeRareItem rareOfBiome => FindLeft(rareOfBiome.ContentType, [rareOfBiome.BiomeType], rareOfBiome.RarityType),
        _ => null,
    };

    /// <summary>
    /// Lower rarities count too, because an item that finds nothing at its own rarity steps down:
    /// for an Epic item, a Common thing that is left is also a choice. Things that no rarity lists
    /// count as Common, and biomes without settings add nothing.
    /// </summary>
    private List<string> FindLeft(GameContentTypes type, IEnumerable<BiomeTypes> biomes, RarityType rarest = RarityType.Epic) =>
    [
        .. biomes.SelectMany(biome => catalog.GetBiomeIds(type, biome) ?? [])
            .Where(id => CanBeUnlocked(type, id) && catalog.GetRarityForKey(type, id) <= rarest),
    ];

    private void Compensate(DropResult drop, GameContentTypes type, RarityType rarity) =>
        AddResources(drop, config.GetCompensationConfig().GetByRarityCompensation(type, rarity));

    /// <summary>
    /// Gives the named thing if the player lacks it, else a random other thing of the same type
    /// from the same biome, else resources.
    /// </summary>
    private void ProcessGameContentItem(DropResult drop, GameContentTypes type, string id)
    {
        RarityType rarity = catalog.GetRarityForKey(type, id);
        GameDebug.Log($"[DropGen:GameContentItem] Type: {type}, Key: {id}, Rarity: {rarity}");
        if (CanBeUnlocked(type, id))
        {
            GameDebug.Log($"[DropGen:GameContentItem] Added: {id}");
            drop.AddContent(type, rarity, id);
            return;
        }

        // A thing that no biome has is replaced from the Standard biome.
        IEnumerable<string> ofBiome = catalog.GetBiomeIds(type, catalog.GetBiome(type, id) ?? BiomeTypes.Standard) ?? [];
        // The substitute has already passed CanBeUnlocked, so the nested call adds it at once,
        // under its own rarity, and goes no deeper. When none is left, the compensation is that of
        // the named thing's rarity.
        if (Shuffled(Candidates(drop, type, ofBiome)).FirstOrDefault() is { } other)
            ProcessGameContentItem(drop, type, other);
        else
            Compensate(drop, type, rarity);
    }

    private void ProcessBiomeItem(DropResult drop, GameContentBiomeItem item)
    {
        GameContentTypes type = item.ContentType;
        GameDebug.Log($"[DropGen:BiomeItem] Biome: {item.BiomeType}, Type: {type}");
        // A biome without settings gives nothing at all, not even compensation.
        if (catalog.GetBiomeIds(type, item.BiomeType) is not { } ofBiome)
        {
            Log.Warning($"[DropGen:BiomeItem] No biome config for {item.BiomeType}");
            return;
        }

        List<string> ids = Candidates(drop, type, ofBiome);
        GameDebug.Log($"[DropGen:BiomeItem] Available Keys: {Listed(ids)}");
        // Takes the first in the order of the biome's table, without chance. No rarity was asked
        // for, so the default compensation is paid when nothing is left.
        if (ids is [var first, ..])
            drop.AddContent(type, catalog.GetRarityForKey(type, first), first);
        else
            AddResources(drop, config.GetCompensationConfig().DefaultCompensation);
    }

    /// <summary>The shop's chests prefer the biomes that the player has reached last.</summary>
    private void ProcessRareItem(DropResult drop, GameContentTypes type, RarityType rarity, ChestPlacement placement)
    {
        GameDebug.Log($"[DropGen:RareItem] Type: {type}, Rarity: {rarity}");
        // A rarity without settings ends the item here: it neither steps down nor compensates.
        if (catalog.GetRarityIds(type, rarity) is not { } ofRarity)
        {
            Log.Warning($"[DropGen:RareItem] No rarity config for {rarity}");
            return;
        }

        List<string> ids = Candidates(drop, type, ofRarity);
        GameDebug.Log($"[DropGen:RareItem] All available keys before biome filter: {Listed(ids)}");
        if (GivesOnlyFromReached(placement))
        {
            List<BiomeTypes> passedBiomes = levels.GetPassedBiomeTypes();
            // The index among the passed biomes; -1 means not reached. A thing without a biome
            // counts as Standard.
            int PlaceOf(string id) => passedBiomes.IndexOf(catalog.GetBiome(type, id) ?? BiomeTypes.Standard);

            ids.RemoveAll(id => PlaceOf(id) < 0);
            // Groups with a higher index come first, and the order within a group is random. With
            // passed biomes A and B, things a1 and a2 of A and b1 of B, the list starts with b1,
            // which is taken; a1 or a2 gets its turn only when B has nothing left. For a level
            // chest the order of the rarity table stands.
            if (IsShopChest(placement))
                ids = [.. ids.GroupBy(PlaceOf).OrderByDescending(biome => biome.Key).SelectMany(Shuffled)];
            GameDebug.Log($"[DropGen:RareItem] Keys after biome filtering: {Listed(ids)}");
        }

        // Each lower rarity goes through the same biome filter, so stepping down can't give a
        // thing from a biome that was removed above.
        if (TakeFirstOrStepDown(drop, type, rarity, ids, "RareItem") is { } lower)
            ProcessRareItem(drop, type, lower, placement);
    }

    /// <summary>
    /// The rarity is passed apart from the item because it falls with each step down, while the
    /// item keeps the one it was authored with.
    /// </summary>
    private void ProcessBiomeRareItem(DropResult drop, GameContentBiomeRareItem item, RarityType rarity)
    {
        GameContentTypes type = item.ContentType;
        GameDebug.Log($"[DropGen:BiomeRareItem] Type: {type}, Rarity: {rarity}, Biome: {item.BiomeType}");
        if (catalog.GetRarityIds(type, rarity) is not { } ofRarity || catalog.GetBiomeIds(type, item.BiomeType) is not { } ofBiome)
        {
            Log.Warning("[DropGen:BiomeRareItem] Missing config(s): Rarity or Biome");
            return;
        }

        List<string> biomeKeys = Candidates(drop, type, ofBiome);
        List<string> rarityKeys = Candidates(drop, type, ofRarity);
        // Keeps the order of the rarity table, so that table decides which thing is taken first.
        List<string> ids = [.. rarityKeys.Intersect(biomeKeys)];
        GameDebug.Log($"[DropGen:BiomeRareItem] BiomeKeys: {Listed(biomeKeys)}");
        GameDebug.Log($"[DropGen:BiomeRareItem] RarityKeys: {Listed(rarityKeys)}");
        GameDebug.Log($"[DropGen:BiomeRareItem] Intersected: {Listed(ids)}");
        if (TakeFirstOrStepDown(drop, type, rarity, ids, "BiomeRareItem") is { } lower)
            ProcessBiomeRareItem(drop, item, lower);
    }

    /// <summary>Returns the rarity to try next, or null when it has added a thing or its compensation.</summary>
    private RarityType? TakeFirstOrStepDown(DropResult drop, GameContentTypes type, RarityType rarity, List<string> ids, string logTag)
    {
        if (ids is [var first, ..])
        {
            // The rarity is the one whose table the id came from, which may be lower than the
            // preset asked for.
            drop.AddContent(type, rarity, first);
            return null;
        }

        // Common is the last step. Subtracting 1 relies on the rarities having consecutive values.
        if (rarity is > RarityType.Common and <= RarityType.Epic)
        {
            GameDebug.Log($"[DropGen:{logTag}] No keys found for {rarity}. Trying lower rarity: {rarity - 1}");
            return rarity - 1;
        }

        GameDebug.Log($"[DropGen:{logTag}] No fallback possible for {rarity}. Issuing resource compensation.");
        // Only reached after the steps down have ended, so an Epic item for which nothing is left
        // pays the Common compensation, unlike a named item, which pays by its own rarity.
        Compensate(drop, type, RarityType.Common);
        return null;
    }
}
