using Oskavel.Game.Board.Covers;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Flow.Save;

/// <summary>The hand of a saved level, and how its next tiles are made.</summary>
public sealed class GeneratorData
{
    /// <summary>The tiles of the hand, the current one first.</summary>
    public List<CoverData?>? Covers { get; set; }

    public GenerationRule? Rule { get; set; }

    /// <summary>How far the hand was. It counts anew in a level that is played on.</summary>
    public int FillTurn { get; set; }
    public int PrevSpecialTurn { get; set; }
}
