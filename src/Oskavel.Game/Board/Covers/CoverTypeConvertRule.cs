namespace Oskavel.Game.Board.Covers;

/// <summary>What a cover becomes where a level does not have it.</summary>
public sealed class CoverTypeConvertRule
{
    public CoverTypes From { get; set; }
    public CoverTypes To { get; set; }
}
