using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// A place and a lens that the camera takes in some states of the game. The object moves like any other, mostly by a
/// <see cref="CameraRig"/>.
/// </summary>
public sealed class CameraView : Component
{
    public IReadOnlyList<GameStates> GameStates { get; set; } = [];

    /// <summary>Seconds in which the camera glides here from another view; 0 cuts.</summary>
    public float BlendDuration { get; set; }

    public bool IsOrthographic { get; set; }

    /// <summary>Degrees from the lower to the upper edge.</summary>
    public float FieldOfView { get; set; } = 40;

    /// <inheritdoc cref="Camera.LensShift"/>
    public Vector2 LensShift { get; set; }

    /// <summary>Half the height of an orthographic view in world units.</summary>
    public float OrthographicSize { get; set; } = 10;
}
