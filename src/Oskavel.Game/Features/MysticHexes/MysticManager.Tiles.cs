using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Supplies;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>Mystic tiles, and the tiles that they become. Sides are those of the board unless they are called sectors.</summary>
public sealed partial class MysticManager
{
    private BiomeTypes Biome => _gameManager.Session.Value?.Biome.Value ?? BiomeTypes.Standard;

    /// <param name="activationSize">How many sides the first copied cover spans; not used with a target.</param>
    /// <param name="neighboursToActivate">It is brought into 1 to 6.</param>
    public static HexCoverData GenerateMysticHexCoverData(
        MysticActivationResultType type, BiomeTypes biome, int reward, int activationSize, int neighboursToActivate, HexCoverData? target) =>
        CreateMysticTile(
            type, biome, reward, activationSize, neighboursToActivate, target == null ? null : MysticTargetCoverData.CreateFrom(target.ToCoverData()));

    /// <summary>A mystic tile of the level's biome, with the reward that is set for its count.</summary>
    public HexCoverData GenerateMysticHexCoverData(
        MysticActivationResultType type, int activationSize, int neighboursToActivate, MysticTargetCoverData? target) =>
        CreateMysticTile(
            type, Biome, Config.GetRewardAmountForActivation(Math.Clamp(neighboursToActivate, 1, 6)), activationSize, neighboursToActivate, target);

    private static HexCoverData CreateMysticTile(
        MysticActivationResultType type, BiomeTypes biome, int reward, int size, int neighbours, MysticTargetCoverData? target)
    {
        var tile = HexCoverData.CreateSolid(biome, CoverRarityTypes.Common, CoverTypes.Mystic, MysticCover.Group);
        tile.HexState = HexStates.Mystic;
        tile.CreateMysticHexData(new MysticHexData
        {
            ActivationResultType = type,
            TargetHexCoverData = target,
            CopySize = size,
            NeighboursToActivateCount = Math.Clamp(neighbours, 1, 6),
            Reward = reward,
        });
        return tile;
    }

    private void SetResult(GameHex hex, MysticHexData mystic, HexCoord activating)
    {
        int side = Enumerable.Range(0, 6).First(side => hex.GridPos.Neighbor(side) == activating);
        HexSuppliesData? supplies = hex.HexCoverData!.HexSuppliesData;
        HexCoverData tile = mystic switch
        {
            { TargetHexCoverData: { } target } => CreateTarget(target),
            { ActivationResultType: MysticActivationResultType.Production } when _productionSimpleManager.IsEnabled() => CreateProduction(hex, side),
            { ActivationResultType: MysticActivationResultType.Copy, CopySize: < 6 } => CreateArcs(hex, side, Math.Max(1, mystic.CopySize), supplies),
            _ => CreateSolid(GetMajorityCover(hex), supplies),
        };
        tile.SextantRotation = hex.SextantRotation.Value;
        hex.SetCoverData(tile);

        // The board still has the mystic triangles here, so the land that the building joins counts as its progress.
        _productionSimpleManager.TryToCreateBuilding(hex);
    }

    private HexCoverData CreateTarget(MysticTargetCoverData target)
    {
        List<CoverTypes> valid = GetLevelCovers();
        List<CoverElement> elements = target.Copy().Covers; // The target belongs to the cached layout.
        foreach (CoverElement element in elements)
        {
            element.BiomeType = Biome;
            if (element.CoverType != CoverTypes.None && !valid.Contains(element.CoverType))
                (element.CoverType, element.CoverName) = (_coversManager.Config.GetValidCoverType(element.CoverType, valid), null);
            if (string.IsNullOrEmpty(element.CoverName) && CreateElement(element.CoverType, element.Pattern, isFirst: true) is { } drawn)
                (element.CoverName, element.Rotation) = (drawn.CoverName, drawn.Rotation);
        }

        return new HexCoverData(Biome, target.Rarity, target.Shape, elements);
    }

    private HexCoverData CreateProduction(GameHex hex, int side) => _productionSimpleManager.GenerateForcedByCoverType(
        GetFacingCover(hex, side) is { } cover && BuildingRules.HasBuilding(cover) ? cover : GetLevelCovers().RandomElement());

