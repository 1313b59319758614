/*
 * Sets up a game of its own for each test and gives short access to its world, player and landmark
 * manager; a test calls Start before it uses them, unless it runs another game.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.UniqueTiles;

/// <summary>The third level with unique tiles switched on.</summary>
public abstract class UniqueTilesFixture : IDisposable
{
    protected const string Mill = "landmark_tulip_mill";
    protected const string Lighthouse = "landmark_lighthouse";

    protected TestGame Game { get; } = new();

    /// <summary>
    /// Each access makes a new wrapper, so state that must last belongs in Game.
    /// </summary>
    protected Player Player => new(Game);

    protected World World => Game.Runtime.World;

    protected UniqueTilesManager Uniques => World.Require<UniqueTilesManager>();

    protected int Stars => Player.Session.GetResourceCount(SessionResourceTypes.Stars);

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static int Stored(string name) => GameModel.GetIntParam(name, 0).Value;

    protected void Start(string settings = "")
    {
        // Progress is stored before the game starts, so that it loads with level 2 already
        // reached. An empty argument leaves a comma at the end of the settings, which their reader
        // has to accept.
        Game.StartFirstLevel(new StartConditions
        {
            Settings = $""" "game_unique_tiles_enabled": 1, {settings} """,
            Stored = static store => store.SetInt(GameKeys.Progress, 2),
        });
        Player.StartLevel(LevelTypes.Main, 2, seconds: 0.25f);
    }
}
