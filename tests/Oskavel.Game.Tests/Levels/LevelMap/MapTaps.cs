/*
 * Finds where a level's item stands on the level map, projects that world position to a screen
 * point through Player, and taps it; the map must already hold the item.
 */
using System.Numerics;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Flow.Game;

namespace Oskavel.Game.Tests.Levels.LevelMap;

internal static class MapTaps
{
    /// <summary>Where a level is seen on the map.</summary>
    public static Vector2 PointOfLevel(this TestGame game, int id, LevelTypes type = LevelTypes.Main) =>
        new Player(game).PointOf(game.Runtime.World.Require<Map>().GetLevelItem(type, id)!.Object.Position);

    public static void TapLevel(this TestGame game, int id, LevelTypes type = LevelTypes.Main) => game.Tap(game.PointOfLevel(id, type));
}
