/*
 * Carries the saved state of one tile: its pieces, biome, rarity, shape and state, with optional
 * data for the features that may sit on it. SetBiome and ChangeCoverTypes rewrite the pieces in
 * place.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Flow;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Board.Covers;

/// <summary>How a tile is saved. Its turn is not part of it: the board keeps that with the cell.</summary>
public sealed class CoverData
{
    public Scheme? BoardEffects { get; set; }
    public CoverWaveData? CoverWaveData { get; set; }
    public MysticHexData? MysticHexData { get; set; }
    public QuestData? QuestData { get; set; }
    public SuperTileData? SuperTileData { get; set; }
    public SuppliesData? SuppliesData { get; set; }
    /// <summary>
    /// The list and its entries may both be null, so every loop over it has to allow for that.
    /// </summary>
    public List<CoverElement?>? Covers { get; set; }
    public BiomeTypes Biome { get; set; }
    public CoverRarityTypes Rarity { get; set; }
    public CoverShapeTypes Shape { get; set; }
    public HexStates HexState { get; set; }
    public int UniqId { get; set; }

    /// <summary>Moves the tile with all its pieces to another biome.</summary>
    public void SetBiome(BiomeTypes targetBiome)
    {
        // When the tile already has this biome its pieces are not visited, whatever biome they
        // hold.
        if (targetBiome == Biome)
            return;

        Biome = targetBiome;
        foreach (CoverElement? element in Covers ?? [])
        {
            if (element == null)
                GameDebug.LogError("Object cover element is NULL");
            else
                element.BiomeType = targetBiome;
        }
    }

    public void ChangeCoverTypes(CoverTypes fromCoverType, CoverTypes toCoverType)
    {
        foreach (CoverElement? element in Covers ?? [])
        {
            // A null piece is passed over without a log entry, because its missing type equals no
            // cover type.
            if (element?.CoverType == fromCoverType)
                element.CoverType = toCoverType;
        }
    }
}
