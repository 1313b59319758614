using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Model;

/// <summary>A place with the one cover that is wanted there.</summary>
public sealed class HexSingleCoverType(HexCoord hexCoord, CoverTypes coverType)
{
    public HexCoord HexCoord { get; private set; } = hexCoord;
    public CoverTypes CoverType { get; } = coverType;

    /// <summary>Turns the place about the origin, anticlockwise.</summary>
    public void Rotate(int sextantRotation) => HexCoord = HexCoord.SextantRotation(sextantRotation);
}
