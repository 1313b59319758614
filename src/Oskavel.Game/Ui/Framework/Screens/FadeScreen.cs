/*
 * Fades a coloured image over the screen in or out by tweening the alpha of its group. Both public
 * calls lead to one private method, which takes the target state and its curve, so the latest call
 * decides where the alpha ends.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Screens;

/// <summary>Covers the screen with a colour, and uncovers it.</summary>
public sealed class FadeScreen : Component
{
    private Tween? _fade;

    public required Group FadeCanvasGroup { get; init; }

    public required Image FadeImage { get; init; }

    public Color FadeColor { get; init; } = Color.Black;

    public Curve FadeInEase { get; init; } = Curve.Smooth((0, 0), (1, 1));

    public Curve FadeOutEase { get; init; } = Curve.Smooth((0, 0), (1, 1));

    /// <summary>The colour covers the screen, or is about to.</summary>
    public bool IsFaded { get; private set; }

    public void ScreenFadeIn(Action? onFadeInComplete, float duration) => Fade(true, FadeInEase, onFadeInComplete, duration);

    public void ScreenFadeOut(Action? onFadeOutComplete, float duration) => Fade(false, FadeOutEase, onFadeOutComplete, duration);

    protected override void OnWake() => FadeCanvasGroup.Alpha = 0;

    private void Fade(bool isFaded, Curve ease, Action? onComplete, float duration)
    {
        IsFaded = isFaded;
        FadeImage.Color = FadeColor;
        // Without this, the earlier tween would go on writing the same alpha as the new one, and
        // the two would pull it apart.
        _fade?.Kill();
        // Runs on real time, so slowed or paused game time doesn't hold it up.
        _fade = FadeCanvasGroup.FadeTo(isFaded ? 1 : 0, duration).Ease(ease).OnRealTime().OnComplete(() => onComplete?.Invoke());
    }
}
