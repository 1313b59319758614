/*
 * Turns directions into ground vectors and back, and reduces them to an axis. Every comparison is
 * a dot product with the unit vectors of GetVectorFromDirection. Vectors become directions in
 * Match, which takes the first candidate that reaches the threshold, not the nearest, so the order
 * of Matched decides ties and overlaps.
 */
using System.Numerics;

namespace Oskavel.Game.Core.Numbers;

public static partial class MathExt
{
    private const float AllDirectionsThreshold = 0.45f;
    /// <summary>
    /// Exact opposites give -1 and directions 135 degrees apart about -0.71, so only the former
    /// pass.
    /// </summary>
    private const float OppositeThreshold = -0.8f;

    /// <summary>
    /// Clockwise from up. Its count also cuts the main four off the front of Matched, so those must
    /// stay first there.
    /// </summary>
    public static IReadOnlyList<Directions> MainDirections { get; } =
        [Directions.Up, Directions.Right, Directions.Down, Directions.Left];

    /// <summary>All eight, clockwise from up.</summary>
    public static IReadOnlyList<Directions> AllDirections { get; } =
    [
        Directions.Up, Directions.UpRight, Directions.Right, Directions.DownRight,
        Directions.Down, Directions.DownLeft, Directions.Left, Directions.UpLeft,
    ];

    // In the order in which a vector is matched: the first that lies near enough is taken.
    private static readonly Directions[] Matched =
    [
        Directions.Right, Directions.Left, Directions.Up, Directions.Down,
        Directions.UpRight, Directions.DownRight, Directions.UpLeft, Directions.DownLeft,
    ];

    /// <summary>
    /// The diagonals are normalized so that a dot product of two directions is the cosine between
    /// them; None gives the zero vector.
    /// </summary>
    public static Vector3 GetVectorFromDirection(Directions direction) => direction switch
    {
        Directions.Left => -Vector3.UnitX,
        Directions.Right => Vector3.UnitX,
        Directions.Up => Vector3.UnitZ,
        Directions.Down => -Vector3.UnitZ,
        Directions.UpRight => Vector3.Normalize(Vector3.UnitZ + Vector3.UnitX),
        Directions.DownRight => Vector3.Normalize(Vector3.UnitX - Vector3.UnitZ),
        Directions.DownLeft => Vector3.Normalize(-Vector3.UnitZ - Vector3.UnitX),
        Directions.UpLeft => Vector3.Normalize(Vector3.UnitZ - Vector3.UnitX),
        _ => Vector3.Zero,
    };

    /// <summary>
    /// Holds for diagonals too; with None the product is 0, so the answer is false.
    /// </summary>
    public static bool IsDirectionsIsOpposite(Directions one, Directions two) =>
        Vector3.Dot(GetVectorFromDirection(one), GetVectorFromDirection(two)) < OppositeThreshold;

    /// <summary>The opposite of a main direction; Directions.None for the diagonals.</summary>
    public static Directions GetOppositeDirection(Directions direction) => direction switch
    {
        Directions.Left => Directions.Right,
        Directions.Right => Directions.Left,
        Directions.Up => Directions.Down,
        Directions.Down => Directions.Up,
        _ => Directions.None,
    };

    /// <summary>The first of right, left, up and down on which the vector reaches at least the threshold.</summary>
    public static Directions GetMainDirectionFromVector(Vector3 dir, float dotThreshold) =>
        Match(dir, dotThreshold, Matched.AsSpan(0, MainDirections.Count));

    /// <summary>The same among all eight, the main directions first.</summary>
    public static Directions GetAllDirectionFromVector(Vector3 dir) => Match(dir, AllDirectionsThreshold, Matched);

    public static DirectionTypes GetMoveDirectionTypeFromDirection(Directions direction) => direction switch
    {
        Directions.Left or Directions.Right => DirectionTypes.Horizontal,
        Directions.Up or Directions.Down => DirectionTypes.Vertical,
        _ => DirectionTypes.None,
    };

    public static DirectionTypes GetMoveDirectionTypeFromWorldDir(Vector3 dir, float dotThreshold) =>
        GetMoveDirectionTypeFromDirection(GetMainDirectionFromVector(dir, dotThreshold));

    /// <summary>
    /// The vector is not normalized, so its length counts as well as its angle. With a threshold of
    /// 0.5, (0.8, 0, 0.6) reaches both right and up, and right wins as the earlier candidate.
    /// </summary>
    private static Directions Match(Vector3 dir, float threshold, ReadOnlySpan<Directions> candidates)
    {
        foreach (Directions candidate in candidates)
        {
            if (Vector3.Dot(dir, GetVectorFromDirection(candidate)) >= threshold)
                return candidate;
        }

        // A zero vector ends here under a positive threshold, since its products are all 0.
        return Directions.None;
    }
}
