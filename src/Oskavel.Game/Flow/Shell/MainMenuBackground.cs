/*
 * Subscribes to the game state on start, switches the object at each state received, and ends the
 * subscription on destruction.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Shows an object in the main menu only.</summary>
public sealed class MainMenuBackground : Component
{
    [Peer] private GameManager _gameManager = null!;
    private IDisposable? _subscription;

    /// <summary>
    /// Read anew at each state, so an object set later stays as it is until the next one.
    /// </summary>
    public SceneObject? VisualRoot { get; set; }

    protected override void OnStart() =>
        _subscription = _gameManager.GameState.Subscribe(state => VisualRoot?.SetActive(state == GameStates.MainMenu));

    protected override void OnDestroy() => _subscription?.Dispose();
}
