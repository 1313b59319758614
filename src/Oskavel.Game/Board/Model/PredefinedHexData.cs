using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Board.Model;

/// <summary>A piece of a tile as authors write it.</summary>
public sealed class PredefinedHexData
{
    public CoverTypes CoverType { get; set; }

    /// <summary>A character for each side, side 0 first: "1" where the piece lies.</summary>
    public string Pattern { get; set; } = "";

    public int Level { get; set; }
}
