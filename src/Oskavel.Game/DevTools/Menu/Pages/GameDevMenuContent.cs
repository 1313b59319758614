/*
 * Builds the cheat controls in AddContent, section by section, and holds the actions behind the
 * larger ones. Most actions look up the session when clicked and do nothing without one. Level
 * numbers on the controls count from 1, while the stored progress and the ids of main levels count
 * from 0, hence the additions and subtractions of 1. StartMainLevel, "Set progress to level " and
 * "Complete Current Level" all change the progress through ChangeProgress, which also unlocks the
 * content of the levels passed over.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Migrations;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Screens.Settings;
using R3;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Cheats for the running level and the player's progress, and a few switches of sound and picture.</summary>
public sealed partial class GameDevMenuContent : DevMenuContent
{
    /// <summary>Every level before the one that is asked for gets a stored state, so a mistyped number must not be followed.</summary>
    private const int HighestLevel = 10_000;

    private GameManager _gameManager = null!;

    public override void AddContent()
    {
        // Has to be set before the sections are added, as they read its properties at once and
        // bind its methods to buttons.
        _gameManager = Require<GameManager>();
        // At least one biome config is needed, because both biome choices start at the first
        // entry.
        BiomeTypes[] biomes = [.. Require<CoversManager>().Config.BiomeConfigs.Select(config => config.BiomeType)];

        AddLevelCourse();
        AddWallet();
        AddScoreAndBoosterTotals();
        AddSessionResource("Tiles", SessionResourceTypes.Tiles, count => _gameManager.GiveTiles(count, ""));
        AddSessionResource("Keys", SessionResourceTypes.Keys, _gameManager.AddKeys);
        _devMenu.CreateButton("Place Tile on Best Place", PlaceTileOnBestPlace, "Game");
        AddSoundAndPicture(biomes);
        AddProgress();
        _devMenu.CreateButton("Save Current Session", () => FindObjectOfType<SaveManager>()?.SaveCurrentLocation(force: false), "Game");

        // Shared by the two lambdas below, so the start button uses whatever was chosen last.
        BiomeTypes selectedBiome = biomes[0];
        _devMenu.CreateChoice("Biome", biomes, selectedBiome, biome => selectedBiome = biome, "Game/TestLevel");
        _devMenu.CreateClosingButton("Start test Level", () =>
        {
            // The running level is saved before the test level takes its place.
            SaveLevel();
            _gameManager.StartNewTestLevel(selectedBiome);
        }, "Game/TestLevel");
    }

    private void AddLevelCourse()
    {
        // The suggested number is the player's next level at the time the menu is built: progress
        // 4 suggests 5.
        _devMenu.CreateIntInputButton("Start Level", "Start", GameModel.Progress + 1, StartMainLevel, "Game");
        _devMenu.CreateClosingButton("Win Level", () => EndLevel(isWin: true), "Game");
        _devMenu.CreateClosingButton("Lose Level", () => EndLevel(isWin: false), "Game");
        _devMenu.CreateClosingButton("Restart Level", () =>
        {
            // Type and id are taken from the running session, so the same level starts again,
            // whatever its type.
            if (FindSession() is { } session)
                _gameManager.StartLevel(session.LevelType, session.Id, "");
        }, "Game");
    }

    private void AddSoundAndPicture(BiomeTypes[] biomes)
    {
        SoundConfig sounds = SoundManager.Instance.Config;
        _devMenu.CreateChoice(
            "SwitchSoundConfiguration",
            [.. sounds.SoundConfigurations.Select(configuration => configuration.ConfigurationId)],
            sounds.SoundConfigurationId,
            id => Runtime.Current.Preferences.SetInt(GameKeys.SoundConfiguration, id),
            "Sound");

        DevMenuDropdown biomeChoice = _devMenu.CreateChoice("Biome", biomes, biomes[0], biome => FindSession()?.ChangeBiomeDev(biome), "Graphics");
        // Each new session moves the choice to its own biome. Setting it without notifying
        // matters: otherwise the choice would call ChangeBiomeDev on the session it has just read
        // from.
        _gameManager.Session.WhereNotNull()
            .Subscribe(session => biomeChoice.SetValueWithoutNotify(Array.IndexOf(biomes, session.Biome.Value)))
            .AddTo(_compositeDisposable);
        if (FindObjectOfType<VisualManager>() is { } visuals)
        {
            // The config's value counts only as long as the player has no stored choice.
            bool areShown = GameModel.GetBoolParam(GameKeys.OutlineEnabled, visuals.Config.IsOutlineEnabled).Value;
            _devMenu.CreateSwitch("Outline", areShown, isOn => GameModel.SetBoolParam(GameKeys.OutlineEnabled, isOn), "Graphics");
        }

        _devMenu.CreateSwitch(
            "Camera Tracking", _gameManager.CameraFocusEnabled, isOn => GameModel.SetBoolParam(GameKeys.CameraTrackingEnabled, isOn), "Camera");
    }

    private void AddProgress()
    {
        _devMenu.CreateButton("Complete Current Level", () => ChangeProgress(static () => GameModel.CountUp(GameKeys.Progress)), "MainMenu");
        _devMenu.CreateButton("Unlock All Levels", () => FindObjectOfType<LevelsManager>()?.UnlockAllLevels(), "MainMenu");
        _devMenu.CreateIntInputButton("Set progress to level ", "Set", 1, number =>
        {
            // Zero and negative input is raised to 1, so only a number above HighestLevel is
            // refused here. Entering 12 stores progress 11, which makes level 12 the current one.
            if (IsLevel(Math.Max(1, number)))
                SetProgress(Math.Max(1, number) - 1);
        }, "MainMenu");
    }

    private void EndLevel(bool isWin)
    {
        if (FindSession() is not { } session)
            return;
        if (session.LevelType == LevelTypes.Endless)
        {
            _devMenu.ShowMessage("An endless land is neither won nor lost.");
            return;
        }

        // A tile still being placed is cancelled first, so that the level does not end with a
        // pending manipulation.
        if (_gameManager.CreateMode.Value != CreateModes.None)
            _gameManager.CancelGameHexManipulation();
        // A lost level is given the state that goes with it, no tiles left, before it is marked
        // complete.
        if (!isWin)
            session.SetResource(SessionResourceTypes.Tiles, 0);
        session.SetComplete(isWin);
    }

    /// <summary>A level beyond the player's progress moves the progress there first, so that its features are unlocked.</summary>
    private void StartMainLevel(int number)
    {
        // The check comes before anything is saved or changed, so a refused number leaves the game
        // as it was and the menu open with its message.
        if (!IsLevel(number))
            return;
        SaveLevel();
        // Progress is only ever raised here. With progress 4, level 8 raises it to 7, while levels
        // 1 to 5 leave it alone.
        if (number - 1 > GameModel.Progress)
            SetProgress(number - 1);
        // Closed by hand and not by a closing button, since the menu must stay open when the
        // number is refused.
        _devMenu.SetContentIsVisible(false);
        _gameManager.StartLevel(LevelTypes.Main, number - 1, "");
    }

    /// <summary>
    /// Reports a refusal to the user itself, so callers only have to stop.
    /// </summary>
    private bool IsLevel(int number)
    {
        bool isLevel = number is >= 1 and <= HighestLevel;
        if (!isLevel)
            _devMenu.ShowMessage($"Levels count from 1 to {HighestLevel}.");
        return isLevel;
    }

    private static void SetProgress(int progress) => ChangeProgress(() =>
    {
        // Gives the levels up to the new progress their stored state before the progress itself is
        // moved.
        Require<LevelsManager>().UnlockLevelsUpTo(progress);
        GameModel.SetIntParam(GameKeys.Progress, progress);
    });

    /// <summary>
    /// Wraps a change of progress so that skipped content is unlocked with it; a change made around
    /// it would miss that step.
    /// </summary>
    private static void ChangeProgress(Action change)
    {
        // Must be read before the change, because the migration is handed the biomes that had been
        // passed until then.
        List<BiomeTypes> reachedBefore = Require<LevelsManager>().Config.GetPassedBiomeTypes();
        change();
        Require<MigrationManager>().UnlockContentOfSkippedLevels(reachedBefore);
    }

    /// <summary>A tile that is pending is confirmed first, so that click after click fills the board.</summary>
    private void PlaceTileOnBestPlace()
    {
        if (FindSession() == null || _gameManager.GameState.Value != GameStates.Game)
            return;
        // Confirming the pending tile can change the game's state and create mode, which is why
        // both are read again below.
        if (_gameManager.CreateMode.Value == CreateModes.Creating)
            _gameManager.ApplyGameHexManipulation();

        // The conditions run in order and stop at the first that fails: the game must still be
        // running with nothing pending, the hand must hold a tile, and the grid must find a slot
        // for it. Otherwise the click places nothing.
        if (_gameManager is { GameState.Value: GameStates.Game, CreateMode.Value: CreateModes.None }
            && Require<TilesHand>().GetCurrentTile() is { } tile
            && Require<GridBehaviour>().GetBestBoundHexPositionForTile(tile, out HexCoord slot, out int score, out int rotation))
        {
            _gameManager.CreateHex(slot.WorldPosition(), tile, rotation, isMoving: false);
            Log.Info($"Best pos: {slot}, score: {score}, rotation: {rotation}");
        }
    }
}
