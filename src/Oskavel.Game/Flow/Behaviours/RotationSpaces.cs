/*
 * Selects whether RotationOnEnableBase writes its angles to LocalEuler or Euler.
 */
namespace Oskavel.Game.Flow.Behaviours;

public enum RotationSpaces
{
    Local,
    World,
}
