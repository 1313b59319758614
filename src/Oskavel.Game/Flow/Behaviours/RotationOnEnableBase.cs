using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Gives its object a new rotation each time it is enabled.</summary>
public abstract class RotationOnEnableBase : Component
{
    public RotationSpaces Space { get; set; }

    /// <summary>Euler angles in degrees; null keeps the rotation.</summary>
    protected abstract Vector3? DrawAngles();

    protected override void OnEnable()
    {
        if (DrawAngles() is not { } angles)
            return;

        if (Space == RotationSpaces.Local)
            Object.LocalEuler = angles;
        else
            Object.Euler = angles;
    }
}
