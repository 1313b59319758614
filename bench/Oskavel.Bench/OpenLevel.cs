using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tutorial;

namespace Oskavel.Bench;

/// <summary>A level without lessons that can't be won, for benchmarks that lay their own board.</summary>
internal static class OpenLevel
{
    public static GameManager Start(Runtime runtime)
    {
        OskavelGame.Start(runtime);
        World world = runtime.World;
        runtime.StepUntil(() => world.Find<GameManager>()?.GameState.Value == GameStates.Game);
        var manager = world.Require<GameManager>();

        world.Require<TutorialController>().SetEnable(false, devLockState: false);
        world.Require<GoalsManager>().SetEnable(false, devLockState: false); // The first level's goal would end the play.
        var setup = new SessionSetup { GenerationRule = manager.Session.Value!.GenerationRule, Tiles = 2000, ScoreToWin = int.MaxValue };
        Task start = manager.StartSession(setup, CancellationToken.None);
        runtime.StepUntil(() => start.IsCompleted);
        return manager;
    }
}
