/*
 * Steps of the kidnapping loop; UFO passes their numbers to its animator, so renumbering them
 * affects the animation.
 */
namespace Oskavel.Game.Features.Ambience.Decor;

public enum UFOStates
{
    Arriving = 0,
    Kidnapping = 1,
    GetingAway = 2,
}
