using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Gives a camera a background colour for each state of the game.</summary>
public sealed class CameraSettingsOnGameState : Component
{
    private IDisposable? _subscription;

    /// <summary>The last one for a state wins. A state without one keeps the colour.</summary>
    public IReadOnlyList<Setting> Settings { get; set; } = [];

    public required Camera Camera { get; init; }

    protected override void OnWake() => _subscription = Runtime.Current.World.Require<GameManager>().GameState.Subscribe(state =>
    {
        if (Settings.LastOrDefault(setting => setting.GameState == state) is { } match)
            Camera.Background = match.BackgroundColor;
    });

    protected override void OnDestroy() => _subscription?.Dispose();

    public sealed record Setting(GameStates GameState, Color BackgroundColor);
}
