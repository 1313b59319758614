using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.SuperTiles.Goal;

/// <summary>How soon a level with a building goal deals its super-part tiles.</summary>
public sealed class FinishSuperTilesGoalConfig
{
    private List<SuperTilesOnTurnData>? _table;

    /// <summary>The last entry also holds for the turns that no range contains. A remote table replaces it.</summary>
    public List<SuperTilesOnTurnData> SuperTilesOnTurnConfiguration { get; set; } = [];

    public int GetSuperTilesCountByTurn(int turn)
    {
        var remote = QuendleExt.GetQuendleGameConfig();
        _table ??= RemoteRecords.Read<List<SuperTilesOnTurnData>>(remote.game_feature_finish_super_tiles_goal_spawn_config)
            ?? SuperTilesOnTurnConfiguration;
        return _table.FirstOrDefault(entry => entry.TurnRange.IsInRange(turn), _table.LastOrDefault()).SuperTilesCount;
    }
}
