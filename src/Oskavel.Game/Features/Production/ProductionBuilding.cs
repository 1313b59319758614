using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Numbers;
using R3;

namespace Oskavel.Game.Features.Production;

/// <summary>
/// A building that grows with its area: a production or a quest. It has two sets of values: the applied ones, up to which it has paid,
/// and those named "Next", which follow the board as it is now, with the pending tile.
/// </summary>
public abstract class ProductionBuilding
{
    private readonly ReactiveList<int> _progressionList;
    private readonly ReactiveValue<int> _matchCount = new();
    private readonly ReactiveValue<int> _progress = new();
    private readonly ReactiveValue<int> _curRewardNum = new();
    private readonly ReactiveValue<int> _currentRewardProgress = new();
    private readonly ReactiveValue<int> _targetRewardProgress = new();
    private readonly ReactiveValue<bool> _isClosed = new();
    private readonly ReactiveValue<int> _matchCountNext = new();
    private readonly ReactiveValue<int> _progressNext = new();
    private readonly ReactiveValue<int> _nextRewardNum = new();
    private readonly ReactiveValue<int> _currentLevelProgressNext = new();
    private readonly ReactiveValue<int> _targetRewardProgressNext = new();
    private readonly ReactiveValue<bool> _isClosedNext = new();

    protected ProductionBuilding(GameHex gameHex, HexQuestData hexQuestData)
    {
        (GameHex, HexQuestData) = (gameHex, hexQuestData);
        GridPos = gameHex.GridPos;
        StartProgress = hexQuestData.StartProgress;
        _progressionList = [.. hexQuestData.LevelProgressList];
    }

    public HexQuestData HexQuestData { get; }
    public CoverTypes CoverType => HexQuestData.CoverType;
    public GameHex GameHex { get; }
    public HexCoord GridPos { get; }
    public Vector3 WorldPos => GridPos.WorldPosition();

    /// <summary>Where its rewards fly from, in the interface's world. Its pointers keep it up to date.</summary>
    public Vector3 RewardPos { get; set; }

    /// <summary>The triangles of its area when it was placed, its own six included. They don't count as progress.</summary>
    public int StartProgress { get; }

    /// <summary>The target of each level, in triangles.</summary>
    public IReadOnlyReactiveList<int> ProgressionList => _progressionList;

    /// <summary>The triangles of its area.</summary>
    public ReadOnlyReactiveValue<int> MatchCount => _matchCount;

    /// <summary>The triangles by which its area has grown.</summary>
    public ReadOnlyReactiveValue<int> Progress => _progress;

    /// <summary>Its level, from 0: the number of levels that it has paid.</summary>
    public ReadOnlyReactiveValue<int> CurRewardNum => _curRewardNum;

    /// <summary>The progress within its level.</summary>
    public ReadOnlyReactiveValue<int> CurrentRewardProgress => _currentRewardProgress;

    /// <summary>The target of its level.</summary>
    public ReadOnlyReactiveValue<int> TargetRewardProgress => _targetRewardProgress;

    /// <summary>No tile can make its area grow.</summary>
    public ReadOnlyReactiveValue<bool> IsClosed => _isClosed;

    public ReadOnlyReactiveValue<int> MatchCountNext => _matchCountNext;
    public ReadOnlyReactiveValue<int> ProgressNext => _progressNext;
    public ReadOnlyReactiveValue<int> NextRewardNum => _nextRewardNum;
    public ReadOnlyReactiveValue<int> CurrentLevelProgressNext => _currentLevelProgressNext;
    public ReadOnlyReactiveValue<int> TargetRewardProgressNext => _targetRewardProgressNext;
    public ReadOnlyReactiveValue<bool> IsClosedNext => _isClosedNext;

    /// <summary>The triangles that the pending tile would add to its progress. A subscriber gets the present value at once.</summary>
    public Observable<int> PendingGain => _progressNext.CombineLatest(_progress, static (next, applied) => next - applied);

    /// <summary>The levels that it would pay if the board stayed as it is now.</summary>
    public int LevelsDue => Math.Max(0, _nextRewardNum.Value - _curRewardNum.Value);

    /// <summary>The tiles that it would pay if the board stayed as it is now.</summary>
    public abstract int TilesDue { get; }

    /// <summary>Takes the board as it is for what has been paid.</summary>
    public void Begin(GridBehaviour board, IReadOnlyList<int> targets)
    {
        UpdateLevelProgressList(targets);
        Measure(board);
        ApplyMeasured();
    }

    /// <summary>
    /// Takes up the progress up to which the tile has paid, as it says itself: the board may have grown since, and the targets may have
    /// changed.
    /// </summary>
    public void Resume(GridBehaviour board, IReadOnlyList<int> targets)
    {
        if (HexQuestData.LevelProgressList.Count == 0)
        {
            Begin(board, targets); // A level has just begun with it.
            return;
        }

        SetProgress(StartProgress + HexQuestData.GlobalProgress, isClosed: false);
        TakeTargets(board, targets);
    }

    /// <summary>Takes new targets for the levels that it has not passed. A level that it thereby reaches is due.</summary>
    public void TakeTargets(GridBehaviour board, IReadOnlyList<int> targets)
    {
        UpdateLevelProgressList(targets);
        Measure(board);
        if (LevelsDue == 0 && _matchCountNext.Value == _matchCount.Value)
            ApplyMeasured(); // Only what is left to the next level has changed.
    }

    /// <summary>Reads the "Next" values from the board. Without a tile at its place, its area is empty and open.</summary>
    public void Measure(GridBehaviour board)
    {
        AreaData? area = board.GetGameHex(GridPos) is { } hex ? board.GetArea(hex, 0) : null;
        SetProgressNext(area?.Size ?? 0, area?.IsClosed ?? false);
    }

    /// <summary>Makes the "Next" values the applied ones. It pays nothing.</summary>
    public void ApplyMeasured() => SetProgress(_matchCountNext.Value, _isClosedNext.Value);

    /// <summary>Writes the applied values. The tile keeps the progress together with the targets by which it has been paid.</summary>
    public void SetProgress(int matchCount, bool isClosed)
    {
        HexQuestData.SetLevelProgression(_progressionList);
        _matchCount.Value = matchCount;
        _isClosed.Value = isClosed;
        MathExt.CalculateLevelProgress(matchCount, StartProgress, _progressionList, out int level, out int progress, out int inLevel, out int target);
        _progress.Value = HexQuestData.GlobalProgress = progress;
        _currentRewardProgress.Value = inLevel;
        _targetRewardProgress.Value = target;
        _curRewardNum.Value = level;
    }

    /// <summary>Writes the values of the board as it is now.</summary>
    public void SetProgressNext(int matchCount, bool isClosed)
    {
        _matchCountNext.Value = matchCount;
        _isClosedNext.Value = isClosed;
        MathExt.CalculateLevelProgress(matchCount, StartProgress, _progressionList, out int level, out int progress, out int inLevel, out int target);
        _progressNext.Value = progress;
        _nextRewardNum.Value = level;
        _currentLevelProgressNext.Value = inLevel;
        _targetRewardProgressNext.Value = target;
    }

    /// <summary>A list shorter than its own changes nothing. The other values follow when the board is next measured.</summary>
    private void UpdateLevelProgressList(IReadOnlyList<int> targets)
    {
        if (targets.Count < _progressionList.Count)
            return;

        for (int level = _curRewardNum.Value; level < targets.Count; level++)
        {
            if (level < _progressionList.Count)
                _progressionList[level] = targets[level];
            else
                _progressionList.Add(targets[level]);
        }
    }
}
