/*
 * Keeps a label in step with the stored progress from waking until destruction, when the
 * subscription is disposed.
 */
using System.Globalization;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Shows the number of the level that comes next.</summary>
public class SimpleProgressUI : Component
{
    private IDisposable? _progress;

    public Label? Label { get; init; }

    public required SceneObject VisualRoot { get; init; }

    protected override void OnWake()
    {
        VisualRoot.SetActive(true);
        // Progress counts from 0 and the label from 1: a stored 4 is shown as "5".
        _progress = GameModel.GetIntParam(GameKeys.Progress, 0)
            .Subscribe(progress => Label?.Text = (progress + 1).ToString(CultureInfo.InvariantCulture));
    }

    protected override void OnDestroy() => _progress?.Dispose();
}
