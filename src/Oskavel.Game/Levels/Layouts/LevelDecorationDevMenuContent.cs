/*
 * Builds a developer menu tab that toggles the decoration manager and lists the decorations its
 * config has read. The drop-down only records an index; the button looks it up in the same list
 * when pressed. It then searches for a generation rule, hands the decoration to the manager and
 * starts the endless game.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels.Endless;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Switches decorations, and starts an endless land on a chosen one.</summary>
public sealed class LevelDecorationDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Predefined Tiles";

    /// <summary>
    /// Stays 0 until a choice is made, so the button then starts the first decoration.
    /// </summary>
    private int _selectedIndex;

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<LevelDecorationManager>("Enable Predefined Tiles", TabName);
        IReadOnlyList<DecorationData> decorations = Require<LevelDecorationManager>().Config.GetDecorList();
        _devMenu.CreateDropDown("Predefined Decor", decorations.Select(static decoration => decoration.Name), index => _selectedIndex = index, TabName);
        _devMenu.CreateClosingButton("Start Predefined Decor", () => StartEndlessWith(decorations.ElementAtOrDefault(_selectedIndex)), TabName);
    }

    /// <summary>Takes the easiest difficulty that has a rule with all the decoration's covers. Without one, nothing starts.</summary>
    private void StartEndlessWith(DecorationData? decoration)
    {
        // An empty list gives null here, as index 0 has no element.
        if (decoration == null)
            return;

        // Values come in ascending numeric order, so the enum's numbering decides which difficulty
        // is tried first.
        foreach (DifficultyTypes difficulty in Enum.GetValues<DifficultyTypes>())
        {
            if (Require<LocationsManager>().Config.GetRandomGenRule(difficulty, decoration.GetDecorDataCovers()) is not { } rule)
                continue;

            SaveLevel();
            // Set before the start, because the manager's StartProcess takes this decoration,
            // copies it and clears the field.
            Require<LevelDecorationManager>().SetDecorationData(decoration);
            Require<GameManager>().StartNewEndless(difficulty, rule, BiomeTypes.Standard);
            return;
        }
    }
}
