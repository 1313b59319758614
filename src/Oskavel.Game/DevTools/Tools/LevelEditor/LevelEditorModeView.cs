using System.Globalization;
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>The controls of one mode of the editor: a column that shows while the editor is in that mode.</summary>
public abstract class LevelEditorModeView(LevelEditorModes mode) : UIElementBase
{
    [Peer] protected LevelEditorManager _levelEditorManager = null!;

    private UiNode _contentRoot = null!;

    private protected override UiNode MakeRoot(UiNode node) => _contentRoot = node.AsColumn().AddChild("Content").AsColumn();

    /// <summary>Overrides call the base first.</summary>
    protected override void OnWake()
    {
        base.OnWake();
        _levelEditorManager.Mode.Subscribe(current => _contentRoot.SetActive(current == mode)).AddTo(_compositeDisposable);
    }

    /// <summary>Adds a button that shares the width of its row, or fills that of its column.</summary>
    protected static UiNode AddAction(UiNode parent, string text, Action onClick) => parent.AddButton(text, onClick, DevLooks.Button).Node.Stretch();

    /// <summary>Adds a field that is read at every change. A text that is no whole number is logged and changes nothing.</summary>
    protected static void AddNumberField(UiNode row, string name, string error, Action<int> onChange)
    {
        TextField input = row.AddTextField(new Vector2(70, DevLooks.RowHeight), DevLooks.Well, DevLooks.Body);
        input.Node.Name = name;
        input.SetSilently("0");
        input.Changed.Subscribe(text =>
        {
            if (int.TryParse(text, CultureInfo.InvariantCulture, out int number))
                onChange(number);
            else
                GameDebug.LogError(error);
        });
    }
}
