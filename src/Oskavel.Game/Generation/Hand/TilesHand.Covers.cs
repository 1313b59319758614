using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Generation.Hand;

/// <summary>What lies in the hand. Thereby no unique tile is offered while there is another of its kind.</summary>
public sealed partial class TilesHand : ICoverRestrictions
{
    private readonly Dictionary<string, int> _spawnedCovers = [];

    /// <summary>Null when the hand is empty.</summary>
    public HexCoverData? GetCurrentTile() => GetTile(0);

    public HexCoverData? GetTile(int index) => index >= 0 && index < _tiles.Count ? _tiles[index] : null;

    /// <summary>The first tile with an id.</summary>
    public HexCoverData? GetTileById(int id) => _tiles.FirstOrDefault(tile => tile.UniqId == id);

    /// <summary>The pieces of the last tile.</summary>
    public IReadOnlyList<CoverElement> GetPrevCoverEntries() => GetTile(_tiles.Count - 1)?.Elements ?? [];

    /// <summary>The pieces in the hand that are drawn with a group of templates.</summary>
    public int CoverNameCount(string coverName) => _spawnedCovers.GetValueOrDefault(coverName);

    /// <summary>The sides in the hand that have a cover.</summary>
    public int GetCoverTypeCount(CoverTypes coverType) => _tiles
        .SelectMany(tile => tile.Elements)
        .Where(element => element.CoverType == coverType)
        .Sum(element => element.Size);

    /// <summary>The tiles in the hand whose quest asks for a cover.</summary>
    public int GetQuestTypeCount(CoverTypes coverType) => _tiles.Count(tile => tile.HexQuestData?.CoverType == coverType);

    /// <summary>The hand as it is saved.</summary>
    public List<CoverData> GetTilesData() => [.. _tiles.Select(tile => tile.ToCoverData())];

    /// <summary>True for a template that may not be offered now.</summary>
    public bool CheckRarityRestrictions(Cover cover) => cover.TileType switch
    {
        CoverRarityTypes.SuperPart => true,
        CoverRarityTypes.Unique => !CoversManager.IsUnlocked(cover)
                                   || CoverNameCount(cover.GroupName) > 0
                                   || (_skillsManager.GetSkill(SkillTypes.Stash) as StashSkill)?.HasCoverName(cover.GroupName) == true
                                   || _gridBehaviour.GetCoverPlacedCount(cover.GroupName) > 0,
        _ => false,
    };

    private void RegisterTile(HexCoverData tile)
    {
        foreach (CoverElement element in tile.Elements)
        {
            if (string.IsNullOrEmpty(element.CoverName))
                GameDebug.LogError("RegisterTile cover name is Empty!!!");
            else
                _spawnedCovers[element.CoverName] = CoverNameCount(element.CoverName) + 1;
        }
    }

    private void UnregisterHex(HexCoverData tile)
    {
        foreach (CoverElement element in tile.Elements)
        {
            if (element.CoverName is { Length: > 0 } name && CoverNameCount(name) > 0)
                _spawnedCovers[name]--;
        }
    }
}
