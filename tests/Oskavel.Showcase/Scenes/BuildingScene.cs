/*
 * Opens a board with plenty of tiles in the game's own scene and builds on it at the press of a
 * key. PatientPlayer switches the GameManager off, starts a session itself with the biome and rule
 * of one main level, and places twelve tiles as soon as the session runs. Later key presses go
 * through the same Place method, while taps are left to the game.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Scenes;

namespace Oskavel.Showcase.Scenes;

/// <summary>
/// A board to build on: a tap on a free slot places the next tile at once. Space places one where it fits best, Enter ten of
/// them.
/// </summary>
public sealed class BuildingScene : IShowcaseScene
{
    public string Name => "Board to build on";

    public void Build(Runtime runtime)
    {
        runtime.World.Define(Name, [.. GameScene.Contents, Builder]);
        runtime.World.Load(Name);
    }

    private static SceneObject Builder()
    {
        var holder = new SceneObject("Builder");
        holder.Add<PatientPlayer>();
        return holder;
    }

    private sealed class PatientPlayer : Component
    {
        /// <summary>It has several covers, and tiles of several pieces.</summary>
        private const int TastefulLevel = 9;

        private GameManager _game = null!;
        private GridBehaviour _board = null!;
        private TilesHand _hand = null!;

        /// <summary>
        /// Uses OnWake and not OnStart, so that the GameManager is off before it could begin a
        /// level.
        /// </summary>
        protected override void OnWake()
        {
            World world = Runtime.Current.World;
            _game = world.Require<GameManager>();
            _board = world.Require<GridBehaviour>();
            _hand = world.Require<TilesHand>();
            _game.Enabled = false; // So that it begins no level of its own.
            GameModel.SetBoolParam(GameKeys.TileConfirmationEnabled, false);
            Runtime.Current.Input.KeyChanged += Help;
            TaskUtils.AvoidUnobserved(Begin());
        }

        protected override void OnDestroy() => Runtime.Current.Input.KeyChanged -= Help;

        private async Task Begin()
        {
            Level level = Runtime.Current.World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, TastefulLevel)!;
            // The score to win is out of practical reach, so building on doesn't end in a win.
            // After the first twenty-odd tiles, hundreds of the 999 are still left to play with.
            SessionSetup setup = new()
            {
                Biome = level.Biome,
                GenerationRule = level.Data.GenRule,
                Tiles = 999,
                ScoreToWin = int.MaxValue,
            };
            // Place needs the hand and the board of a running session, so it has to wait for this.
            await _game.StartSession(setup, CancellationToken.None);
            Place(12);
        }

        private void Help(KeyEvent key)
        {
            if (key is { Key: Key.Space, IsDown: true })
                Place(1);
            else if (key is { Key: Key.Enter, IsDown: true })
                Place(10);
        }

        private void Place(int count)
        {
            for (int i = 0; i < count; i++)
            {
                // The tile is asked for anew in each round, because the one before has been
                // placed. With an empty hand or no fitting place the round does nothing, so fewer
                // than count tiles may appear.
                if (_hand.GetCurrentTile() is { } tile && _board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int turn))
                    _game.CreateHex(place.WorldPosition(), tile, turn, isMoving: false);
            }
        }
    }
}
