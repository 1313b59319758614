/*
 * Plays the first level in a test game and checks how decor flies past beneath the land: when it
 * appears, how it leaves, what a remote setting changes and when it must stay away. Each test
 * hands its settings to Start, which returns the level's manager, then steps the game and reads
 * the manager's list of flying decor. xUnit builds a new instance per test case, so the game field
 * is not shared between them.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.Ambience;

public sealed class FlyingDecorTests : IDisposable
{
    private const string On = "\"game_flying_decor_enable\": 1";

    private readonly TestGame _game = new();

    private World World => _game.Runtime.World;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Birds_come_from_outside_the_picture_cross_the_board_and_are_replaced()
    {
        FlyingDecorManager manager = Start(On);
        _game.StepUntil(() => manager.Decors.Count > 0);
        FlyingDecor gulls = manager.Decors.ShouldHaveSingleItem();
        manager.IsOutOfSight(gulls.Object.Position).ShouldBeTrue();

        _game.StepUntil(() => gulls.WasNearLevelCenter, seconds: 0.25f);
        Vector3 last = default;
        // The condition also records the position. InPool is tested first, so once the decor is
        // taken back, last still holds the place seen at the check before.
        _game.StepUntil(() => gulls.InPool.Value || (last = gulls.Object.Position) == default, seconds: 0.1f);

        // That last sample may lie just inside the picture, so it is pushed 0.3 further out, away
        // from the centre, before the check.
        manager.IsOutOfSight(last + Vector3.Normalize(last with { Y = 0 }) * 0.3f).ShouldBeTrue();
        _game.StepUntil(() => manager.Decors.Any(decor => decor.Id == "Gulls"), seconds: 0.25f);
    }

    [Theory]
    [InlineData("""[{'Biome':'Standard','SpawnSettings':[{'DecorId':'Eagle','DelaySpawnGroup':9,'MaxCount':3},{'DecorId':'Dragon','MaxCount':2}]}]""", "Eagle Eagle Eagle")]
    [InlineData("""[{'Biome':'WildWest','SpawnSettings':[{'DecorId':'Eagle','MaxCount':3}]}]""", "")]
    [InlineData("""[{'Biome':""", "Gulls")]
    public void A_remote_list_decides_what_flies_unless_it_is_unreadable(string list, string flying)
    {
        // The list is JSON inside a JSON string, so each single quote of the test data becomes an
        // escaped double quote.
        FlyingDecorManager manager = Start($"{On}, \"game_flying_decor_configuration\": \"{list.Replace("'", "\\\"")}\"");
        // 28 steps of 0.25 make 7 seconds, enough for all three eagles but not yet for a dragon.
        _game.Step(28, 0.25f);

        string.Join(' ', manager.Decors.Select(decor => decor.Id)).ShouldBe(flying);
        _game.TakeErrors().Count.ShouldBe(flying == "Gulls" ? 1 : 0);
    }

    [Fact]
    public void Switched_off_nothing_flies()
    {
        FlyingDecorManager manager = Start("\"game_flying_decor_enable\": 0");
        _game.Step(60, 0.25f);

        manager.Decors.ShouldBeEmpty();
    }

    [Fact]
    public void Nothing_follows_the_player_into_the_menu()
    {
        FlyingDecorManager manager = Start(On);
        _game.StepUntil(() => manager.Decors.Count > 0);
        World.Require<GameManager>().ExitToMainMenu("");
        _game.Step(60, 0.25f);

        manager.Decors.ShouldBeEmpty();
    }

    [Fact]
    public void Every_biome_has_decor_that_stays_below_the_land_and_can_be_taken_back()
    {
        FlyingDecorManagerConfig config = Start(On).Config;
        foreach (BiomeTypes biome in Enum.GetValues<BiomeTypes>().Where(BiomeFiles.Exists))
            config.GetConfig(biome).ShouldNotBeNull($"{biome}").ShouldAllBe(kind => config.GetDecorPrefab(kind.DecorId) != null);

        foreach (FlyingDecorPrefabData data in config.Prefabs)
        {
            // Height moves the whole mesh, so its highest point is Height.Max plus the top of its
            // bounds; that must stay under the underside of the tiles.
            Mesh mesh = data.Prefab.Prototype.Object.RequireInChildren<MeshRenderer>(includeInactive: true).Mesh!;
            (data.Height.Max + mesh.Bounds.Max.Y).ShouldBeLessThan(-TileShape.Depth, data.DecorId);
            data.Height.Min.ShouldBeGreaterThan(-World.Require<GameManager>().Config.FocusMaxDistance, data.DecorId);
        }
    }

    private FlyingDecorManager Start(string settings) =>
        _game.StartFirstLevel(new StartConditions { Settings = settings }).Require<FlyingDecorManager>();
}
