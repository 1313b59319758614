using Oskavel.Game.Board.Covers;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Board.Model;

/// <summary>The progress that a production or quest tile carries.</summary>
public sealed class HexQuestData
{
    public HexQuestData()
    {
    }

    /// <summary>For a new tile, which has not been on the board yet.</summary>
    public HexQuestData(CoverTypes coverType, IReadOnlyCollection<int>? progressionList = null)
    {
        CoverType = coverType;
        Unplaced = true;
        SetLevelProgression(progressionList);
    }

    public HexQuestData(QuestData saved)
    {
        UniqueId = saved.UniqueId ?? UniqueId;
        CoverType = saved.CoverType;
        StartProgress = saved.StartProgress;
        GlobalProgress = saved.TotalProgress;
        SetLevelProgression(saved.LevelProgressList);
    }

    public string UniqueId { get; } = Guid.NewGuid().ToString();
    public CoverTypes CoverType { get; }
    public int StartProgress { get; set; }
    public int GlobalProgress { get; set; }

    /// <summary>The sizes of the steps that it is rewarded in.</summary>
    public IReadOnlyList<int> LevelProgressList { get; private set; } = [];

    /// <summary>True until the tile is put on the board.</summary>
    public bool Unplaced { get; set; }

    /// <summary>Takes a copy of new steps; a null or empty list changes nothing.</summary>
    public void SetLevelProgression(IReadOnlyCollection<int>? newProgressList)
    {
        if (newProgressList is { Count: > 0 })
            LevelProgressList = [.. newProgressList];
    }

    public QuestData ToQuestData() => new()
    {
        UniqueId = UniqueId,
        CoverType = CoverType,
        StartProgress = StartProgress,
        TotalProgress = GlobalProgress,
        LevelProgressList = [.. LevelProgressList],
    };
}
