using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;

namespace Oskavel.Game.Tests.Levels.LevelMap;

internal static class MapTaps
{
    /// <summary>Where a level is seen on the map.</summary>
    public static Vector2 PointOfLevel(this TestGame game, int id, LevelTypes type = LevelTypes.Main)
    {
        World world = game.Runtime.World;
        Vector3 place = world.Require<Map>().GetLevelItem(type, id)!.Object.Position;
        Vector3 screen = world.Require<CameraController>().GetCamera()!.WorldToScreen(place);
        return new Vector2(screen.X, screen.Y);
    }

    public static void TapLevel(this TestGame game, int id, LevelTypes type = LevelTypes.Main) => game.Tap(game.PointOfLevel(id, type));
}
