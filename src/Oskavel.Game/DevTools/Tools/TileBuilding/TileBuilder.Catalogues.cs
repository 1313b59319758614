/*
 * Turns an index picked from a biome's list into a finished special tile. The setters rebuild the
 * same list that the getters return, for the current biome, so an index is valid only against the
 * list of that biome. Unique and production covers go through SetCover, super tiles build their
 * own data, and both end in Show.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>Special tiles, which are taken whole from the lists of a biome. An index outside its list changes nothing.</summary>
public sealed partial class TileBuilder
{
    /// <summary>
    /// Unique here means a cover of all six segments with an unlock key. A null key fails the
    /// pattern just as an empty one does.
    /// </summary>
    public List<Cover> GetUniqCoversForBiome(BiomeTypes biome) =>
        [.. GetCovers(biome).Where(static cover => cover is { SegCount: Sides, UnlockKey.Length: > 0 })];

    public List<Cover> GetProdCoversForBiome(BiomeTypes biome) =>
        [.. GetCovers(biome).Where(static cover => cover.TileType == CoverRarityTypes.Production)];

    public List<string> GetSuperKeysForBiome(BiomeTypes biome) => [.. GetSuperTiles(biome).Keys];

    public void SetUniqCover(int index) => SetCover(GetUniqCoversForBiome(_biome.Value).ElementAtOrDefault(index));

    public void SetProductionTiles(int index) => SetCover(GetProdCoversForBiome(_biome.Value).ElementAtOrDefault(index));

    public void SetSuperCover(int index)
    {
        // Outside the list, ElementAtOrDefault gives a default pair whose key is null, so the
        // pattern fails. It fails for an empty cover list too; otherwise the first cover stands
        // for the whole tile.
        if (GetSuperTiles(_biome.Value).ElementAtOrDefault(index) is not { Key: { } id, Value: [var cover, ..] })
            return;

        string? coverName = _coversManager.GetCoverName(_biome.Value, cover, Sides, CoverRarityTypes.SuperPart);
        var tile = HexCoverData.CreateSolid(_biome.Value, CoverRarityTypes.SuperPart, cover, coverName);
        tile.CreateSuperTile([new SuperTileSelectionOption { Name = id, RotationOrigin = HexCoord.Zero }]);
        Show(tile);
    }

    private void SetCover(Cover? template)
    {
        if (template == null)
            return;

        // Keeps the sides in line with the special tile, so a later Generate starts from the same
        // cover.
        SetSides(Enumerable.Repeat(template.CoverType, Sides));
        var tile = HexCoverData.OfSolid(template, _biome.Value, template.TileType);
        tile.Elements[0].Level = template.Level;
        if (template.TileType == CoverRarityTypes.Production)
            tile.CreateQuest(new HexQuestData(template.CoverType));
        Show(tile);
    }

    private IEnumerable<Cover> GetCovers(BiomeTypes biome) => _coversManager.GetCovers(biome).Select(static template => template.Prototype);

    /// <summary>The covers at each blueprint's rotation points, by its id.</summary>
    private OrderedDictionary<string, List<CoverTypes>> GetSuperTiles(BiomeTypes biome)
    {
        OrderedDictionary<string, List<CoverTypes>> superTiles = [];
        foreach (SuperTileConfig config in _coversManager.GetSuperTilesConfig(biome)?.SuperTileConfigs ?? [])
        {
            // The first config with an id wins. Insertion order is kept, which lets an index into
            // the keys also find the entry here.
            if (!superTiles.TryAdd(config.UniqId, config.GetOriginCoverTypes()))
                GameDebug.Log("Key is duplicate");
        }

        return superTiles;
    }
}
