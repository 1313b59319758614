using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Events;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>The veil beneath the topmost popup. It takes all touches but those in its hole.</summary>
public sealed class PopupBlocker : Component, IClickHandler
{
    private const float FadedAlpha = 0.95f;
    private const float FadeDuration = 0.5f;

    private Tween? _tweener;

    public required Dimming Image { get; init; }

    /// <summary>A tap on the veil.</summary>
    public EventStream<Unit> Click { get; } = new();

    /// <summary>
    /// True while it covers the screen or is fading in. Touches reach the game as soon as it starts to fade out.
    /// </summary>
    public bool Faded
    {
        get => Image.TakesHits;
        private set => Image.TakesHits = value;
    }

    /// <summary>What stays bright and can be touched.</summary>
    public UiNode? InputHole
    {
        get => Image.Hole;
        set => Image.Hole = value;
    }

    public void SetActive(bool isActive) => Object.SetActive(isActive);

    public void FadeIn()
    {
        _tweener?.Kill(complete: true);
        Image.Enabled = Faded = true;
        _tweener = Image.FadeTo(FadedAlpha, FadeDuration).Ease(Ease.OutQuad).OnRealTime();
    }

    public void FadeOut()
    {
        _tweener?.Kill(complete: true);
        Faded = false;
        _tweener = Image.FadeTo(0, FadeDuration).Ease(Ease.InQuad).OnRealTime().OnComplete(() => Image.Enabled = false);
    }

    public void KillFade()
    {
        _tweener?.Kill(complete: true);
        Image.Enabled = Faded = false;
    }

    void IClickHandler.OnClick(UiPointer pointer) => Click.Raise(Unit.Default);

    protected override void OnWake()
    {
        Image.Color = Theme.Current.Veil.WithAlpha(0);
        Image.Enabled = Faded = false;
    }
}
