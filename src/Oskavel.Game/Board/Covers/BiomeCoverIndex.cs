/*
 * Sorts a biome's cover, border and intersection templates into lists by key, so that a lookup is
 * one access instead of a search. Add fills it and can be called again: covers and borders are
 * appended to their lists, while the intersections are put together and sorted anew. A lookup
 * finds only what was added before it. Keys without templates give an empty list and not null.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Covers;

/// <summary>The templates of one biome, indexed by every lookup key. Every list keeps the authored order.</summary>
internal sealed class BiomeCoverIndex(BiomeTypes biome)
{
    /// <summary>
    /// One list for each pattern from 0 to FullPattern exists from the start, so GetPattern can
    /// index without a check; a higher pattern would be out of range.
    /// </summary>
    private readonly List<ITemplate<Cover>>[] _byPattern = [.. Enumerable.Range(0, HexExt.FullPattern + 1).Select(_ => new List<ITemplate<Cover>>())];
    private readonly Dictionary<string, List<ITemplate<Cover>>> _byGroup = [];
    private readonly Dictionary<(CoverTypes, int), List<ITemplate<Cover>>> _byTypeAndSize = [];
    private readonly Dictionary<(CoverTypes, CoverTypes), List<ITemplate<Border>>> _borders = [];
    private List<ITemplate<Intersection>> _intersections = [];

    public Dictionary<string, ITemplate<Cover>> UniqueByKey { get; } = [];
    public Dictionary<string, ITemplate<Cover>> BonusByKey { get; } = [];

    /// <summary>In the order in which they are tried: those whose main cover ranks early first, and among them those with less of it.</summary>
    public IReadOnlyList<ITemplate<Intersection>> Intersections => _intersections;

    public IReadOnlyList<ITemplate<Cover>> GetPattern(byte pattern) => _byPattern[pattern];

    public IReadOnlyList<ITemplate<Cover>> GetGroup(string? name) =>
        string.IsNullOrEmpty(name) ? [] : _byGroup.GetValueOrDefault(name, []);

    public IReadOnlyList<ITemplate<Cover>> GetTypeAndSize(CoverTypes coverType, int segmentCount) =>
        _byTypeAndSize.GetValueOrDefault((coverType, segmentCount), []);

    public IReadOnlyList<ITemplate<Border>> GetBorders(CoverTypes from, CoverTypes to) => _borders.GetValueOrDefault((from, to), []);

    public void Add(VisualPrefabsContainer templates, CoversConfig config)
    {
        foreach (ITemplate<Cover> template in templates.Covers)
            AddCover(template, config);
        foreach (ITemplate<Border> template in templates.Borders)
        {
            // A border is listed once for each cover it can face, under its own cover first. One
            // that faces three covers gets three entries, and one that faces none is never found.
            foreach (CoverTypes faced in template.Prototype.ConnectsWith)
                ListOf(_borders, (template.Prototype.MyCoverType, faced)).Add(template);
        }

        // The sort is stable, so templates with equal priority and count keep the order in which
        // they were added.
        _intersections =
        [
            .. from template in _intersections.Concat(templates.Intersections)
            let main = template.Prototype.Scheme.MainCover()
            orderby config.GetCoverTypePriority(main.Cover), main.Count
            select template,
        ];
    }

    private void AddCover(ITemplate<Cover> template, CoversConfig config)
    {
        Cover cover = template.Prototype;
        // Solid passes even when the settings do not list it. Any other shape that is not allowed
        // ends up in no index at all.
        if (cover.ShapeType != CoverShapeTypes.Solid && !config.AllowedCoverShapes.Contains(cover.ShapeType))
        {
            GameDebug.LogError($"CoverShape {cover.ShapeType} is notAlowed: {biome}");
            return;
        }

        // The first template with a key wins. Later ones are still added to the lists below, as
        // are all unique and bonus covers.
        if (cover.TileType == CoverRarityTypes.Unique)
            UniqueByKey.TryAdd(cover.UnlockKey, template);
        else if (cover.TileType == CoverRarityTypes.Bonus)
            BonusByKey.TryAdd(cover.UnlockKey, template);

        ListOf(_byTypeAndSize, (cover.CoverType, cover.SegCount)).Add(template);
        ListOf(_byGroup, cover.GroupName).Add(template);
        // Turning the text into bits and back must give the same text. One that does not survive
        // this is left out of the pattern lists only and can still be found by group or by type
        // and size.
        if (HexExt.PatternToString(cover.GetPattern()) == cover.PatternString)
            _byPattern[cover.GetPattern()].Add(template);
        else
            Log.Error($"The cover {template.Name} of {biome} has the pattern '{cover.PatternString}', which is not one of six \"0\" and \"1\".");
    }

    /// <summary>
    /// Only adding creates a list for a new key; the lookups leave the dictionaries as they are.
    /// </summary>
    private static List<TValue> ListOf<TKey, TValue>(Dictionary<TKey, List<TValue>> lists, TKey key)
        where TKey : notnull
    {
        if (!lists.TryGetValue(key, out List<TValue>? list))
            lists.Add(key, list = []);
        return list;
    }
}
