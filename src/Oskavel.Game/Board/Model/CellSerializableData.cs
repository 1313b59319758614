using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Board.Model;

/// <summary>A tile as authors give it: by its pieces.</summary>
public sealed class CellSerializableData
{
    public List<CoverElement> DataEntries { get; set; } = [];
}
