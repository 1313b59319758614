using Newtonsoft.Json;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Generation;

/// <summary>One way to split the six sides of a tile into runs, and how often it is chosen.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class SectorVariant : IWeighedElement
{
    [JsonProperty("Sectors")]
    private readonly List<int> _sectors = [];

    [JsonProperty("Groups", NullValueHandling = NullValueHandling.Include)]
    private readonly List<int>? _groups = [];

    public SectorVariant()
    {
    }

    public SectorVariant(IEnumerable<int> sectors, float weight)
        : this(sectors, [], weight)
    {
    }

    public SectorVariant(IEnumerable<int> sectors, IEnumerable<int> groups, float weight)
    {
        _sectors.AddRange(sectors);
        _groups = [.. groups];
        Weight = weight;
    }

    [JsonProperty]
    public float Weight { get; private set; } = 1;

    /// <summary>The sizes of the runs, which follow one another from side 0 on; 6 in all.</summary>
    public IReadOnlyList<int> Sectors => _sectors;

    /// <summary>A number for each run: runs with the same one form one piece. Empty when each is a piece of its own.</summary>
    public IReadOnlyList<int> Groups => _groups ?? [];

    /// <summary>False where an author has set the groups to null. Tiles are then made as with an empty list.</summary>
    public bool HasGroupsList => _groups != null;

    /// <summary>The most covers on one tile; below 2 there is no limit.</summary>
    [JsonProperty("CoversMax")]
    public int CoversMaxCount { get; private set; }

    /// <summary>Whether the runs go once around the tile. No tile is made of a variant that doesn't.</summary>
    public bool IsWhole => _sectors.Sum() == 6 && _sectors.TrueForAll(size => size >= 0);

    /// <summary>Whether each run has its group, or no run has one.</summary>
    public bool HasFittingGroups => Groups.Count == 0 || Groups.Count == _sectors.Count;

    /// <summary>Describes what is wrong with it; null if it is valid.</summary>
    public string? FindFault()
    {
        string parts = string.Join(", ", _sectors);
        if (!IsWhole)
            return $"the parts {parts} make no whole tile";
        if (!HasFittingGroups)
            return $"the parts {parts} have groups for {Groups.Count}";
        return Weight > 0 ? null : $"the parts {parts} never come";
    }

    float IWeighedElement.GetWeight() => Weight;
}
