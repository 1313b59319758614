namespace Oskavel.Game.Board.Covers;

/// <summary>How a cover is tinted.</summary>
public enum CoverStates
{
    Default = 0,
    HighLight = 1,
    Disabled = 2,
    Grayscale = 3,
}
