/*
 * Pairs an event's name with its time in a clip.
 */
namespace Oskavel.Engine.Animation;

internal readonly record struct ClipEvent(float Time, string Name);
