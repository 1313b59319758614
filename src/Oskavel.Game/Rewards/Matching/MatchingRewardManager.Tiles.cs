using System.Globalization;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>When matching tiles come, and what they are made of.</summary>
public sealed partial class MatchingRewardManager : ISavedWithLevel
{
    private int _currentMatchingTileCounter;
    private int _turnToSpawn;

    private int CurrentTurn => _gameManager.Session.Value?.Turn.Value ?? 0;

    public bool CanGenerate() => Config.IsMatchingTileModeEnabled && CurrentTurn != 0 && _turnToSpawn != 0 && CurrentTurn >= _turnToSpawn;

    /// <summary>Makes a matching tile, or returns null while none is due.</summary>
    /// <param name="force">Makes one also when none is due.</param>
    public HexCoverData? Generate(bool force)
    {
        if (!force && !CanGenerate())
            return null;

        HexCoverData? common = (_currentMatchingTileCounter == 0 ? GenerateFirstHexCoverData() : null) ?? _tileGenerator.GenerateCommon();
        _currentMatchingTileCounter++;
        SetSpawnTurn();
        return common == null ? null : new HexCoverData(common.Biome, CoverRarityTypes.MatchingReward, common.Shape, common.Elements);
    }

    public Dictionary<string, string> ExportSaveData() => new()
    {
        [GameKeys.MatchingReward.MatchingTileCounter] = _currentMatchingTileCounter.ToString(CultureInfo.InvariantCulture),
        [GameKeys.MatchingReward.NextSpawnTurn] = _turnToSpawn.ToString(CultureInfo.InvariantCulture),
    };

    public void Export(SessionData record) => record.SetCustomData(ExportSaveData());

    /// <summary>A tile that is easy to match: all of the board's most frequent cover. Null on an empty board.</summary>
    private HexCoverData? GenerateFirstHexCoverData() =>
        _gridBehaviour.GetMostPopularCoverType() is not CoverTypes.None and var cover ? _tileGenerator.Generator.GenerateCommonTileOfType(cover) : null;

    /// <summary>A resumed session keeps its count, and waits a whole interval from the turn at which it resumes.</summary>
    private void FollowSession(Session? session)
    {
        IReadOnlyDictionary<string, string>? saved = session?.GetCustomData();
        _currentMatchingTileCounter =
            saved.GetIntValue(GameKeys.MatchingReward.MatchingTileCounter, out int count) && saved.GetIntValue(GameKeys.MatchingReward.NextSpawnTurn, out _)
                ? count
                : 0;
        SetSpawnTurn();
    }

    private void SetSpawnTurn()
    {
        int interval = _gameManager.Session.Value is { } session
            ? Config.GetSpawnIntervalByLevel(session.LevelType, session.Id, _currentMatchingTileCounter)
            : MatchingRewardManagerConfig.NoInterval;
        _turnToSpawn = int.CreateSaturating((long)CurrentTurn + interval);
    }
}
