using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Save;

/// <summary>A feature that has things which a won level opens. <see cref="UnlocksManager"/> finds it in the scene.</summary>
public interface ILevelUnlockSource
{
    /// <summary>What winning the level opens; empty while the feature is off.</summary>
    IEnumerable<BaseUnlock> GetLevelUnlocks(LevelTypes levelType, int levelId);
}
