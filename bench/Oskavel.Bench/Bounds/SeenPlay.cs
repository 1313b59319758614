using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Bench.Bounds;

/// <summary>Plays 50 turns of a level, or an endless land of 600 tiles.</summary>
/// <param name="isQuick">Taps a slot and confirms it every 0.45 seconds. Otherwise the view comes to rest after each turn.</param>
/// <param name="level">Null for an endless land.</param>
internal sealed class SeenPlay((int Width, int Height) window, bool isAtRandom, bool isQuick = false, int? level = null)
{
    /// <summary>Up to so many tiles the turns in an endless land are added up.</summary>
    public static readonly int[] Sizes = [200, 400, 600];

    private const int TurnsOfLevel = 50;

    private readonly Random _random = new(1);

    public string Name { get; } =
        $"{window.Width}x{window.Height} {(level == null ? "land" : $"level {level}")}{(isAtRandom ? ", random" : "")}{(isQuick ? ", quick" : "")}";

    /// <summary>One for each size of a land; the first one for a level.</summary>
    public SeenTally[] Tallies { get; } = [.. Sizes.Select(static _ => new SeenTally())];

    public void Run()
    {
        for (ulong seed = 1; level == null ? Tallies[^1].Turns == 0 : Tallies[0].Turns < TurnsOfLevel; seed++)
        {
            using var game = new LateGame(level: level ?? LateGame.Level);
            game.Runtime.Random.Seed(seed);
            game.Runtime.Screen.Set(window.Width, window.Height);
            if (level is { } number)
                game.StartLevel(number);
            else
                game.StartOpenLevel(LevelTypes.Endless);
            PlayOn(game);
        }
    }

    /// <summary>Plays until the level is over or there are enough turns.</summary>
    private void PlayOn(LateGame game)
    {
        while (FindTally(game) is { } tally)
        {
            Vector3 before = SeenTally.FindView(game);
            if (!isQuick || !TryTap(game))
                game.PlayOn(game.Manager.GetSessionTurnCount() + 1, isAtRandom);
            if (game.Manager.GameState.Value != GameStates.Game || game.Manager.Session.Value!.State.Value != Session.States.Game)
                return;
            tally.Add(game, before);
        }
    }

    private SeenTally? FindTally(LateGame game)
    {
        int tiles = game.World.Require<GridBehaviour>().GameHexes.Count;
        return level == null
            ? Tallies.Where((_, size) => tiles < Sizes[size]).FirstOrDefault()
            : Tallies[0].Turns < TurnsOfLevel ? Tallies[0] : null;
    }

    /// <summary>Taps one of the slots that are seen, and then confirms the tile.</summary>
    /// <returns>False where a popup or a blueprint asks for more than that.</returns>
    private bool TryTap(LateGame game)
    {
        var board = game.World.Require<GridBehaviour>();
        if (game.World.Require<PopupManager>().IsBusy || game.World.Require<TilesHand>().GetCurrentTile() is not { SuperTileHexData: null } tile)
            return false;

        Func<HexCoord, bool> isSeen = SeenTally.FindSeen(game);
        List<HexCoord> slots = [.. SeenTally.FindSlots(board).Where(isSeen)];
        HexCoord place = slots[_random.Next(slots.Count)];
        if (!isAtRandom && board.GetBestBoundHexPositionForTile(tile, out HexCoord best, out _, out int rotation) && isSeen(best))
        {
            place = best;
            game.Manager.SetCurrentTileSextantRotation(rotation);
        }

        Vector3 point = game.World.Require<GameCamera>().Camera.WorldToScreen(place.WorldPosition());
        game.Runtime.Input.Push(new PointerEvent(PointerPhase.Pressed, new Vector2(point.X, point.Y), 1));
        Step(3);
        game.Runtime.Input.Push(new PointerEvent(PointerPhase.Released, new Vector2(point.X, point.Y), 1));
        Step(9);
        bool isPending = game.Manager.CreateMode.Value == CreateModes.Creating;
        if (isPending)
            game.Manager.ApplyGameHexManipulation();
        Step(15);
        return isPending;

        void Step(int frames)
        {
            for (int i = 0; i < frames; i++)
                game.Runtime.Step(1 / 60f);
        }
    }
}
