using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Shows one line of text over the game.</summary>
public sealed class OnScreenTextDisplayManager : Component
{
    private IDisposable? _hiding;

    public required UiNode VisualRoot { get; init; }
    public required Label TextLabel { get; init; }

    /// <param name="duration">In seconds; 0 leaves the text there until it is hidden.</param>
    public void Show(string text, float duration)
    {
        _hiding?.Dispose();
        TextLabel.Text = text;
        VisualRoot.SetActive(true);
        if (duration > 0)
            _hiding = Runtime.Current.Timers.After(duration, Hide);
    }

    public void Hide()
    {
        _hiding?.Dispose();
        VisualRoot.SetActive(false);
    }

    protected override void OnWake() => VisualRoot.SetActive(false);

    protected override void OnDestroy() => _hiding?.Dispose();
}
