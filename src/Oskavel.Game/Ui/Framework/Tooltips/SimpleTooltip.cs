using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>A fixed panel that pops up, and down again at the next release of the pointer. It works without the manager.</summary>
public sealed class SimpleTooltip : Component
{
    private bool _isHiding;
    private Tween? _runningTween;
    private IDisposable? _releases;

    public required UiNode Root { get; init; }

    public void Show()
    {
        if (Root.ActiveSelf)
            return;

        Root.SetActive(true);
        _runningTween = TooltipLooks.PopUp(Root);
    }

    public void Hide()
    {
        if (!Root.ActiveSelf || _isHiding)
            return;

        _isHiding = true;
        _runningTween?.Kill();
        _runningTween = TooltipLooks.PopDown(Root).OnComplete(HideAtOnce);
    }

    protected override void OnWake()
    {
        Root.SetActive(false);
        _releases = Runtime.Current.World.Require<InputManager>().OnPointerUp.Subscribe(_ => Hide());
    }

    // A popup that was closed with the back key must not open with its tooltip showing.
    protected override void OnDisable()
    {
        _runningTween?.Kill();
        HideAtOnce();
    }

    protected override void OnDestroy() => _releases?.Dispose();

    private void HideAtOnce()
    {
        _isHiding = false;
        Root.SetActive(false);
    }
}
