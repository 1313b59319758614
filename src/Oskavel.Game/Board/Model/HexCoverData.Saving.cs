using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Board.Model;

/// <summary>
/// To the save form and back. There are two ways back, since a tile of the hand and a placed one don't carry the same:
/// board effects leave a tile when it is placed, and only a placed tile is mystic.
/// </summary>
public sealed partial class HexCoverData
{
    /// <summary>A placed tile from its save form, under the id that it had.</summary>
    public HexCoverData(CoverData coverData)
        : this(coverData.Biome, coverData.Rarity, coverData.Shape, coverData.Covers?.Where(cover => cover != null))
    {
        UniqId = coverData.UniqId;
        RestoreParts(coverData);
        if (coverData.MysticHexData != null)
            CreateMysticHexData(coverData.MysticHexData);
    }

    /// <summary>A tile for the hand from its save form.</summary>
    public static HexCoverData CreateFrom(CoverData coverData)
    {
        var tile = new HexCoverData(coverData.Biome, coverData.Rarity, coverData.Shape, coverData.Covers, id: coverData.UniqId);
        tile.RestoreParts(coverData);
        if (coverData.BoardEffects != null)
            tile.AddBoardEffects(coverData.BoardEffects.EffectHexes);
        return tile;
    }

    /// <summary>Another tile like this one, with its id, as the hand would restore it.</summary>
    public HexCoverData Copy() => CreateFrom(ToCoverData());

    /// <summary>Another tile like this one that can be in the hand together with it.</summary>
    public HexCoverData CopyWithNewId()
    {
        HexCoverData copy = Copy();
        copy.UniqId = RandomExt.NextUnseeded();
        return copy;
    }

    /// <summary>The save form. It shares the pieces of the tile: changing them there changes the tile.</summary>
    public CoverData ToCoverData() => new()
    {
        BoardEffects = BoardEffectsScheme == null ? null : new Scheme(BoardEffectsScheme.EffectHexes),
        CoverWaveData = CoverWaveData == null ? null : new CoverWaveData { Origin = CoverWaveData.Origin },
        MysticHexData = MysticHexData?.Copy(),
        QuestData = HexQuestData?.ToQuestData(),
        SuperTileData = SuperTileHexData == null ? null : new SuperTileData(SuperTileHexData),
        SuppliesData = HexSuppliesData == null ? null : new SuppliesData(HexSuppliesData),
        Covers = [.. _elements],
        Biome = Biome,
        Rarity = TileType,
        Shape = Shape,
        HexState = HexState,
        UniqId = UniqId,
    };

    private void RestoreParts(CoverData coverData)
    {
        HexState = coverData.HexState;
        if (coverData.SuperTileData != null)
            CreateSuperTile(coverData.SuperTileData.ToOptions());
        if (coverData.QuestData != null)
            CreateQuest(new HexQuestData(coverData.QuestData));
        if (coverData.CoverWaveData != null)
            CreateCoverWave(coverData.CoverWaveData.Origin);
        if (coverData.SuppliesData is { } supplies)
            HexSuppliesData = new HexSuppliesData(supplies.SuppliesType, supplies.Count, supplies.SuppliesState);
    }
}
