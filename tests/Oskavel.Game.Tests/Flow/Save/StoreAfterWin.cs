/*
 * Plays one win from a store with known amounts, takes the reward and keeps the files that the
 * game leaves behind. CopyTo hands out copies of them, so a test can change its own without
 * touching those in _left. Owned reads the same three values from any store, which lets a later
 * state be compared with Won.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>What a game leaves behind that is killed some time after a win.</summary>
public sealed class StoreAfterWin : IDisposable
{
    private readonly DirectoryInfo _left;

    public StoreAfterWin()
    {
        using var run = new KillableGame(static store =>
        {
            store.SetInt(nameof(GameResourceTypes.Soft), 500);
            store.SetInt(nameof(GameResourceTypes.HardCurrency), 20);
        });
        run.Play(() => run.Session.SetComplete(isWin: true));
        run.Game.StepUntilInRealTime(() => run.ReadCopy(GameKeys.Progress) is 1L);
        // Read once the win's progress is written but before the reward is tapped, so it holds
        // what the player owned in between.
        Won = Owned(run.Store);

        run.Game.StepUntil(() => run.Manager.GameState.Value == GameStates.LevelResults);
        run.Game.Play(6);
        run.Game.Tap("Take it");
        run.Game.Play(3);
        _left = run.LeaveBehind();
    }

    public (int Progress, int Coins, int Gems) Won { get; }

    public static (int Progress, int Coins, int Gems) Owned(Preferences store) => (
        store.GetInt(GameKeys.Progress),
        store.GetInt(nameof(GameResourceTypes.Soft)),
        store.GetInt(nameof(GameResourceTypes.HardCurrency)));

    /// <summary>Copies the files into another folder.</summary>
    /// <returns>The path of the database there.</returns>
    public string CopyTo(DirectoryInfo folder)
    {
        foreach (FileInfo file in _left.GetFiles())
            file.CopyTo(Path.Combine(folder.FullName, file.Name), overwrite: true);
        return Path.Combine(folder.FullName, GameStart.StoreFile);
    }

    /// <summary>
    /// Deletes only the folder left behind; the copies belong to whoever asked for them.
    /// </summary>
    public void Dispose() => _left.Delete(recursive: true);
}
