/*
 * Sets up a game at the main menu for the autoplay tests and offers them shortcuts to its parts.
 * The constructor stores the progress and the autoplay settings as the game starts, so the bot and
 * the menu page find them. Tests then create a bot, start levels and pass time through the
 * helpers, all on the same game, which Dispose ends.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Tools.Autoplay;

/// <summary>The main menu of a player who has won the first level.</summary>
public abstract class BotFixture : IDisposable
{
    /// <summary>
    /// Seconds per step; the expected turn counts and frame rate in the tests depend on it.
    /// </summary>
    protected const float Frame = 0.1f;

    protected BotFixture(bool isDeveloperMode = false, string storedSettings = "")
    {
        Game = new TestGame(new LaunchOptions { IsDeveloperMode = isDeveloperMode });
        World = Game.StartFirstLevel(new StartConditions
        {
            Stored = store =>
            {
                store.SetInt(GameKeys.Progress, 1);
                store.SetText("AutoplaySettings", storedSettings);
            },
        });
    }

    protected TestGame Game { get; }
    protected World World { get; }
    protected GameManager Manager => World.Require<GameManager>();
    protected GridBehaviour Board => World.Require<GridBehaviour>();
    /// <summary>
    /// Looked up on each read, since every level has its own session; it must not be read before a
    /// level has started.
    /// </summary>
    protected Session Session => Manager.Session.Value!;

    /// <summary>All texts of the report window; null while it is closed.</summary>
    protected string? ShownReport => World.Find<AutoPlayReportWindow>() is { } window
        ? string.Join('|', window.Object.GetAllInChildren<Label>().Select(label => label.Text))
        : null;

    public void Dispose() => Game.Dispose();

    protected static AutoPlay CreateBot(AutoPlaySettings? settings = null) =>
        AutoPlay.Create(settings ?? new AutoPlaySettings(), GameScene.CreateBotMoves());

    /// <summary>
    /// Starts the level the progress points to, so a call after a win starts the following one.
    /// </summary>
    protected void StartNextLevel() => new Player(Game).StartLevel(LevelTypes.Main, GameModel.Progress, Frame);

    /// <summary>
    /// The cast drops a started frame: 2.9 seconds are 29 steps, and 0.25 would be 2.
    /// </summary>
    protected void Play(float seconds) => Game.Step((int)(seconds / Frame), Frame);
}
