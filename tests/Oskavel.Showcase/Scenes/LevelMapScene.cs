/*
 * Starts the real game scene with a made-up progress and leaves it at the main menu or one step
 * beyond. The base class writes the progress and the states of the levels, loads the scene and
 * waits for the GameManager to report that the game is loaded. Then it calls Show, which does
 * nothing by itself and which some of the derived scenes override to open a level, a popup or the
 * endless lands.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Showcase.Scenes;

/// <summary>The main menu as a player sees it who has won some levels.</summary>
public abstract class LevelMapScene(string name, int progress) : IShowcaseScene
{
    public string Name => $"Level map {name}";

    public void Build(Runtime runtime)
    {
        Sprites.SetSource(CoverIcons.Find);
        // The progress is written before the scene is loaded, so the game finds it there when it
        // starts. With a progress of 4, levels 0 to 3 are complete and level 4 is the next.
        GameModel.SetIntParam(GameKeys.Progress, progress);
        for (int id = 0; id < progress; id++)
            GameModel.SetIntParam(Level.GetLevelStateKey(LevelTypes.Main, id), (int)LevelStates.Complete);
        runtime.World.Define(Name, GameScene.Contents);
        runtime.World.Load(Name);
        // Show needs objects that the game scene brings along, so it waits for the first true and,
        // by Take(1), runs once at most.
        runtime.World.Require<GameManager>().IsGameLoaded.Where(static isLoaded => isLoaded).Take(1).Subscribe(_ => Show(runtime));
    }

    protected virtual void Show(Runtime runtime)
    {
    }
}

public sealed class EarlyLevelMapScene() : LevelMapScene("early", 3);

public sealed class WesternLevelMapScene() : LevelMapScene("in the west", 7);

public sealed class DesertLevelMapScene() : LevelMapScene("in the desert", 12);

public sealed class StartLevelScene() : LevelMapScene("with a level to start", 4)
{
    /// <summary>
    /// Level 4 is the first that a progress of 4 leaves open, so the two numbers must change
    /// together.
    /// </summary>
    protected override void Show(Runtime runtime) =>
        ((LevelItem)runtime.World.Require<Map>().GetLevelItem(LevelTypes.Main, 4)!).Interact();
}

public sealed class EndlessLandsScene() : LevelMapScene("and its endless lands", 4)
{
    /// <summary>
    /// Hands in five saved sessions as if they had been played, then turns the menu to the endless
    /// lands. The sessions come first, so they are there when that page opens.
    /// </summary>
    protected override void Show(Runtime runtime)
    {
        LocationsManager lands = runtime.World.Require<LocationsManager>();
        for (int i = 0; i < 5; i++)
        {
            // The numbers grow with i to show short and long texts: scores from 0 to 4936 and
            // tiles placed from 3 to 1003. The time of saving goes back by i * i * i * 4000
            // seconds, from now for the first to 256000 seconds, nearly three days, for the last.
            lands.OnSessionSaved(new SessionInfo
            {
                LevelType = LevelTypes.Endless,
                LevelId = i,
                GUID = $"{i}",
                Score = 1234 * i,
                TilesLeft = 12 + i,
                TilesPlaced = 3 + 250 * i,
                SaveTime = (int)(runtime.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds - i * i * i * 4000,
                CoverTypes = [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town, CoverTypes.Water, CoverTypes.Mountain, CoverTypes.Plantation],
            });
        }

        runtime.World.Require<MainMenuManager>().SetState(MainMenuStates.Endless);
    }
}

public sealed class NewBiomeScene() : LevelMapScene("with a new biome", 5)
{
    protected override void Show(Runtime runtime) =>
        runtime.World.Require<PopupManager>().Open<BiomeUnlockPopup, BiomeUnlockPopupArgs>(new BiomeUnlockPopupArgs(BiomeTypes.WildWest, null!));
}
