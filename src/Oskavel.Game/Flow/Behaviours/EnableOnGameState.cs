using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Keeps an object active in some states of the game and inactive in the others.</summary>
public sealed class EnableOnGameState : Component
{
    [Peer] private GameManager _gameManager = null!;
    private IDisposable? _subscription;

    /// <summary>When null, its own object is taken at wake.</summary>
    public SceneObject? Target { get; set; }

    public IReadOnlyList<GameStates> GameStates { get; set; } = [];

    protected override void OnWake()
    {
        Target ??= Object;
        _subscription = _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(Apply);
    }

    protected override void OnStart() => Apply(_gameManager.GameState.Value);

    protected override void OnDestroy() => _subscription?.Dispose();

    private void Apply(GameStates state) => Target?.SetActive(GameStates.Contains(state));
}
