using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Covers;

/// <summary>
/// Six covers in a ring with their shapes: the sectors of a hex, or the triangles around a vertex in the order of
/// <see cref="TriVertex.GetTouches"/>.
/// </summary>
public record struct CoverScheme
{
    private ByteRing _covers;
    private ByteRing _shapes;

    /// <summary>The given covers and shapes from position 0 on; the remaining positions get CoverTypes.None and Solid.</summary>
    public CoverScheme(IReadOnlyList<CoverTypes> coverTypes, IReadOnlyList<CoverShapeTypes> shapes)
    {
        for (int i = 0; i < Math.Min(6, coverTypes.Count); i++)
            _covers = _covers.With(i, (byte)coverTypes[i]);
        for (int i = 0; i < Math.Min(6, shapes.Count); i++)
            _shapes = _shapes.With(i, (byte)shapes[i]);
    }

    /// <summary>One cover at the listed positions, CoverTypes.None at the others.</summary>
    public CoverScheme(CoverTypes coverType, CoverShapeTypes shape, IEnumerable<int> sectors)
    {
        foreach (int sector in sectors)
            SetCover(sector, coverType, shape);
    }

    /// <summary>Sets a position from 0 to 5; any other changes nothing.</summary>
    public void SetCover(int index, CoverTypes cover, CoverShapeTypes shape)
    {
        if (index is < 0 or > 5)
            return;

        _covers = _covers.With(index, (byte)cover);
        _shapes = _shapes.With(index, (byte)shape);
    }

    public readonly CoverTypes GetCover(int index) => index is < 0 or > 5 ? CoverTypes.None : (CoverTypes)_covers[index];

    public readonly CoverShapeTypes GetShape(int index) => index is < 0 or > 5 ? CoverShapeTypes.Solid : (CoverShapeTypes)_shapes[index];

    /// <summary>What lies at i goes to i + rotationCycles, modulo 6.</summary>
    public readonly CoverScheme Rotate(int rotationCycles) => new()
    {
        _covers = _covers.Rotate(rotationCycles),
        _shapes = _shapes.Rotate(rotationCycles),
    };

    /// <summary>The six covers as they are now, also when the scheme is changed before they are read.</summary>
    public readonly IEnumerable<CoverTypes> SectorSequence()
    {
        for (int i = 0; i < 6; i++)
            yield return GetCover(i);
    }

    /// <summary>Whether a cover lies at some position. <see cref="CoverTypes.Any"/> never counts.</summary>
    public readonly bool Names(CoverTypes cover) => cover != CoverTypes.Any && CountOf(cover) > 0;

    /// <summary>The cover that is named most often, the first of equals, and how often.</summary>
    public readonly (CoverTypes Cover, int Count) MainCover()
    {
        (CoverTypes Cover, int Count) main = default;
        foreach (CoverTypes cover in SectorSequence())
        {
            if (cover is not (CoverTypes.None or CoverTypes.Any) && CountOf(cover) > main.Count)
                main = (cover, CountOf(cover));
        }

        return main;
    }

    public override readonly string ToString() => $"{_covers}/{_shapes}";

    private readonly int CountOf(CoverTypes cover)
    {
        int count = 0;
        for (int i = 0; i < 6; i++)
        {
            if (GetCover(i) == cover)
                count++;
        }

        return count;
    }
}
