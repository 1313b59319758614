using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework.Hud;

/// <summary>
/// Marks a node of another full-screen canvas that <see cref="HudLayout"/> keeps clear of, such as the pause button. It must be
/// in the scene before the HUD first shows.
/// </summary>
public sealed class HudObstacle : Component
{
    /// <summary>True keeps its room while it is hidden.</summary>
    public bool KeepsRoom { get; init; }
}
