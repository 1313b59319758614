using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Shell.LoadingScreens;

/// <summary>How a loading screen comes and goes.</summary>
public abstract class ScreenDissolveBase : Component
{
    /// <summary>Completes when the screen has appeared or disappeared.</summary>
    /// <param name="totalDuration">In seconds.</param>
    public abstract Task Dissolve(float totalDuration, bool isVisibleAtEnd, CancellationToken token);

    public abstract void ShowInstant(bool isShow);
}
