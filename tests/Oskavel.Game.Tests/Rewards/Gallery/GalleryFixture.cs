/*
 * Sets up the running game that the gallery tests derive from and gives them short ways to drive
 * it. Start writes the stored state before the game starts, after which Tap, Unlock and Play act
 * on it and the properties read the result. World and the managers are looked up on each access,
 * so they need a started game.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Rewards.Gallery;

/// <summary>The main menu of a player who has won some levels.</summary>
public abstract class GalleryFixture : IDisposable
{
    protected const string Castle = "landmark_castle", Mill = "landmark_tulip_mill", Fort = "landmark_fort";

    protected TestGame Game { get; } = new();

    protected World World => Game.Runtime.World;

    protected AdvancedGalleryManager Gallery => World.Require<AdvancedGalleryManager>();

    protected MainMenuManager Menu => World.Require<MainMenuManager>();

    protected static int Gems => GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value;

    public void Dispose() => Game.Dispose();

    protected static void Unlock(params IEnumerable<string> keys)
    {
        foreach (string key in keys)
            GameModel.SetUnlock(key, UnlockState.Unlocked, "Test");
    }

    /// <summary>
    /// Progress is written before the stored callback runs, so a test can still overwrite it there.
    /// The closing second lets the start settle.
    /// </summary>
    protected void Start(int progress, string settings = "", Action<Preferences>? stored = null, (int, int)? window = null)
    {
        Game.StartFirstLevel(new StartConditions
        {
            Settings = settings,
            Window = window,
            Stored = store =>
            {
                store.SetInt(GameKeys.Progress, progress);
                stored?.Invoke(store);
            },
        });
        Play(1);
    }

    /// <summary>
    /// Time passes in steps of 0.05 s, rounded up: Play(1) makes 20 steps and Play(0.01f) still
    /// makes one.
    /// </summary>
    protected void Play(float seconds) => Game.Step((int)MathF.Ceiling(seconds * 20), seconds: 0.05f);

    protected void Tap(string name)
    {
        Game.Tap(name);
        Play(0.3f);
    }

    /// <summary>Whether a part shows the dot of a waiting reward.</summary>
    protected bool HasNews(string name) => Game.Find(name).Children.Single(child => child.Name == "News").ActiveSelf;

    protected string[] TextsOn(string name) => [.. Game.Find(name).GetAllInChildren<Label>().Select(label => label.Text)];
}
