namespace Oskavel.Game.Board.Borders;

[Flags]
public enum VertexLocations
{
    /// <summary>The centre of a hex.</summary>
    Internal = 1,

    /// <summary>A corner, where hexes meet.</summary>
    External = 2,
}
