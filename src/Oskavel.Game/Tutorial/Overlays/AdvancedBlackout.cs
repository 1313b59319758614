using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>Darkens the screen around several parts of the interface, which it follows. Only they can be tapped.</summary>
public sealed class AdvancedBlackout : Component
{
    private const float Hidden = 1;

    private Action? _onHideCallback;
    private Tween? _fade;

    public required UiNode VisualRoot { get; init; }

    public required Spotlights TutorialFadeImage { get; init; }

    /// <summary>The dark part.</summary>
    public required Button SkipButton { get; init; }

    /// <summary>Seconds in which it fades in or out.</summary>
    public float FocusDuration { get; init; } = 1;

    /// <summary>How soft the edges of the holes are when it has faded in.</summary>
    public float TargetSmoothness { get; init; } = 0.025f;

    public static ITemplate<AdvancedBlackout> Template(OverlayLooks looks) => NodeTemplate.Of("Advanced blackout", node =>
    {
        UiNode root = node.Fill().AddChild("Dark").Fill();
        root.SetActive(false);
        Spotlights veil = root.Add(new Spotlights { Color = looks.Veil });
        Button dark = root.Add(new Button { Face = node.AddChild("No face") }); // The veil must not shrink when it is pressed.
        return node.Add(new AdvancedBlackout { VisualRoot = root, TutorialFadeImage = veil, SkipButton = dark, FocusDuration = 0.4f });
    });

    /// <param name="highlights">Null entries are skipped. Without any, the whole screen is dark.</param>
    /// <param name="onHideCallback">Replaces a pending callback, which is not called.</param>
    public void Show(IEnumerable<UiNode?> highlights, Action? onHideCallback = null)
    {
        _onHideCallback = onHideCallback;
        TutorialFadeImage.Bright.Clear();
        TutorialFadeImage.Bright.AddRange(highlights.OfType<UiNode>());
        TutorialFadeImage.TakesHits = true;
        VisualRoot.SetActive(true);
        FadeTo(TargetSmoothness);
    }

    /// <summary>Fades out, and lets taps through from now on. The callback is called at once, and cleared after that.</summary>
    public void Hide()
    {
        TutorialFadeImage.TakesHits = false;
        if (FadeTo(Hidden) is { } fade)
            fade.OnComplete(Clear);
        else
            Clear();
        CallBack();
    }

    /// <summary>Hides at once.</summary>
    public void HideForce()
    {
        _fade?.Kill();
        Clear();
        CallBack();
    }

    /// <summary>Returns null, and fades nothing, while the blackout is inactive.</summary>
    private Tween? FadeTo(float smoothness)
    {
        _fade?.Kill();
        return _fade = IsOn
            ? Tween.Between(TutorialFadeImage.Smoothness, smoothness, FocusDuration, value => TutorialFadeImage.Smoothness = value)
                .Ease(Ease.Linear)
                .OnRealTime()
                .TiedTo(this)
            : null;
    }

    private void Clear()
    {
        TutorialFadeImage.Smoothness = Hidden;
        TutorialFadeImage.Bright.Clear();
        VisualRoot.SetActive(false);
    }

    private void CallBack()
    {
        _onHideCallback?.Invoke();
        _onHideCallback = null;
    }
}
