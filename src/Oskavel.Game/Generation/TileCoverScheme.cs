using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Generation;

/// <summary>
/// A tile described by its six sectors alone: the cover of each, and its connection, which is the pattern of the sectors that
/// form one piece with it. Indexes count modulo 6.
/// </summary>
public record struct TileCoverScheme
{
    private ByteRing _covers;
    private ByteRing _connections;

    /// <summary>
    /// A tile with the given covers, as numbers. Sectors of the central cover meet in the middle and form one piece wherever
    /// they lie; the others do so with their neighbours, from sector 0 on, so a run that goes on over sector 0 is two pieces.
    /// Where the central cover is missing, each cover is one piece.
    /// </summary>
    public TileCoverScheme(ByteRing covers, CoverTypes central)
    {
        _covers = covers;
        bool hasCenter = false;
        for (int i = 0; i < 6; i++)
            hasCenter |= central != CoverTypes.None && this[i] == central;

        Span<int> groups = stackalloc int[6];
        for (int i = 0, run = 0; i < 6; i++)
        {
            if (hasCenter && this[i] != central && this[i] != this[i - 1])
                run++;
            groups[i] = !hasCenter ? covers[i] : this[i] == central ? -1 : run;
        }

        Connect(groups);
    }

    /// <summary>The covers of the sectors, as numbers.</summary>
    public readonly ByteRing Covers => _covers;

    public CoverTypes this[int sector]
    {
        readonly get => (CoverTypes)_covers[sector];
        set => _covers = _covers.With(sector, (byte)value);
    }

    /// <summary>The cover of a sector that is not counted modulo 6: CoverTypes.None where there is no such sector.</summary>
    public readonly CoverTypes GetIndex(int sector) => sector is >= 0 and < 6 ? this[sector] : CoverTypes.None;

    /// <summary>Does nothing where there is no such sector.</summary>
    public void SetIndex(int sector, CoverTypes cover)
    {
        if (sector is >= 0 and < 6)
            this[sector] = cover;
    }

    /// <summary>The covers as numbers, from sector 0 on.</summary>
    public readonly List<int> ToCoverList() => [.. _covers.ToIntArray()];

    /// <summary>The connections as numbers, from sector 0 on.</summary>
    public readonly int[] ToIntArray() => _connections.ToIntArray();

    public readonly byte GetConnection(int sector) => _connections[sector];

    public void SetConnections(int sector, byte pattern) => _connections = _connections.With(sector, pattern);

    /// <summary>Sectors with the same number form one piece.</summary>
    public void Connect(ReadOnlySpan<int> groups)
    {
        for (int i = 0; i < groups.Length; i++)
        {
            int pattern = 0;
            for (int j = 0; j < groups.Length; j++)
            {
                if (groups[j] == groups[i])
                    pattern |= 1 << j;
            }

            SetConnections(i, (byte)pattern);
        }
    }

    /// <summary>The patterns of the pieces, in the order of their first sectors; 0 for sectors that belong to no piece.</summary>
    public readonly List<byte> GetConnections()
    {
        List<byte> connections = [];
        for (int i = 0; i < 6; i++)
        {
            if (!connections.Contains(_connections[i]))
                connections.Add(_connections[i]);
        }

        return connections;
    }

    /// <summary>The cover of a piece: that of its first sector.</summary>
    public readonly CoverTypes GetCoverTypeByConnection(byte connection)
    {
        int sides = connection & HexExt.FullPattern;
        return sides == 0 ? CoverTypes.None : this[int.TrailingZeroCount(sides)];
    }

    public readonly bool IsSingleCover(out CoverTypes coverType)
    {
        bool isSingle = _covers.Rotate(1) == _covers;
        coverType = isSingle ? this[0] : CoverTypes.None;
        return isSingle;
    }

    /// <summary>
    /// The scheme with every sector moved by sextants. Connections go along as they are, so only the covers of a turned scheme
    /// are meaningful.
    /// </summary>
    public readonly TileCoverScheme Rotate(int sextantRotations) => new()
    {
        _covers = _covers.Rotate(sextantRotations),
        _connections = _connections.Rotate(sextantRotations),
    };

    public override readonly string ToString() => $"{_covers}/{_connections}";
}
