/*
 * Adds a developer page with two choices and two buttons for endless lands. The choices only write
 * to the fields, which StartNew reads when it is pressed. Both buttons call SaveLevel before they
 * start another land, and they report a missing configuration or save instead of starting.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Levels.Endless;

/// <summary>Starts an endless land of any biome and difficulty, or goes on with the last.</summary>
public sealed class EndlessDevMenuContent : DevMenuContent
{
    private const string TabPath = "Features/Endless";

    private BiomeTypes _biome = BiomeTypes.Standard;
    private DifficultyTypes _difficulty = DifficultyTypes.Normal;

    public override int SortingOrder => -50;

    public override void AddContent()
    {
        BiomeTypes[] biomes = [.. Require<CoversManager>().Config.BiomeConfigs.Select(config => config.BiomeType)];
        _devMenu.CreateChoice("Biome", biomes, _biome, biome => _biome = biome, TabPath);
        _devMenu.CreateChoice("Difficulty", Enum.GetValues<DifficultyTypes>(), _difficulty, difficulty => _difficulty = difficulty, TabPath);
        _devMenu.CreateButton("Start New", StartNew, TabPath);
        _devMenu.CreateButton("Continue Last", ContinueLast, TabPath);
    }

    private void StartNew()
    {
        SaveLevel();
        // Takes the rule straight from the level configuration of this difficulty; the biome is
        // passed on separately and has no part in the lookup.
        if (Require<LevelsManager>().Config.GetEndlessLevelConfiguration(_difficulty) is { } land)
            Require<GameManager>().StartNewEndless(_difficulty, land.CreateRule(), _biome);
        else
            _devMenu.ShowMessage($"No endless land is configured for {_difficulty}.");
    }

    private void ContinueLast()
    {
        if (FindEnabled<LocationsManager>() is not { } locations)
            return;
        SaveLevel();
        // LocationsManager moves a land to the end of its list on each save, so the last entry is
        // the one saved most recently. The pattern also fails on an empty list.
        if (locations.Saves is not [.., SessionInfo last])
        {
            _devMenu.ShowMessage("No endless land is saved.");
            return;
        }

        GameDebug.Log($"Loading save: {last}");
        // The list holds only a summary of each land; the session itself is loaded by its GUID and
        // can be missing.
        if (Require<SaveManager>().LoadSessionByGuid(last.GUID) is { } saved)
            Require<GameManager>().StartSavedEndless(saved);
        else
            GameDebug.LogError("LoadSave data is null!");
    }
}
