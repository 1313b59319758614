using Oskavel.Engine.Numerics;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Flow.Shell.LoadingScreens;

/// <summary>Fades a screen in and out as a whole.</summary>
public sealed class CanvasGroupDissolve : ScreenDissolveBase
{
    public required Group CanvasGroup { get; init; }

    public Ease Ease { get; init; } = Ease.OutQuad;

    /// <summary>Whether the screen keeps touches from what lies beneath it.</summary>
    public void SetRaycastBlockEnabled(bool isEnabled) => CanvasGroup.BlocksInput = isEnabled;

    public override async Task Dissolve(float totalDuration, bool isVisibleAtEnd, CancellationToken token)
    {
        float end = isVisibleAtEnd ? 1 : 0;
        CanvasGroup.Alpha = 1 - end;
        if (!token.IsCancellationRequested)
            await CanvasGroup.FadeTo(end, totalDuration).Ease(Ease).OnRealTime().Ended(token);
        CanvasGroup.Alpha = end;
        await Wait.NextFrame();
    }

    /// <summary>The screen itself is switched on and off; here it only must not stay faded.</summary>
    public override void ShowInstant(bool isShow) => CanvasGroup.Alpha = 1;
}
