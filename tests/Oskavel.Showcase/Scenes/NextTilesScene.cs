/*
 * Plays a level by itself so that the row of next tiles can be watched. Build adds a Player object
 * to the game's usual contents and loads them, and its TilePlayer starts a routine when the object
 * starts. The routine starts the level, then for each tile asks the board for the best place, puts
 * it there, turns it step by step and confirms it.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Scenes;

namespace Oskavel.Showcase.Scenes;

/// <summary>A level that plays itself: the next tiles glide on in their corner, and the first one turns with its twin on the board.</summary>
public sealed class NextTilesScene : IShowcaseScene
{
    public string Name => "Next tiles";

    public void Build(Runtime runtime)
    {
        runtime.World.Define(Name, [.. GameScene.Contents, Player]);
        runtime.World.Load(Name);
    }

    private static SceneObject Player()
    {
        var player = new SceneObject("Player");
        player.Add<TilePlayer>();
        return player;
    }

    private sealed class TilePlayer : Component
    {
        private const int LevelId = 12;

        protected override void OnStart() => StartRoutine(Play());

        private static IEnumerator<Pause> Play()
        {
            World world = Runtime.Current.World;
            GameManager game = world.Require<GameManager>();
            GridBehaviour board = world.Require<GridBehaviour>();
            TilesHand hand = world.Require<TilesHand>();
            game.StartLevel(LevelTypes.Main, LevelId, "");
            while (true)
            {
                // Also holds the routine while the game is in another state, such as after the
                // level has ended.
                yield return Pause.Until(() => game.GameState.Value == GameStates.Game && hand.GetCurrentTile() != null);
                yield return Pause.Seconds(0.8f);
                HexCoverData tile = hand.GetCurrentTile()!;
                // Without a fitting place the routine goes back to the wait above. The pauses
                // there keep this from becoming an endless loop within one frame.
                if (!board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int turns))
                    continue;

                game.CreateHex(place.WorldPosition(), tile, 0, isMoving: false);
                // Passes the whole rotation so far, not one more step: for turns = 2 the calls are
                // 1 and then 2, half a second in all. With 0 the tile stays as created.
                for (int turn = 1; turn <= turns; turn++)
                {
                    yield return Pause.Seconds(0.25f);
                    game.SetCurrentTileSextantRotation(turn);
                }

                yield return Pause.Seconds(0.6f);
                // Confirms the tile only after the last turn has been visible for 0.6 seconds.
                game.ApplyGameHexManipulation();
            }
        }
    }
}
