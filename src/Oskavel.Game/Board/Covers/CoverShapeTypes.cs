namespace Oskavel.Game.Board.Covers;

/// <summary>The variants in which cover templates are drawn; which of them go together is authored.</summary>
public enum CoverShapeTypes
{
    Solid = 0,
    TypeA = 1,
    TypeB_M = 2,
    TypeB_P = 3,
}
