/*
 * Checks that an endless land keeps offering special tiles however long it lasts, with the
 * configuration as shipped. The first test computes limits straight from the configs over 2000
 * turns. The second lets the bot play a real land and watches what reaches the grid.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Levels.Endless;

public sealed class LongLandTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_limits_of_a_land_rise_as_long_as_it_grows_ever_more_slowly_and_those_of_a_level_stay()
    {
        _game.StartGame(new StartConditions { AsShipped = true });
        var buildings = ConfigAssets.Get<SuperTileManagerConfig>();
        Func<LevelTypes, int, int>[] limits =
        [
            (type, turn) => buildings.GetMaxSuperTilesInSessionCount(type, 20, turn),
            (type, turn) => buildings.GetMaxSuperTilesInProgressCount(type, 20, turn),
            (type, turn) => ConfigAssets.Get<UniqueTilesMangerConfig>().GetUniqueTilesInSessionMaxCount(type, 20, turn),
            (type, turn) => ConfigAssets.Get<ChameleonManagerConfig>().GetSpawnLimitCount(type, 20, turn),
        ];

        foreach (Func<LevelTypes, int, int> limit in limits)
        {
            // Collects the turns at which the limit goes up. The leading 0 makes the wait for the
            // first rise count as well.
            int[] rises = [0, .. Enumerable.Range(1, 2000).Where(turn => limit(LevelTypes.Endless, turn) > limit(LevelTypes.Endless, turn - 1))];
            int[] waits = [.. rises.Zip(rises.Skip(1), static (earlier, later) => later - earlier)];
            waits.Length.ShouldBeGreaterThan(4);
            // Passes when each wait is longer than the one before: rises at 0, 10, 30 and 60 give
            // waits of 10, 20 and 30. Equal waits fail too, because Distinct drops the repeat.
            waits.ShouldBe(waits.Distinct().Order());
            limit(LevelTypes.Main, 2000).ShouldBe(limit(LevelTypes.Main, 0));
        }
    }

    [Fact]
    public void A_land_goes_on_getting_great_buildings_and_landmarks_also_when_the_player_owns_one_landmark()
    {
        const int MostTurns = 160;
        World world = _game.StartFirstLevel(new StartConditions
        {
            AsShipped = true,
            Settings = "\"game_feature_tutorial_enabled\": 0",
            Stored = static store =>
            {
                store.SetInt(GameKeys.Progress, 12);
                store.SetInt(GameKeys.EndlessCounterKey, 20); // The first lands come before great buildings.
                store.SetInt("landmark_carousel", (int)UnlockState.Unlocked);
            },
        });
        GameManager manager = world.Require<GameManager>();
        manager.StartNewEndless(DifficultyTypes.Hard, world.Require<LocationsManager>().Config.GetRandomGenRule(DifficultyTypes.Hard)!, BiomeTypes.Standard);
        _game.StepUntilInRealTime(() => manager.GameState.Value == GameStates.Game, seconds: 0.25f);
        // Counts placed tiles that carry great building data. The subscription stands before the
        // bot starts, so no placement of the bot's is missed.
        int buildings = 0;
        using IDisposable placed = world.Require<GridBehaviour>().OnBeforeGameHexPlaced
            .Subscribe(hex => buildings += hex.HexCoverData?.SuperTileHexData == null ? 0 : 1);

        // Twice as many tiles as turns, so that the land does not end for want of them.
        manager.AddTilesInViewportPos(new(0.5f), 2 * MostTurns, "test");
        AutoPlay.Create(new AutoPlaySettings(), GameScene.CreateBotMoves());
        var landmarks = world.Require<UniqueTilesManager>();
        // Waits for at least three great building tiles and two landmarks, or for the turn limit.
        // The check below tells the two endings apart, since giving up at turn 160 fails it.
        _game.StepUntil(
            () => (buildings > 2 && landmarks.GetUniqueTilesOnGridCount() > 1) || manager.GetSessionTurnCount() >= MostTurns, seconds: 0.25f);

        manager.GetSessionTurnCount().ShouldBeLessThan(MostTurns);
    }
}
