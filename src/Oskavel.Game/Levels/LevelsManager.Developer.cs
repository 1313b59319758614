using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;

namespace Oskavel.Game.Levels;

// For the developer menu
public sealed partial class LevelsManager
{
    /// <summary>Opens every level that was made.</summary>
    public void UnlockAllLevels()
    {
        foreach (((LevelTypes type, int id), _) in _levels)
            SetLevelState(type, id, LevelStates.Unlocked);
    }

    /// <summary>Sets the progress to a main level, with those before it complete and all others as new.</summary>
    public void UnlockLevelsUpTo(int progress)
    {
        Preferences store = Runtime.Current.Preferences;
        foreach (((LevelTypes type, int id), _) in _levels)
        {
            store.Delete(Level.GetLevelRewardKey(type, id));
            store.Delete(Level.GetLevelSaveKey(type, id));
            GameModel.SetIntParam(Level.GetLevelStateKey(type, id), (int)LevelStates.Locked);
        }

        for (int id = 0; id < progress; id++)
            SetLevelState(LevelTypes.Main, id, LevelStates.Complete);
        SetLevelState(LevelTypes.Main, Math.Max(progress, 0), LevelStates.Unlocked);
    }
}
