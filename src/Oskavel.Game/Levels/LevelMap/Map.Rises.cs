using Oskavel.Game.Core;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Stores the state in which the map last showed each level, so that every state change is animated once.</summary>
public sealed partial class Map
{
    private readonly List<MapWorker> _mapWorkers = [];

    public static string GetMapLevelStateKey(LevelTypes levelType, int id) => $"MapLevelState_{Level.GetLevelKey(levelType, id)}";

    protected override void OnEnable()
    {
        MakeLandscapes();
        foreach (MapWorker worker in _mapWorkers)
        {
            GetLevelItem(worker.LevelType, worker.LevelId)?.PlayStateTransition(worker.PrevState, worker.TargetState);
            SetShownState(worker.LevelType, worker.LevelId, worker.TargetState);
        }

        _mapWorkers.Clear();
    }

    private void FollowLevel(LevelStateData rise)
    {
        var shown = (LevelStates)GameModel.GetIntParam(GetMapLevelStateKey(rise.LevelType, rise.Id), 0).Value;
        if (shown < rise.LevelState && Object.ActiveSelf)
            SetShownState(rise.LevelType, rise.Id, rise.LevelState);
        else if (shown < rise.LevelState)
            _mapWorkers.Add(new MapWorker(rise.LevelType, rise.Id, StateBefore(rise.LevelState), rise.LevelState));

        GoToCurrentLevel();
    }

    /// <summary>What is stored may be older: a game that is closed before its map shows forgets the state changes that wait.</summary>
    private static LevelStates StateBefore(LevelStates state) => state == LevelStates.Complete ? LevelStates.Unlocked : LevelStates.Locked;

    private static void SetShownState(LevelTypes levelType, int id, LevelStates state) =>
        GameModel.SetIntParam(GetMapLevelStateKey(levelType, id), (int)state);
}
