/*
 * Forwards each draw to the random source of the current runtime, so a seed or script set there
 * governs these draws too. The source is looked up at every call and not kept.
 */
using System.Numerics;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Numerics;

/// <summary>The running game's one generator; see <see cref="RandomSource"/> for what each draw promises.</summary>
public static class GlobalRandom
{
    private static RandomSource Source => Runtime.Current.Random;

    public static float Range(float from, float to) => Source.Range(from, to);
    public static int Range(int from, int to) => Source.Range(from, to);
    /// <summary>
    /// Three draws in the order x, y, z, so a script has to supply three answers.
    /// </summary>
    public static Vector3 Range(Vector3 from, Vector3 to) => new(Range(from.X, to.X), Range(from.Y, to.Y), Range(from.Z, to.Z));
    public static float Unit() => Source.Unit();
    public static Vector2 InsideUnitDisc() => Source.InsideUnitDisc();
    public static Vector3 Direction() => Source.Direction();
    public static RandomSource Fork() => Source.Fork();
}
