using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Shows one line of text over the game.</summary>
public sealed class OnScreenTextDisplayManager : Component
{
    private IDisposable? _hiding;
    private Tween? _fade;

    public required UiNode VisualRoot { get; init; }
    public required Label TextLabel { get; init; }

    /// <summary>In seconds of real time.</summary>
    public float FadeDuration { get; init; } = 1;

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

    /// <summary>Fades the text from opaque to invisible, or the other way. The callback of a fade that this one replaces never runs.</summary>
    public void StartFade(bool isHide, Action? onComplete = null)
    {
        _fade?.Kill();
        Group group = VisualRoot.Get<Group>() ?? VisualRoot.Add<Group>();
        group.Alpha = isHide ? 1 : 0;
        _fade = group.FadeTo(isHide ? 0 : 1, FadeDuration).Ease(Ease.Linear).OnRealTime().OnComplete(() => onComplete?.Invoke());
    }

    protected override void OnWake() => VisualRoot.SetActive(false);

    protected override void OnDestroy() => _hiding?.Dispose();
}
