namespace Oskavel.Game.Board.Model;

/// <summary>Draws the covers of a tile.</summary>
public class HexVisual : HexVisualBase
{
    private readonly List<Cover> _covers = [];

    /// <summary>What is shown, in the order of the tile's pieces.</summary>
    public IReadOnlyList<Cover> Covers => _covers;
}
