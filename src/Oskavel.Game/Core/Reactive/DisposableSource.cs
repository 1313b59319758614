namespace Oskavel.Game.Core.Reactive;

/// <summary>A handle that runs an action whenever it is disposed.</summary>
public sealed class DisposableSource(Action disposeAction) : IDisposable
{
    public void Dispose() => disposeAction();
}
