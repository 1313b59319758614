/*
 * Selects a flyer's shape; Birds, being zero, is the default.
 */
namespace Oskavel.Game.Art.Recipes;

public enum FlyerKinds
{
    Birds,
    Balloon,
}
