using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>A part of the interface that shows something of the running level, and of each new one anew.</summary>
public abstract class SessionFollower : Component
{
    protected readonly CompositeDisposable _compositeDisposable = new();

    /// <summary>Subscriptions that end with the level.</summary>
    protected readonly CompositeDisposable _sessionCompositeDisposable = new();

    [Peer] protected GameManager _gameManager = null!;

    /// <summary>Overrides call the base.</summary>
    protected override void OnStart() => _gameManager.Session.Subscribe(session =>
    {
        _sessionCompositeDisposable.Clear();
        Follow(session);
    }).AddTo(_compositeDisposable);

    protected override void OnDestroy()
    {
        _compositeDisposable.Dispose();
        _sessionCompositeDisposable.Dispose();
    }

    /// <summary>Called when a level begins, and with null when the player has left it.</summary>
    protected abstract void Follow(Session? session);
}
