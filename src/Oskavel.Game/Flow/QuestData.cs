using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Flow;

/// <summary>How the quest or production progress of a tile is saved.</summary>
public sealed class QuestData
{
    public string? UniqueId { get; set; }
    public CoverTypes CoverType { get; set; }
    public int StartProgress { get; set; }
    public int TotalProgress { get; set; }
    public List<int> LevelProgressList { get; set; } = [];
}
