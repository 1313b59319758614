using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Shows one line of text over the game.</summary>
public sealed class OnScreenTextDisplayManager : Component
{
    private IDisposable? _hiding;

    public required UiNode VisualRoot { get; init; }
    public required Label TextLabel { get; init; }

    /// <summary>In seconds of real time.</summary>
    public float FadeDuration { get; init; } = 1;

    private Group Fading => field ??= VisualRoot.Add<Group>();

    /// <param name="duration">In seconds; 0 leaves the text there until it is hidden.</param>
    public void Show(string text, float duration)
    {
        _hiding?.Dispose();
        TextLabel.Text = text;
        Fading.Show(true);
        if (duration > 0)
            _hiding = Runtime.Current.Timers.After(duration, Hide);
    }

    public void Hide()
    {
        _hiding?.Dispose();
        Fading.Show(false);
    }

    /// <summary>Fades the text from opaque to invisible, or the other way. The callback of a fade that this one replaces never runs.</summary>
    public void StartFade(bool isHide, Action? onComplete = null)
    {
        Fading.Show(!isHide, FadeDuration).Ease(Ease.Linear).OnComplete(() => onComplete?.Invoke());
        Fading.Alpha = isHide ? 1 : 0;
    }

    protected override void OnWake() => VisualRoot.SetActive(false);

    protected override void OnDestroy() => _hiding?.Dispose();
}
