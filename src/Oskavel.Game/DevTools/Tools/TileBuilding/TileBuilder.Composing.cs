/*
 * Composes a common tile from the covers of its six sides. Generate cuts the ring of sides into
 * runs of equal covers, asks GetTypeElement for a piece for each, and hands the pieces to Create,
 * which shows them. SwitchShapes starts from the pieces of the shown tile instead and rebuilds
 * them with other shapes. Both read the biome from the shared fields, so it must be set before the
 * call.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>Common tiles: one piece for each run of equal sides.</summary>
public sealed partial class TileBuilder
{
    /// <summary>Draws the templates anew. The quest of the previous tile stays.</summary>
    public void Randomize()
    {
        // Taken before Generate, which replaces the tile's data and doesn't carry the quest over.
        HexQuestData? quest = Tile?.HexQuestData;
        Generate(_coverTypes);
        if (quest != null)
            Tile?.CreateQuest(quest);
    }

    /// <summary>A run for which the biome has no template is left out.</summary>
    public void Generate(IReadOnlyList<CoverTypes> sides)
    {
        if (sides.Count == 0)
        {
            GameDebug.Log("sourceStat count is Zero!");
            return;
        }

        // A run starts where a side differs from the one before it, counted round the ring. For A
        // A B B B A the starts are 2 and 5. The first run ends at 5 and has size 3; the last ends
        // at 2 + 6 = 8, so it also has size 3 and covers sides 5, 0 and 1.
        int[] starts = [.. Enumerable.Range(0, Sides).Where(side => sides[side] != sides[Before(side)])];
        if (starts.Length == 0 && GetTypeElement(sides[0], CoverShapeTypes.Solid, 0, Sides, _tileLevel.Value) is { } solid)
        {
            Create(CoverRarityTypes.Common, CoverShapeTypes.Solid, [solid]);
            return;
        }

        List<CoverElement> elements = [];
        foreach ((int run, int start) in starts.Index())
        {
            int end = run + 1 < starts.Length ? starts[run + 1] : starts[0] + Sides;
            // Counts the pieces found, not the runs: if the first run has no template, the next
            // one still gets TypeB_M. The shape tried last becomes the main shape of the tile.
            _mainShape.Value = _biome.Value == BiomeTypes.ModernCasual ? CoverShapeTypes.TypeA
                : elements.Count == 0 ? CoverShapeTypes.TypeB_M
                : CoverShapeTypes.TypeB_P;
            if (GetTypeElement(sides[start], _mainShape.Value, start, end - start, _tileLevel.Value) is { } element)
                elements.Add(element);
        }

        Create(CoverRarityTypes.Common, _mainShape.Value, elements);
    }

    /// <summary>Hands the shape TypeB_P on to the next piece. If a template is missing for that, the tile stays as it is.</summary>
    public void SwitchShapes()
    {
        if (_biome.Value == BiomeTypes.ModernCasual || Tile?.Elements is not { Count: > 1 } old)
            return;

        // Steps on from the last TypeB_P piece, round the list. Shapes M, P, P give (2 + 1) % 3 =
        // 0, so P, M, M; the next call gives M, P, M. With no TypeB_P, piece 1 gets it.
        int next = (Math.Max(0, old.ToList().FindLastIndex(static element => element.ShapeType == CoverShapeTypes.TypeB_P)) + 1) % old.Count;
        List<CoverElement> elements = [];
        foreach ((int index, CoverElement element) in old.Index())
        {
            // Finds the side where the piece begins. A piece on sides 5, 0 and 1 begins at 5,
            // since side 4 is not its own.
            int start = Enumerable.Range(0, Sides).First(side => element.HasSide(side) && !element.HasSide(Before(side)));
            CoverShapeTypes shape = index == next ? CoverShapeTypes.TypeB_P : CoverShapeTypes.TypeB_M;
            if (GetTypeElement(element.CoverType, shape, start, element.Size, element.Level) is not { } rebuilt)
                return;

            rebuilt.Rotation = element.Rotation;
            elements.Add(rebuilt);
        }

        Create(CoverRarityTypes.Common, _mainShape.Value, elements);
    }

    /// <summary>
    /// Adding Sides - 1 instead of subtracting 1 avoids a negative remainder: side 0 gives 5.
    /// </summary>
    private static int Before(int side) => (side + Sides - 1) % Sides;

    /// <summary>A common piece of the current biome, or null if there is no template for it.</summary>
    private CoverElement? GetTypeElement(CoverTypes coverType, CoverShapeTypes shape, int startIndex, int size, int level)
    {
        byte pattern = HexExt.RotatePattern(HexExt.GetBytePattern(size), startIndex);
        if (_coversManager.GetCoverByPattern(_biome.Value, coverType, CoverRarityTypes.Common, pattern, 0, level, shape, isBaseShape: true)
            is not { Prototype: var template })
        {
            GameDebug.Log($"TileBuilder: can't find cover for pattern: {HexExt.PatternToString(pattern)}");
            return null;
        }

        // Called for the rotation alone, which relates the template's own pattern to the wanted
        // one.
        HexExt.IsPatternsMatch(pattern, template.GetPattern(), out int rotation);
        return new CoverElement
        {
            CoverName = template.GroupName,
            BiomeType = _biome.Value,
            CoverType = coverType,
            Level = level,
            ShapeType = shape,
            Rotation = rotation,
            Pattern = pattern,
        };
    }

    private void Create(CoverRarityTypes rarity, CoverShapeTypes mainShape, List<CoverElement> elements) =>
        Show(new HexCoverData(_biome.Value, rarity, mainShape, elements));
}
