using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;

namespace Oskavel.Engine.Ui;

/// <summary>Fades a node with its descendants, or lets touches through them.</summary>
public sealed class Group : Component
{
    private Tween? _showing;

    public float Alpha
    {
        get;
        set
        {
            if (Replace(ref field, value))
                Redraw();
        }
    } = 1f;

    /// <summary>While false, what lies below this node takes no touches: they reach what lies beneath it.</summary>
    public bool BlocksInput { get; set; } = true;

    /// <summary>
    /// Lets the node fade in and out, also while game time stands still. One that goes takes no more touches, and is switched off in the end.
    /// </summary>
    public Tween Show(bool isShown, float duration = 0.15f)
    {
        _showing?.Kill();
        if (!IsOn || !HasStarted)
            Alpha = 0; // It has not been drawn, so there is nothing to fade from.
        BlocksInput = isShown;
        if (isShown)
            Object.SetActive(true);
        _showing = this.FadeTo(isShown ? 1 : 0, duration).OnRealTime();
        return isShown ? _showing : _showing.OnComplete(() => Object.SetActive(false));
    }

    protected override void OnEnable() => Redraw();
    protected override void OnDisable() => Redraw();

    private void Redraw() => (Object as UiNode)?.Redraw();
}
