/*
 * Checks that scenery still moves after very long times. One week passes before the level exists
 * and another, through the clock's scale, once the building and the creature are there. IsMoving
 * then watches each thing in turn and plays the frames that it compares.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.WholeGame;

public sealed class LongRunTests : IDisposable
{
    /// <summary>
    /// 604,800 s. A float of this size moves in steps of 0.0625, so adding less than 0.03125 leaves
    /// it unchanged.
    /// </summary>
    private const float Week = 7 * 24 * 3600;

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Buildings follow the program's time; clouds and creatures have a time of their own.</summary>
    [Fact]
    public void After_a_week_buildings_clouds_and_creatures_still_move_in_every_frame()
    {
        _game.Step(seconds: Week);
        World world = _game.StartFirstLevel();
        SceneObject building = SuperTileView
            .CreatePreview(world.Scene.Add("Place"), BiomeTypes.Standard, SuperTilesConfig.Read(BiomeTypes.Standard).SuperTileConfigs[0]).VisualRoot;
        SceneObject creature = BiomeLifeConfig.Of(BiomeTypes.Standard).LifeTypeDatas[0].GalleryFixedPrefab!.Create().Object;
        Clock clock = _game.Runtime.Clock;
        // One step of TestGame.Frame now counts as a week. The scale must return to 1, or the
        // frames compared later would be as long.
        clock.Scale = Week / TestGame.Frame;
        _game.Step();
        clock.Scale = 1;
        _game.Step();

        IsMoving(building).ShouldBeTrue("buildings");
        IsMoving(world.Require<SessionEnvironment>().Object.Child("Backdrop")!).ShouldBeTrue("clouds");
        IsMoving(creature).ShouldBeTrue("creatures");
    }

    /// <summary>Whether some part of it moves in each frame.</summary>
    private bool IsMoving(SceneObject root)
    {
        SceneObject[] moving = [.. root.GetAllInChildren<Component>().Select(static part => part.Object).Distinct()];
        for (int frame = 0; frame < 10; frame++)
        {
            Matrix4x4[] before = [.. moving.Select(static thing => thing.ToWorld)];
            _game.Step();
            // A part that rests for one frame is dropped for good, so at least one must move in
            // ten frames running.
            moving = [.. moving.Where((thing, i) => thing.ToWorld != before[i])];
        }

        return moving.Length > 0;
    }
}
