using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Board.Model;

/// <summary>What lies where on the tile. Sides are the tile's own, before it is turned, and count modulo 6.</summary>
public sealed partial class HexCoverData
{
    private readonly List<CoverTypes> _coverTypes = [];
    private string? _description;

    /// <summary>The piece at a side; null where nothing covers it.</summary>
    public CoverElement? GetElement(int side)
    {
        int index = MathExt.NormalizeCycledIndex(side, 6);
        foreach (CoverElement element in _elements)
        {
            if (element.HasSide(index))
                return element;
        }

        return null;
    }

    /// <summary>False where nothing covers the side.</summary>
    public bool GetCoverType(int side, out CoverTypes resultCoverType, out CoverRarityTypes rarity)
    {
        CoverElement? element = GetElement(side);
        resultCoverType = element?.CoverType ?? CoverTypes.None;
        rarity = element == null ? CoverRarityTypes.Common : TileType;
        return element != null;
    }

    /// <summary>The number of sides with a cover. Bare sides never count.</summary>
    public int CoverCount(CoverTypes coverType)
    {
        int count = 0;
        for (int side = 0; side < 6; side++)
        {
            if (GetElement(side)?.CoverType == coverType)
                count++;
        }

        return count;
    }

    /// <summary>The number of sides with a cover, where bare sides count as CoverTypes.None.</summary>
    public int GetSectorCountOfType(CoverTypes coverType)
    {
        int count = 0;
        for (int side = 0; side < 6; side++)
        {
            if ((GetElement(side)?.CoverType ?? CoverTypes.None) == coverType)
                count++;
        }

        return count;
    }

    /// <summary>The cover of each piece. The list is filled anew by the next call.</summary>
    public IReadOnlyList<CoverTypes> GetCoverTypes()
    {
        _coverTypes.Clear();
        foreach (CoverElement element in _elements)
            _coverTypes.Add(element.CoverType);
        return _coverTypes;
    }

    /// <summary>The number of different covers.</summary>
    public int GetCoversCount() => _elements.DistinctBy(element => element.CoverType).Count();

    /// <summary>Whether some piece goes with a cover.</summary>
    public bool HasCompatibleCoverType(CoverTypes coverType)
    {
        foreach (CoverElement element in _elements)
        {
            if (element.CoverType == coverType || element.CoverType == CoverTypes.Chameleon)
                return true;
        }

        return false;
    }

    public bool HasCommonCoverType(HexCoverData other) =>
        _elements.Exists(mine => other._elements.Exists(theirs => theirs.CoverType == mine.CoverType));

    /// <summary>The cover of most pieces, the first of equals; Plain when there are none.</summary>
    public CoverTypes GetMainCoverType()
    {
        CoverTypes main = CoverTypes.Plain;
        int most = 0;
        foreach (CoverElement candidate in _elements)
        {
            int count = 0;
            foreach (CoverElement element in _elements)
            {
                if (element.CoverType == candidate.CoverType)
                    count++;
            }

            if (count > most)
                (main, most) = (candidate.CoverType, count);
        }

        return main;
    }

    /// <summary>The cover in the middle of the tile.</summary>
    public CoverTypes GetCenterCoverType()
    {
        if (_elements.Count == 0)
            return CoverTypes.None;

        CoverElement? center = _elements.Count == 1 ? null : _elements.Find(element => element.ShapeType == CoverShapeTypes.TypeB_P);
        return (center ?? _elements[0]).CoverType;
    }

    /// <summary>What unlocks a special tile; empty for ordinary ones.</summary>
    public string GetCoverUnlockKey() =>
        TileType is CoverRarityTypes.Common or CoverRarityTypes.SuperPart
            ? ""
            : _elements.Find(element => !string.IsNullOrWhiteSpace(element.UnlockKey))?.UnlockKey ?? "";

    /// <summary>Where pieces overlap, a side shows the cover of the last and the connection of the first.</summary>
    public TileCoverScheme ToCoverScheme()
    {
        var scheme = new TileCoverScheme();
        for (int side = 0; side < 6; side++)
        {
            foreach (CoverElement element in _elements)
            {
                if (element.HasSide(side))
                    scheme[side] = element.CoverType;
            }

            if (GetElement(side) is { } first)
                scheme.SetConnections(side, (byte)(first.Pattern & HexExt.FullPattern));
        }

        return scheme;
    }

    public override string ToString() => string.Join(',', _elements.Select(element => $"{element.CoverType}:{element.Size}"));

    /// <summary>The text of the tile as it was when first asked for.</summary>
    public string GetCoverDescription() => _description ??= ToString();

    /// <summary>The sizes of its pieces, smallest first, such as "2-4".</summary>
    public string CoverSizeInfo() => string.Join('-', _elements.Select(element => element.Size).Order());
}
