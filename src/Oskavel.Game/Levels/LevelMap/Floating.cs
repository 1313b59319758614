/*
 * Sets its object's whole local position on each frame from a sine of the clock, swinging between
 * 0 and 0.32 above the parent's origin.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Rises and sinks a little, to be noticed.</summary>
internal sealed class Floating : Component
{
    private const float Height = 0.16f, SwingsASecond = 0.55f;

    protected override void OnFrame() =>
        Object.LocalPosition = new Vector3(0, Height * (1 + (float)Math.Sin(Runtime.Current.Clock.ExactTime * SwingsASecond * Math.Tau)), 0);
}
