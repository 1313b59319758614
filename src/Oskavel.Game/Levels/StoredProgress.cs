using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;

namespace Oskavel.Game.Levels;

/// <summary>Checks the stored number of won main levels. The map lays out that many levels while the game loads.</summary>
public static class StoredProgress
{
    /// <summary>A higher number is believed only where the stored states of the levels agree with it.</summary>
    private const int HighestUnchecked = 1000;

    /// <summary>Whether the player may have come to a level. All levels before it are made with it, which takes for ever for a damaged id.</summary>
    public static bool CanReach(int levelId) => levelId <= Math.Max(HighestUnchecked, GameModel.Progress);

    /// <summary>Replaces an impossible progress by the number of main levels that are stored as complete. Runs before it is read.</summary>
    public static void Repair()
    {
        Preferences store = Runtime.Current.Preferences;
        int stored = store.GetInt(GameKeys.Progress);
        if (stored is >= 0 and <= HighestUnchecked)
            return;

        int won = 0;
        while (store.GetInt(Level.GetLevelStateKey(LevelTypes.Main, won)) == (int)LevelStates.Complete)
            won++;
        if (won == stored)
            return;

        Log.Error($"The stored progress {stored} can't be right. It is set to {won}, the number of main levels that are complete.");
        GameModel.SetIntParam(GameKeys.Progress, won);
    }
}
