/*
 * Offers the decoration layouts by name and opens the editor with the chosen one. AddContent fills
 * the name list and the drop-down from the same query, and the drop-down's callback stores the
 * chosen index. StartEditor turns that index back into a name and passes it to the GameManager.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>Starts the level editor on an empty board.</summary>
public sealed class LevelEditorDevMenuContent : DevMenuContent
{
    private const string TabName = "Level Editor";

    private List<string> _predefineNames = [];
    private int _selectedPredefineConfigIndex;

    public override void AddContent()
    {
        _predefineNames = [.. FindObjectOfType<LevelDecorationManager>()?.Config.GetDecorList().Select(static layout => layout.Name) ?? []];
        _devMenu.CreateDropDown("Predefine Configs", ["None", .. _predefineNames], index => _selectedPredefineConfigIndex = index, TabName);
        _devMenu.CreateButton("Start Editor", StartEditor, TabName);
    }

    /// <summary>
    /// "None" stands in front of the names, so index 2 means _predefineNames[1], and index 0
    /// becomes -1, for which ElementAtOrDefault returns null.
    /// </summary>
    private string? GetPredefineConfigName() => _predefineNames.ElementAtOrDefault(_selectedPredefineConfigIndex - 1);

    private void StartEditor()
    {
        if (FindObjectOfType<GameManager>() is not { } gameManager)
            return;

        // The manager goes first because the screen requires it in OnWake. A later start finds it
        // and adds neither again.
        if (FindObjectOfType<LevelEditorManager>() == null)
        {
            Runtime.Current.World.Scene.Add(ManagerObject.Of<LevelEditorManager>());
            LevelEditorScreen.AddTo(Require<UIManager>());
        }

        SaveLevel();
        gameManager.StartEditorLevel(GetPredefineConfigName());
        _devMenu.SetContentIsVisible(false);
    }
}
