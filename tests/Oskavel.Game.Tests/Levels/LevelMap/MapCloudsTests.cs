/*
 * Follows the clouds that cover the end of the map while the player's progress makes it longer.
 * They must lie exactly at the end after the start, then glide to the new end instead of jumping
 * there.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Levels.LevelMap;

public sealed class MapCloudsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void They_lie_at_the_end_of_the_map_from_the_start_and_draw_back_as_it_grows()
    {
        World world = _game.StartGame(new StartConditions { Stored = static store => store.SetInt(GameKeys.Progress, 29) });
        var map = world.Require<Map>(includeInactive: true);
        SceneObject clouds = world.Require<MapCloudsController>().Object.Child("Clouds")!;
        _game.Step(2);
        Vector3 first = map.GetLastChunkEndPos();
        first.Z.ShouldBeGreaterThan(100);
        clouds.Position.ShouldBe(first);

        GameModel.SetIntParam(GameKeys.Progress, 40);
        // The map's end has already moved when this is read, while the clouds still have the way
        // before them.
        Vector3 last = map.GetLastChunkEndPos();
        _game.Play(1);
        // After one second they are under way, at least 1 from either end; after 2.1 seconds in
        // all they have arrived.
        clouds.Position.Z.ShouldBeInRange(first.Z + 1, last.Z - 1);
        _game.Play(1.1f);
        clouds.Position.ShouldBe(last);
    }
}
