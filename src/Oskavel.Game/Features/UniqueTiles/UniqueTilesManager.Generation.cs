using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>When an unlocked tile comes into the hand, and which. The chance is saved with the level.</summary>
public sealed partial class UniqueTilesManager
{
    private readonly Dictionary<CoverTypes, float> _modifiedCoverTypesWeights = [];
    private GenerationChanceAccumulator _generationChanceAccumulator = null!;

    private IEnumerable<UniqueTilesContainer.UniqueTilesData> TilesOfLevelCovers => UniqueTilesContainer.UniqueTiles.Where(tile =>
        Session?.GenerationRule.TypesWeights.Any(weighted => weighted.CoverType == tile.CoverType) == true
        && _coversManager.GetUniqPrefab(tile.Key, Biome) != null);

    public float GetCoverTypeWeight(CoverTypes coverType) => _modifiedCoverTypesWeights.GetValueOrDefault(coverType, 1);

    /// <summary>The weights count only when no candidate fits the board.</summary>
    public void ModifyCoverTypeWeight(CoverTypes coverType, float delta) =>
        _modifiedCoverTypesWeights[coverType] = GetCoverTypeWeight(coverType) + delta;

    public int GetUniqueTilesOnGridCount() => _gridBehaviour.GameHexes.Count(static entry => IsUnique(entry.Value));

    public bool CanGenerate() =>
        Session?.IsComplete.Value != true
        && (!Config.IsUniqueLimitFeatureEnable
            || GetUniqueTilesOnGridCount() < Config.GetUniqueTilesInSessionMaxCount(
                Session?.LevelType ?? LevelTypes.Main, Session?.Id ?? 0, Session?.Turn.Value ?? 0));

    /// <summary>Whether the player holds a unique tile, or owns one that the level may yet deal.</summary>
    public bool CanPlaceAnother() =>
        IsEnabled()
        && (_tilesHand.Tiles.Any(static tile => tile.TileType == CoverRarityTypes.Unique)
            || (Session?.LevelType == LevelTypes.Endless
                ? TilesOfLevelCovers.Any(static tile => tile.IsUnlocked) // Its limit grows, and each tile may come again.
                : CanGenerate() && TilesOfLevelCovers.Any(tile => tile.IsUnlocked && CountOnBoard(tile.Key) == 0)));

    public bool IsStashHasUniqueTile(string groupName) =>
        _skillsManager.GetSkill(SkillTypes.Stash) is StashSkill { StashHex.Value.TileType: CoverRarityTypes.Unique } stash
        && stash.HasCoverName(groupName);

    /// <summary>Returns the rarest unlocked tile that is not in play and fits the board. Null without a candidate, or when the chance fails.</summary>
    /// <param name="forced">Ignores the limit and the outcome of the chance. The charge still moves.</param>
    public HexCoverData? GenerateUniqueTile(bool forced)
    {
        if (!forced && !CanGenerate())
            return null;

        List<UniqueTilesContainer.UniqueTilesData> candidates = [.. TilesOfLevelCovers.Where(tile => tile.IsUnlocked && !IsInHand(tile.Key))];
        // An endless land outgrows the player's collection: once all stand in it, each may come again.
        int copies = Session?.LevelType == LevelTypes.Endless && candidates.Count > 0 ? candidates.Min(tile => CountOnBoard(tile.Key)) : 0;
        candidates.RemoveAll(tile => CountOnBoard(tile.Key) > copies);
        if (candidates.Count == 0)
            return null;

        bool isDue = (Session?.Turn.Value ?? 0) >= Config.MinSpawnTurn && _generationChanceAccumulator.Check();
        if (!isDue && !forced)
            return null;

        // Of equally rare tiles, the one listed later is tried first.
        foreach (string key in candidates.Select(static tile => tile.Key).OrderBy(_rarityManager.Config.GetUniqueTileRarity).Reverse())
        {
            if (GetUniqueCoverData(key) is { } tile && _tileGenerator.CheckCompatibility(tile))
                return tile;
        }

        GameDebug.LogWarning("Can't spawn best decor... spawn random!!");
        var weights = candidates.Select(tile => KeyValuePair.Create(tile.Key, GetCoverTypeWeight(tile.CoverType))).ToList();
        return weights.RandomElementByWeight() is { } picked ? GetUniqueCoverData(picked) : null;
    }

    /// <summary>Any tile of the level's covers, also a locked one. Null when those covers have no unique tile.</summary>
    public HexCoverData? DebugGenerateUniqueTile() => TilesOfLevelCovers.ToList().RandomElement() is { } tile ? GetUniqueCoverData(tile.Key) : null;

    private string GroupNameOf(string unlockKey) => _coversManager.GetUniqPrefab(unlockKey, Biome)!.Prototype.GroupName;

    private int CountOnBoard(string unlockKey) => _gridBehaviour.GetCoverPlacedCount(GroupNameOf(unlockKey));

    private bool IsInHand(string unlockKey) =>
        _tilesHand.CoverNameCount(GroupNameOf(unlockKey)) > 0 || IsStashHasUniqueTile(GroupNameOf(unlockKey));
}
