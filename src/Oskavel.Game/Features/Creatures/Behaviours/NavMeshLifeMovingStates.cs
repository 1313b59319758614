/*
 * Tells a wandering creature's walks from its pauses; Standing, being zero, is the default value.
 */
namespace Oskavel.Game.Features.Creatures.Behaviours;

public enum NavMeshLifeMovingStates
{
    Standing = 0,
    Moving = 1,
}
