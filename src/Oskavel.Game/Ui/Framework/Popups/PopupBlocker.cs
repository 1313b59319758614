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
    private const float MoveDuration = 0.2f;

    private Group _group = null!;
    private Tween? _tweener;
    private Tween? _moving;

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

    /// <summary>From 0, where nothing is dim, to 1.</summary>
    public float Strength => Image.Enabled ? Image.Alpha / FadedAlpha : 0;

    /// <summary>What stays bright and can be touched.</summary>
    public UiNode? InputHole
    {
        get => Image.Hole;
        set => Image.Hole = value;
    }

    public void SetActive(bool isActive) => Object.SetActive(isActive);

    /// <summary>
    /// Moves it past a popup, which darkens or lights up little by little: the rest of the veil stays on the other side of that popup, so
    /// that what lies beneath both is as dark as before. The new place takes the touches at once.
    /// </summary>
    public void MoveTo(int index)
    {
        int from = Object.SiblingIndex;
        bool isRising = index > from;
        var passed = (UiNode)Object.Parent!.Children[isRising ? from + 1 : from - 1];
        Object.SiblingIndex = index;
        _moving?.Kill(complete: true);
        if (!passed.IsActive || passed.LocalScale.X == 0)
            return;

        Dimming rest = passed.AddChild("Rest of the veil").Fill().Add<Dimming>(made =>
            (made.Color, made.Hole, made.Margin, made.Radius, made.TakesHits) = (Image.Color, Image.Hole, Image.Margin, Image.Radius, false));
        if (isRising)
            rest.Object.MoveToBack();
        float opacity = _group.Alpha;
        Share(0);
        _moving = Tween.Between(0, 1, MoveDuration, Share).TiedTo(this).OnRealTime().OnComplete(rest.Object.Destroy);

        void Share(float moved)
        {
            _group.Alpha = opacity * moved;
            rest.Alpha = 1 - (1 - opacity * Image.Alpha) / (1 - _group.Alpha * Image.Alpha);
        }
    }

    public void FadeIn()
    {
        _tweener?.Kill();
        Image.Enabled = Faded = true;
        _tweener = Image.FadeTo(FadedAlpha, FadeDuration).Ease(Ease.OutQuad).OnRealTime();
    }

    public void FadeOut()
    {
        _tweener?.Kill();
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
        _group = Object.Require<Group>();
        Image.Color = Theme.Current.Veil.WithAlpha(0);
        Image.Enabled = Faded = false;
    }
}
