using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>Draws a hex. It only reads: what a rule or a saved game depends on is the hex's own.</summary>
public abstract class HexVisualBase : Component
{
    /// <summary>Subscriptions that live as long as the visual.</summary>
    protected readonly CompositeDisposable _disposables = new();

    protected override void OnDestroy() => _disposables.Dispose();
}
