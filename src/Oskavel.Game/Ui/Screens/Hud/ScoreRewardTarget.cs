using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Where the rewards of the score bar come from.</summary>
public sealed class ScoreRewardTarget : Component
{
    [Peer] private UIManager _uiManager = null!;

    /// <summary>Its viewport position, with the distance from the interface's camera.</summary>
    public Vector3 GetViewportPosition() => _uiManager.Camera.WorldToViewport(Object.Position);

}
