using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Lands;

/// <summary>How the land is at a point.</summary>
/// <param name="Shore">For water: 1 at the shore, 0 away from it.</param>
internal readonly record struct LandSurface(float Height, Color Color, float Shore = 0);
