using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// Tiles whose covers are given: here their templates are found. Pieces without a template are left out, and there is no
/// tile when that leaves nothing.
/// </summary>
public abstract partial class GeneratorBase
{
    /// <summary>Whether two tiles show the same covers, each on as many sides, wherever these lie.</summary>
    public static bool IsCoverTheSame(IEnumerable<CoverElement> one, IEnumerable<CoverElement> two)
    {
        return CoversOf(one).SequenceEqual(CoversOf(two));

        static IEnumerable<CoverTypes> CoversOf(IEnumerable<CoverElement> pieces) =>
            pieces.SelectMany(piece => Enumerable.Repeat(piece.CoverType, piece.Size)).Order();
    }

    /// <summary>
    /// A piece that covers the sides of a pattern; null, with a line in the log, when there is no template for it.
    /// </summary>
    public CoverElement? CreateCoverElement(
        byte pattern,
        BiomeTypes biome,
        CoverRarityTypes rarity,
        CoverTypes coverType,
        int minLevel,
        int maxLevel,
        CoverShapeTypes shapeType,
        bool isBaseShape)
    {
        ITemplate<Cover>? cover =
            CoversManager.GetCoverByPattern(biome, coverType, rarity, pattern, minLevel, maxLevel, shapeType, isBaseShape);
        if (cover == null)
        {
            Log.Error(
                $"Can't find cover biome: {biome}, coverType: {coverType}, Shape: {shapeType}, "
                + $"pattern: {HexExt.PatternToString(pattern)}");
            return null;
        }

        HexExt.IsPatternsMatch(pattern, cover.Prototype.GetPattern(), out int rotation);
        return new CoverElement
        {
            BiomeType = biome,
            CoverType = coverType,
            ShapeType = cover.Prototype.ShapeType,
            Level = cover.Prototype.Level,
            CoverName = cover.Prototype.GroupName,
            Pattern = pattern,
            Rotation = rotation,
        };
    }

    /// <summary>A tile of one cover.</summary>
    public HexCoverData? GenerateCommonTileOfType(CoverTypes targetCover)
    {
        string? name = CoversManager.GetCoverName(Biome, targetCover, 6, CoverRarityTypes.Common);
        return CreateSolidTile(CoversManager.GetCoverPrefab(Biome, name, 0), targetCover);
    }

    public HexCoverData? GeneratePredefineTile(PredefinedData? data) => GeneratePredefineTile(data?.Data);

    /// <summary>A tile as authors write it.</summary>
    public HexCoverData? GeneratePredefineTile(IReadOnlyList<PredefinedHexData>? pieces)
    {
        if (pieces == null)
            return null;

        return CreateTile(Biome, pieces.Count == 1 ? CoverShapeTypes.Solid : CoverShapeTypes.TypeB_P, pieces.Select((data, index) =>
            CreateShapedElement(BitArrayExt.ToByte(data.Pattern), data.CoverType, ShapeOf(index))));

        CoverShapeTypes ShapeOf(int index) =>
            pieces.Count == 1 ? CoverShapeTypes.Solid
            : Biome == BiomeTypes.ModernCasual ? CoverShapeTypes.TypeA
            : index == 0 ? CoverShapeTypes.TypeB_P
            : CoverShapeTypes.TypeB_M;
    }

    /// <summary>A tile from its scheme, with a cover in the middle. Without an id it gets a new one.</summary>
    public HexCoverData? GenerateFromTileCoverScheme(
        BiomeTypes biome, TileCoverScheme scheme, CoverTypes centralCoverType, int id = 0)
    {
        List<byte> connections = scheme.GetConnections();
        return CreateTile(biome, ShapeOf(connections[^1]), connections.Select(connection =>
            CreateShapedElement(connection, scheme.GetCoverTypeByConnection(connection), ShapeOf(connection), biome)), id);

        CoverShapeTypes ShapeOf(byte connection) =>
            connections.Count == 1 ? CoverShapeTypes.Solid
            : scheme.GetCoverTypeByConnection(connection) == centralCoverType ? CoverShapeTypes.TypeB_P
            : CoverShapeTypes.TypeB_M;
    }

    protected CoverElement? CreateCommonElement(
        BiomeTypes biome, byte pattern, CoverTypes coverType, CoverShapeTypes shape, bool isBaseShape) =>
        CreateCoverElement(pattern, biome, CoverRarityTypes.Common, coverType, 0, 0, shape, isBaseShape);

    /// <summary>A Solid template fits every shape. This piece keeps the shape that was asked for: borders and the tile's centre read it.</summary>
    protected CoverElement? CreateShapedElement(byte pattern, CoverTypes coverType, CoverShapeTypes shape, BiomeTypes? biome = null)
    {
        CoverElement? piece = CreateCommonElement(biome ?? Biome, pattern, coverType, shape, isBaseShape: true);
        piece?.ShapeType = shape;
        return piece;
    }

    /// <summary>Null if a piece is null: a tile with a bare side would leave a hole in the land.</summary>
    protected HexCoverData? CreateWholeTile(CoverShapeTypes shape, List<CoverElement?> pieces) =>
        pieces.Contains(null) ? null : CreateTile(Biome, shape, pieces);

    protected HexCoverData? CreateSolidTile(ITemplate<Cover>? template, CoverTypes coverType) =>
        template == null ? null : CreateTile(Biome, CoverShapeTypes.Solid,
        [
            new CoverElement
            {
                BiomeType = Biome,
                CoverType = coverType,
                CoverName = template.Prototype.GroupName,
                Pattern = template.Prototype.GetPattern(),
            },
        ]);

    protected static HexCoverData? CreateTile(
        BiomeTypes biome, CoverShapeTypes shape, IEnumerable<CoverElement?> pieces, int id = 0)
    {
        List<CoverElement> made = [.. pieces.OfType<CoverElement>()];
        return made.Count == 0 ? null : new HexCoverData(biome, CoverRarityTypes.Common, shape, made, id: id);
    }
}
