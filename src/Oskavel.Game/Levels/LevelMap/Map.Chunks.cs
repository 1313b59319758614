/*
 * Lays chunks end to end until enough main levels lie on the map. CreateChunk places the next
 * landscape where the last one ends, and CreateNode then sets a level item on it for each node of
 * its data and joins that item to its parent by a road. The collections double as cursors: the
 * number of chunks is the index of the next piece, and the counter of a level type picks the next
 * level of that type.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Levels.Configuration;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Lays out the map, piece after piece. The levels of each type are numbered in the order in which they come.</summary>
public sealed partial class Map
{
    /// <summary>
    /// A chunk's place in this list equals its Index, which the search for a parent in CreateNode
    /// relies on.
    /// </summary>
    private readonly ReactiveList<Chunk> _chunks = [];
    private readonly Dictionary<(LevelTypes Type, int Id), LevelItemBase> _levelItems = [];
    /// <summary>
    /// Counts from one and is read as an index from zero: after three main levels the counter is 3,
    /// and level 3 is the fourth.
    /// </summary>
    private readonly Dictionary<LevelTypes, int> _levelsOnChunksCounter = [];
    private SceneObject? _chunksRootTransform;

    /// <summary>In the order in which they lie.</summary>
    public IReadOnlyReactiveList<Chunk> Chunks => _chunks;

    public IEnumerable<LevelItemBase> LevelItems => _levelItems.Values;

    /// <summary>Null for a level that the map has not laid out yet.</summary>
    public LevelItemBase? GetLevelItem(LevelTypes levelType, int id) => _levelItems.GetValueOrDefault((levelType, id));

    /// <summary>
    /// Searches through the items until the key made of both values matches; null when that node
    /// has no item.
    /// </summary>
    public LevelItemBase? GetLevelItem(int chunkIndex, string nodeId)
    {
        string key = LevelItemBase.GetLevelItemKey(chunkIndex, nodeId);
        return _levelItems.Values.FirstOrDefault(item => item.LevelItemKey == key);
    }

    public Vector3 GetFirstChunkStartPos() => _chunks.Count > 0 ? _chunks[0].Object.Position : Vector3.Zero;

    /// <summary>
    /// The zero of an empty map is also where CreateChunk puts the first chunk.
    /// </summary>
    public Vector3 GetLastChunkEndPos() => _chunks.Count > 0 ? _chunks[^1].GetEndPoint() : Vector3.Zero;

    /// <summary>The position of the player's current main level.</summary>
    public Vector3 GetCurrLevelPos() => GetLevelItem(LevelTypes.Main, GameModel.Progress)?.OriginWorldPos ?? Vector3.Zero;

    private int GetLevelCounter(LevelTypes levelType) => _levelsOnChunksCounter.GetValueOrDefault(levelType);

    /// <summary>
    /// With a progress of 7 and a buffer of 5, chunks are added until 12 main levels lie on the
    /// map. Where that many already lie, nothing happens.
    /// </summary>
    private void TryTroCreateChunks()
    {
        int wanted = GameModel.Progress + Config.GetSettings().LevelsBufferToSpawnChunks;
        // Limits the loop: a repeating order of pieces without a main level would never reach the level.
        int most = _levelsManager.Config.GetChunkQueue().Count + _levelsManager.Config.GetChunkQueueLoop().Count;
        // Counts the chunks in a row that brought no main level.
        for (int withoutGain = 0; GetLevelCounter(LevelTypes.Main) < wanted; withoutGain++)
        {
            int before = GetLevelCounter(LevelTypes.Main);
            if (withoutGain == most || !CreateChunk())
            {
                Log.Error($"The level map ends after {before} main levels.");
                return;
            }

            // The loop's own increment turns -1 into 0, so the next chunk starts a new count.
            if (GetLevelCounter(LevelTypes.Main) > before)
                withoutGain = -1;
        }
    }

    /// <returns>False where the order of the map ends.</returns>
    private bool CreateChunk()
    {
        if (_levelsManager.GetChunkQueueDataByIndex(_chunks.Count) is not { } data)
            return false;
        if (FindLandscape(data.VisualName) is not { } landscape)
            return false;

        _chunksRootTransform ??= Object.AddChild("Chunks");
        Vector3 position = GetLastChunkEndPos();
        // The index is read before the chunk joins the list, so the first chunk gets 0.
        Chunk chunk = landscape.Create(_chunksRootTransform, made => (made.Index, made.Object.LocalPosition) = (_chunks.Count, position));
        if (chunk.Index == 0 && Config.GetBiomeChunk(data.BiomeType)?.StartDecor is { } decor)
            decor.Create(_chunksRootTransform, made => made.Object.LocalPosition = position);
        _chunks.Add(chunk);
        // A parent in the same chunk has to come before its children in the data, because the
        // lookup finds only items that are already laid out.
        foreach (LevelNode node in data.LevelNodes)
            CreateNode(chunk, node, isLast: node.NodeId == data.LastNodeId);
        return true;
    }

    /// <summary>
    /// An unknown name falls back to the first landscape; null, which ends the map, remains only
    /// when that gives none either.
    /// </summary>
    private ITemplate<Chunk>? FindLandscape(string name)
    {
        if (Config.GetChunkVisualPrefabByName(name) is { } found)
            return found;

        Log.Error($"No chunk visuals with name:{name}.");
        return Config.ChunkVisualInfos.FirstOrDefault()?.VisualPrefab;
    }

    private void CreateNode(Chunk chunk, LevelNode node, bool isLast)
    {
        // A skipped level does not raise its counter, and a node that names it as parent gets no
        // road.
        if (node.LevelType == LevelTypes.Predefined && !_levelDecorationManager.IsEnabled())
            return;
        if (_levelsManager.GetOrCreateLevel(node.LevelType, GetLevelCounter(node.LevelType)) is not { } level)
        {
            Log.Error("GetLevel error");
            return;
        }

        Vector3 origin = chunk.Object.ToWorldPoint(node.Position.ConvertToVector3());
        LevelItemBase item = CreateLevelItem(level, origin, chunk.Object, chunk.Index, node.NodeId);
        if (isLast)
            chunk.LastLevelItem = item;

        // A node without a parent name continues from an earlier chunk: if chunk 4 has no last
        // level, chunk 5 joins that of chunk 3. A named parent is looked up in the node's own
        // chunk.
        LevelItemBase? parent = string.IsNullOrWhiteSpace(node.ParentNodeId)
            ? _chunks.Take(chunk.Index).LastOrDefault(earlier => earlier.LastLevelItem != null)?.LastLevelItem
            : GetLevelItem(chunk.Index, node.ParentNodeId);
        if (parent == null)
            return;

        level.SetParentLevel(parent.Level);
        CreateRoadToParent(item, parent);
    }

    private LevelItemBase CreateLevelItem(Level level, Vector3 origin, SceneObject parent, int chunkIndex, string nodeId)
    {
        MapSettings settings = Config.GetSettings();
        LevelItemBase item = LevelItem.Create(parent);
        // At a camera angle of 45 degrees, a height of 2 moves the item by about (0, 2, -2).
        item.Object.Position = GetOffsetPosition(origin, settings.LevelsHeightPos);
        item.Object.LocalScale = new Vector3(settings.LevelItemScale);
        item.Init(level, origin, chunkIndex, nodeId);
        // The counter rises only with a new key, so an item that is already there is not counted
        // twice.
        if (_levelItems.TryAdd((level.LevelType, level.Id), item))
            _levelsOnChunksCounter[level.LevelType] = GetLevelCounter(level.LevelType) + 1;
        else
            GameDebug.LogError($"_levelItems already contains key: {Level.GetLevelKey(level.LevelType, level.Id)}");
        return item;
    }

    private void CreateRoadToParent(LevelItemBase item, LevelItemBase parent)
    {
        (Level to, Level from) = (item.Level, parent.Level);
        float height = Config.GetSettings().RoadsHeightPos;
        RoadItem road = RoadItem.Create(item.Object);
        road.Object.Name = $"RoadItem_{from.LevelType}{from.Id}->{to.LevelType}{to.Id}";
        // Both ends start from the ground points, since the items themselves are already lifted by
        // a height of their own.
        road.Init(to, from, GetOffsetPosition(parent.OriginWorldPos, height), GetOffsetPosition(item.OriginWorldPos, height));
    }

    /// <summary>Lifts a point of the ground towards the camera, so that it is still seen at the same place.</summary>
    private Vector3 GetOffsetPosition(Vector3 point, float height) =>
        point + new Vector3(0, height, -height / MathF.Tan(Config.GetSettings().MapCameraAngle * Rotations.DegreesToRadians));
}
