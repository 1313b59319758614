using Oskavel.Engine.Streams;
using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Covers the game while a level is built.</summary>
public sealed class LoadingManager : Singleton<LoadingManager>
{
    private readonly ReactiveValue<bool> _inProgress = new();

    /// <summary>The screen is about to come or to go.</summary>
    public ReadOnlyReactiveValue<bool> InProgress => _inProgress;

    /// <summary>Ends when the screen has come or gone. It has no look yet, so that is at once.</summary>
    /// <param name="progressSource">What its bar follows, from 0 to 1; none when it goes.</param>
    public Task ShowLoadingScreen(bool show, ReadOnlyReactiveValue<float>? progressSource, CancellationToken token) =>
        Task.CompletedTask;
}
