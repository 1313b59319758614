namespace Oskavel.Game.Board.Model;

/// <summary>A tile that is given at a set moment, in place of a random one.</summary>
public sealed class PredefinedData
{
    /// <summary>The player's progress at which it is given.</summary>
    public int Progress { get; set; }

    /// <summary>The number of tiles on the board and in the hand at which it is given.</summary>
    public int Turn { get; set; }

    /// <summary>Its pieces.</summary>
    public List<PredefinedHexData> Data { get; set; } = [];
}
