/*
 * Keeps the roots of the current handling mode active and switches the others off, each time the
 * game manager's mode changes.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>Shows what belongs to the way in which the tiles of the hand come.</summary>
public sealed class PlayModesUI : Component
{
    private IDisposable? _following;

    public required IReadOnlyList<HandlingModeConfig> Configs { get; init; }

    protected override void OnStart() => _following = Runtime.Current.World.Require<GameManager>().HandlingMode.Subscribe(mode =>
    {
        // Goes through the whole list, so a root entered for two modes would follow its last
        // entry.
        foreach (HandlingModeConfig config in Configs)
            config.Root.SetActive(config.Mode == mode);
    });

    protected override void OnDestroy() => _following?.Dispose();

    public sealed record HandlingModeConfig(GameHandlingModes Mode, SceneObject Root);
}