    /// <summary>An arc of the touching cover around the touched side, and another cover on the rest.</summary>
    private HexCoverData CreateArcs(GameHex hex, int side, int size, HexSuppliesData? supplies)
    {
        CoverTypes first = GetFacingCover(hex, side) ?? GetLevelCovers().RandomElement();
        int start = side - size / 2;
        CoverTypes second = GetSecondCover(hex, first, start, size);
        if (second == first)
            return CreateSolid(GetMajorityCover(hex), supplies);

        int firstSector = MathExt.NormalizeCycledIndex(start - hex.SextantRotation.Value, 6);
        byte arc = HexExt.RotatePattern(HexExt.GetBytePattern(size), firstSector);
        return CreateElement(first, arc, isFirst: true) is { } one && CreateElement(second, (byte)(~arc & HexExt.FullPattern), isFirst: false) is { } other
            ? new HexCoverData(Biome, CoverRarityTypes.Common, CoverShapeTypes.TypeB_P, [one, other], supplies)
            : CreateSolid(first, supplies);
    }

    private HexCoverData CreateSolid(CoverTypes cover, HexSuppliesData? supplies)
    {
        CoverElement? element = CreateElement(cover, HexExt.FullPattern, isFirst: true)
                                ?? CreateElement(GetLevelCovers().RandomElement(), HexExt.FullPattern, isFirst: true);
        return new HexCoverData(Biome, CoverRarityTypes.Common, CoverShapeTypes.Solid, [element], supplies);
    }

    /// <summary>Returns null when the biome has no template for the piece.</summary>
    private CoverElement? CreateElement(CoverTypes cover, byte pattern, bool isFirst)
    {
        var element = new CoverElement { BiomeType = Biome, CoverType = cover, Pattern = pattern };
        if (_coversManager.GetCoverName(Biome, cover, element.Size, CoverRarityTypes.Common) == null
            || _coversManager.GetCoverByPattern(Biome, cover, CoverRarityTypes.Common, pattern, 0, 0, CoverShapeTypes.TypeB_P, isFirst) is not { } template)
            return null;

        HexExt.IsPatternsMatch(pattern, template.Prototype.GetPattern(), out int rotation);
        element.ShapeType = template.Prototype.ShapeType;
        element.CoverName = template.Prototype.GroupName;
        element.Rotation = rotation;
        return element;
    }

    /// <summary>The first other cover that faces the hex, from the end of the arc round to its start; else a random other one of the level.</summary>
    private CoverTypes GetSecondCover(GameHex hex, CoverTypes first, int start, int size)
    {
        for (int side = start + size; side <= start + 6; side++)
        {
            if (GetFacingCover(hex, side) is { } cover && cover != first)
                return cover;
        }

        List<CoverTypes> covers = GetLevelCovers();
        if (covers.Count > 1)
            covers.Remove(first);
        return covers.RandomElement();
    }

    /// <summary>The cover that most neighbours show to the hex, the one met later among equals; a random one without any.</summary>
    private CoverTypes GetMajorityCover(GameHex hex) => hex.Neighbors.Keys
        .Select(side => GetFacingCover(hex, side))
        .Where(static cover => cover is not (null or CoverTypes.Chameleon))
        .GroupBy(static cover => cover)
        .Reverse()
        .MaxBy(static group => group.Count())?.Key ?? GetLevelCovers().RandomElement();

    /// <summary>The cover that the active neighbour at a side shows to the hex; null without such a neighbour.</summary>
    private CoverTypes? GetFacingCover(GameHex hex, int side) =>
        _gridBehaviour.GetGameHex(hex.GridPos.Neighbor(side)) is { HexState.Value: HexStates.Active, MovingState.Value: HexCellMovingStates.Placed } neighbour
        && _gridBehaviour.TryGetTriCell(neighbour.GridPos.GetTriGridPos(MathExt.NormalizeCycledIndex(side + 3, 6)), out TriCell cell)
        && cell.CoverType != CoverTypes.Mystic
            ? cell.CoverType
            : null;

    private List<CoverTypes> GetLevelCovers() => _gameManager.Session.Value!.GenerationRule.GetCoversList();
}
