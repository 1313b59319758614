using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization;

/// <summary>A modal step that stops game time until it has a result.</summary>
public abstract class PassageBase : Component
{
    private TaskCompletionSource<bool>? _taskCompletionSource;

    /// <summary>Completes with the result. A passage that is still running is cancelled.</summary>
    public Task<bool> StartPassage()
    {
        _taskCompletionSource?.TrySetCanceled();
        _taskCompletionSource = new TaskCompletionSource<bool>();
        Task<bool> answer = _taskCompletionSource.Task;
        OnStarted();
        return answer;
    }

    public void CompletePassage(bool result)
    {
        _taskCompletionSource?.TrySetResult(result);
        OnCompleted();
    }

    protected virtual void OnStarted()
    {
        Runtime.Current.Clock.Scale = 0;
        GameDebug.Log($"OnStarted passage {GetType().Name}");
    }

    private void OnCompleted()
    {
        Runtime.Current.Clock.Scale = 1;
        GameDebug.Log($"OnCompleted passage {GetType().Name}");
    }
}
