/*
 * Ties a state's name to its optional clip and speed parameter.
 */
namespace Oskavel.Engine.Animation;

internal sealed record AnimationState(string Name, Clip? Clip, string? SpeedBy);
