using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>
/// A small text with an arrow to what it explains. It hides at the next release of the pointer, anywhere, or after a while.
/// <see cref="TooltipManager"/> creates them.
/// </summary>
[Order(FrameOrder.PlacedThroughCameras + 1)]
public sealed partial class Tooltip : Component
{
    private bool _isAutoHide = true;
    private float _autoHideDelay = 1.4f;
    private bool _isShown;
    private bool _isHiding;
    private Tween? _runningTween;
    private IDisposable? _autoHide;
    private IDisposable? _releases;

    public required Label Text { get; init; }
    public required UiNode Arrow { get; init; }
    public required UiNode Box { get; init; }

    public bool DestroyAfterHide { get; set; }

    public void SetText(string text) => Text.Text = text;

    /// <summary>Holds from the next <see cref="Show"/> on.</summary>
    /// <param name="autoHideDelay">The seconds for which it stays at its full size.</param>
    public void SetAutoHide(bool isEnabled, float autoHideDelay) => (_isAutoHide, _autoHideDelay) = (isEnabled, autoHideDelay);

    public void Show()
    {
        if (_isShown || IsDestroyed)
            return;

        _isShown = true;
        Object.SetActive(true);
        _runningTween = TooltipLooks.PopUp(Object);
        if (_isAutoHide)
            _autoHide = Runtime.Current.Timers.After(_runningTween.Duration + _autoHideDelay, Hide, realTime: true);
    }

    public void Hide()
    {
        if (!_isShown || _isHiding || IsDestroyed)
            return;

        _isHiding = true;
        _autoHide?.Dispose();
        _runningTween?.Kill();
        _runningTween = TooltipLooks.PopDown(Object).OnComplete(FinishHiding);
    }

    /// <summary>Completes the running animation at once. A tooltip that was not hiding stays, and no longer hides by itself.</summary>
    public void Kill()
    {
        _autoHide?.Dispose();
        _runningTween?.Kill(complete: true);
    }

    protected override void OnWake()
    {
        _releases = Runtime.Current.World.Require<InputManager>().OnPointerUp.Subscribe(_ => Hide());
        _safeArea = Runtime.Current.World.Require<UIManager>().MainCanvas;
        Object.SetActive(_isShown);
    }

    protected override void OnLateFrame()
    {
        if (Anchor is { IsDestroyed: true } or { IsActive: false } || Anchor?.GetInParents<ScrollView>()?.Shows(Anchor) == false)
        {
            Hide();
            Kill();
        }
        else
        {
            Arrange();
        }
    }

    protected override void OnDestroy()
    {
        _autoHide?.Dispose();
        _releases?.Dispose();
    }

    private void FinishHiding()
    {
        _isShown = _isHiding = false;
        Object.SetActive(false);
        if (DestroyAfterHide)
            Object.Destroy();
    }
}
