using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Board.Covers;

/// <summary>Templates by their group: the levels and variants of one thing.</summary>
public sealed partial class CoversManager
{
    /// <summary>
    /// A template of a group at a level: any of that level, else the first of the highest level below, else any at all.
    /// </summary>
    public ITemplate<Cover>? GetCoverPrefab(BiomeTypes biome, string? coverName, int level)
    {
        IReadOnlyList<ITemplate<Cover>> group = GroupOf(biome, coverName);
        return GetCoverPrefabs(biome, coverName, level).RandomElement()
               ?? group.Where(template => template.Prototype.Level < level).MaxBy(template => template.Prototype.Level)
               ?? group.RandomElement();
    }

    /// <summary>The templates of a group at exactly a level.</summary>
    public List<ITemplate<Cover>> GetCoverPrefabs(BiomeTypes biome, string? coverName, int level) =>
        [.. GroupOf(biome, coverName).Where(template => template.Prototype.Level == level)];

    /// <summary>The highest level of a group that is not above the given one; 0 when there is no such level.</summary>
    public int GetClosestCoverLevel(BiomeTypes biome, string? coverName, int level)
    {
        int closest = 0;
        foreach (ITemplate<Cover> template in GroupOf(biome, coverName))
        {
            if (template.Prototype.Level <= level)
                closest = Math.Max(closest, template.Prototype.Level);
        }

        return closest;
    }

    /// <summary>Whether there is something higher for a piece to become.</summary>
    public bool IsElementHasNextLevel(CoverElement? element) =>
        element != null
        && GroupOf(element.BiomeType, element.CoverName).Any(template => template.Prototype.Level > element.Level);

    /// <summary>The highest level of a group in any biome.</summary>
    public int GetGroupMaxLevel(string? groupName) =>
        Biomes.Values.SelectMany(biome => biome.GetGroup(groupName)).Select(template => template.Prototype.Level).DefaultIfEmpty().Max();

    private IReadOnlyList<ITemplate<Cover>> GroupOf(BiomeTypes biome, string? coverName) =>
        Biomes.GetValueOrDefault(biome)?.GetGroup(coverName) ?? [];
}
