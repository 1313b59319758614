using System.Numerics;

namespace Oskavel.Game.Art.Lands;

/// <summary>A corner of the net that lies over a piece of land.</summary>
/// <param name="Position">In the plane, from the centre of the tile.</param>
/// <param name="Inwards">Away from the next cover, where one begins here.</param>
/// <param name="Outwards">Away from the tile, at its rim.</param>
internal readonly record struct LandPoint(Vector2 Position, Vector2 Inwards, Vector2 Outwards)
{
    public bool IsBorder => Inwards != Vector2.Zero;
    public bool IsCorner => Position.LengthSquared() > 0.999f;
}
