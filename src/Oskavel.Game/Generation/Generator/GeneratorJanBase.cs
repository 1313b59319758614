using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Generation.Generator;

/// <summary>Joins the runs of a tile into the groups that the rule names. The first piece has the middle of the tile.</summary>
public abstract class GeneratorJanBase(string logName) : RuleGeneratorBase(logName)
{
    public override HexCoverData? Generate()
    {
        if (DrawVariant() is not { } variant)
            return null;

        List<byte> patterns = GetConnections(variant.Sectors, variant.Groups);
        List<CoverTypes> covers = [];
        List<CoverElement?> pieces = [];
        foreach (byte pattern in patterns)
        {
            bool isFirst = covers.Count == 0;
            covers.Add(covers.Count < GetCoversLimit(variant)
                ? GetCoverTypeFromPool(covers, allowNew: !isFirst || MayStartWithNewCover)
                : covers[^1]);
            CoverShapeTypes shape = patterns.Count == 1 ? CoverShapeTypes.Solid : isFirst ? CoverShapeTypes.TypeB_P : CoverShapeTypes.TypeB_M;
            pieces.Add(CreateShapedElement(pattern, covers[^1], shape));
        }

        return CreateWholeTile(patterns.Count == 1 ? CoverShapeTypes.Solid : CoverShapeTypes.TypeB_M, pieces);
    }

    /// <summary>How many pieces draw a cover. The others repeat the last one that was drawn.</summary>
    protected virtual int GetCoversLimit(SectorVariant variant) => int.MaxValue;
}
