using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Board.Model;

/// <summary>
/// The content of one tile: its pieces, and what features attach to it. The same object goes from the hand to the board
/// and stays there; hexes and features write into it.
/// </summary>
public sealed partial class HexCoverData
{
    private readonly List<CoverElement> _elements = [];

    /// <summary>A tile with copies of the given pieces. Without an id it gets a new one.</summary>
    public HexCoverData(
        BiomeTypes biome,
        CoverRarityTypes tileType,
        CoverShapeTypes shape,
        IEnumerable<CoverElement?>? covers,
        HexSuppliesData? hexSuppliesData = null,
        int id = 0)
    {
        Biome = biome;
        TileType = tileType;
        Shape = shape;
        UniqId = id != 0 ? id : RandomExt.NextUnseeded();
        HexSuppliesData = hexSuppliesData?.Copy();
        foreach (CoverElement? cover in covers ?? [])
        {
            if (cover == null)
                Log.Error("coverSource is NULL!!!");
            else
                _elements.Add(cover.Copy());
        }
    }

    public IReadOnlyList<CoverElement> Elements => _elements;
    public CoverRarityTypes TileType { get; }
    public BiomeTypes Biome { get; }

    /// <summary>The shape on which the choice of its templates was based.</summary>
    public CoverShapeTypes Shape { get; }

    public int UniqId { get; private set; }

    /// <summary>The tile's turn on the board, not brought into 0 to 5.</summary>
    public int SextantRotation { get; set; }

    public HexStates HexState { get; set; }

    /// <summary>Set when a super tile has made it one single cover, which then shows an effect.</summary>
    public bool Converted { get; set; }

    /// <summary>The effects that it throws onto the board when it is put there.</summary>
    public Scheme? BoardEffectsScheme { get; private set; }

    public HexCoverWaveData? CoverWaveData { get; private set; }
    public MysticHexData? MysticHexData { get; private set; }
    public SuperTileHexData? SuperTileHexData { get; private set; }
    public HexSuppliesData? HexSuppliesData { get; private set; }
    public HexQuestData? HexQuestData { get; private set; }

    /// <summary>Made by a feature, in contrast to the generator's ordinary tiles. A super part counts while it offers its super tiles.</summary>
    public bool IsSpecial =>
        TileType != CoverRarityTypes.Common && (TileType != CoverRarityTypes.SuperPart || SuperTileHexData != null);

    /// <summary>A tile with one cover on all sides.</summary>
    /// <param name="coverName">The group of templates that it is drawn with.</param>
    public static HexCoverData CreateSolid(BiomeTypes biome, CoverRarityTypes tileType, CoverTypes coverType, string? coverName)
    {
        var piece = new CoverElement { BiomeType = biome, CoverType = coverType, CoverName = coverName, Pattern = HexExt.FullPattern };
        return new HexCoverData(biome, tileType, CoverShapeTypes.Solid, [piece]);
    }

    /// <summary>Makes a tile of one piece, from a template that covers all six sides.</summary>
    public static HexCoverData OfSolid(Cover cover, BiomeTypes biome, CoverRarityTypes rarity)
    {
        HexCoverData tile = CreateSolid(biome, rarity, cover.CoverType, cover.GroupName);
        (tile.Elements[0].Pattern, tile.Elements[0].UnlockKey) = (cover.GetPattern(), cover.UnlockKey);
        return tile;
    }

    /// <summary>Attaches copies of effect hexes; an empty collection changes nothing.</summary>
    public void AddBoardEffects(IReadOnlyCollection<Hex> hexes)
    {
        if (hexes.Count > 0)
            BoardEffectsScheme = new Scheme(hexes.Select(hex => new Hex(hex)));
    }

    public void CreateCoverWave(int index) => CoverWaveData = new HexCoverWaveData(index);
    public void RemoveCoverWave() => CoverWaveData = null;

    public void CreateMysticHexData(MysticHexData mysticHexData) => MysticHexData = mysticHexData.Copy();

    public void CreateSuperTile(IEnumerable<SuperTileSelectionOption>? superTileSelectionOptions) =>
        SuperTileHexData = new SuperTileHexData(superTileSelectionOptions);

    public void RemoveSuperTileData() => SuperTileHexData = null;

    public void CreateSupplies(HexSuppliesData suppliesData) => HexSuppliesData = suppliesData.Copy();
    public void RemoveSupplies() => HexSuppliesData = null;

    /// <summary>Stores the given progress without copying it.</summary>
    public void CreateQuest(HexQuestData hexQuestData) => HexQuestData = hexQuestData;

    public void RemoveQuest() => HexQuestData = null;
}
