/*
 * Switches the visual root in one step, even on a cancelled token, which only the following
 * one-frame wait receives.
 */
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Flow.Shell.LoadingScreens;

/// <summary>Comes and goes at once.</summary>
public sealed class SplashLoadingScreen : LoadingScreen
{
    public override Task Show(bool show, CancellationToken token)
    {
        VisualRoot.SetActive(show);
        return Wait.NextFrame(token);
    }
}
