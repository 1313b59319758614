using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Generation;

/// <summary>
/// A tile told by its six sectors alone: the cover of each, and its connection, which is the pattern of the sectors that
/// form one piece with it. Indexes count modulo 6.
/// </summary>
public record struct TileCoverScheme
{
    private ByteRing _covers;
    private ByteRing _connections;

    public CoverTypes this[int sector]
    {
        readonly get => (CoverTypes)_covers[sector];
        set => _covers = _covers.With(sector, (byte)value);
    }

    public readonly byte GetConnection(int sector) => _connections[sector];

    public void SetConnections(int sector, byte pattern) => _connections = _connections.With(sector, pattern);

    /// <summary>
    /// The scheme with every sector moved by sextants. Connections go along as they are, so only the covers of a turned
    /// scheme tell something.
    /// </summary>
    public readonly TileCoverScheme Rotate(int sextantRotations) => new()
    {
        _covers = _covers.Rotate(sextantRotations),
        _connections = _connections.Rotate(sextantRotations),
    };

    public override readonly string ToString() => $"{_covers}/{_connections}";
}
