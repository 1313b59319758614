using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;

namespace Oskavel.Game.Tests.Levels;

internal static class BonusLevels
{
    /// <summary>The shipped map has no bonus levels, and a level that is not on the map has no biome.</summary>
    public static void AddToMap() =>
        ConfigAssets.Get<LevelsManagerConfig>().GetChunkQueueLoop()[0].LevelNodes.Add(new LevelNode { LevelType = LevelTypes.Bonus });
}
