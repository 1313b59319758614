namespace Oskavel.Game.Board.Covers;

/// <summary>The cover of one sector of a hex.</summary>
public sealed record CoverSector(int Index, CoverTypes CoverType)
{
    public override string ToString() => $"{Index}:{CoverType}";
}
