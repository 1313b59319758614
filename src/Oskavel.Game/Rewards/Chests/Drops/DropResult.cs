using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Chests.Drops;

/// <summary>What one chest gave. Rewards are granted and shown in the order of its two maps.</summary>
public sealed class DropResult
{
    public OrderedDictionary<GameResourceTypes, int> Resources { get; private set; } = [];

    /// <summary>The ids of the things, which are also their unlock keys.</summary>
    public OrderedDictionary<(GameContentTypes Type, RarityType Rarity), List<string>> Content { get; private set; } = [];

    public void AddResource(GameResourceTypes type, int amount) => Resources[type] = Resources.GetValueOrDefault(type) + amount;

    public void AddContent(GameContentTypes type, RarityType rarity, string id)
    {
        Content.TryAdd((type, rarity), []);
        Content[(type, rarity)].Add(id);
    }

    public bool HasContent(string id) => Content.Values.Any(ids => ids.Contains(id));

    /// <summary>Super tiles, then creatures, then landmarks, each with the rarest first; coins, gems and tickets before the boosters.</summary>
    public void Sort()
    {
        Content = new(Content.OrderBy(group => RankOf(group.Key.Type)).ThenByDescending(group => group.Key.Rarity));
        foreach (List<string> ids in Content.Values)
            ids.Sort(StringComparer.Ordinal);
        Resources = new(Resources.OrderBy(resource => RankOf(resource.Key)));
    }

    public string ToDebugString()
    {
        string resources = string.Join(", ", Resources.Select(resource => $"{resource.Key}: {resource.Value}").DefaultIfEmpty("None"));
        string content = string.Join(
            '\n', Content.Select(group => $"[{group.Key.Type}, {group.Key.Rarity}] → {string.Join(", ", group.Value)}").DefaultIfEmpty("None"));
        return $"Resources: {resources}\nContent:\n{content}";
    }

    private static int RankOf(GameContentTypes type) => type switch
    {
        GameContentTypes.Super => 0,
        GameContentTypes.Life => 1,
        _ => 2,
    };

    private static int RankOf(GameResourceTypes type) => type switch
    {
        GameResourceTypes.Soft => 0,
        GameResourceTypes.HardCurrency => 1,
        GameResourceTypes.SkipTicket => 2,
        _ => 3,
    };
}
