using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Fills a bar by moving the far edge of its filling.</summary>
public sealed class FillRectSize : Component
{
    private float _fillPercent;
    private Tween? _runningTween;

    public enum Axes
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public required UiNode RectTransform { get; init; }

    public Axes Axis { get; init; }

    /// <summary>From 0 to 1, at once.</summary>
    public void Fill(float fillPercent)
    {
        FinishTween();
        SetFill(fillPercent);
    }

    public void FillAnimated(float fillPercent, float duration)
    {
        FinishTween();
        _runningTween = Tween.Between(_fillPercent, fillPercent, duration, SetFill).TiedTo(this);
    }

    /// <summary>Jumps to where the bar is going.</summary>
    public void FinishTween() => _runningTween?.Complete();

    private void SetFill(float fillPercent)
    {
        _fillPercent = fillPercent;
        Vector2 anchor = RectTransform.AnchorMax;
        anchor[(int)Axis] = fillPercent;
        RectTransform.AnchorMax = anchor;
    }
}
