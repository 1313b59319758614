/*
 * Supplies the default interpolation for the value types that tweens know. For reads a delegate
 * cached per type and throws for a type without one, so such a tween needs a Blend of its own.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Tweens;

/// <summary>Interpolates between two values. Extrapolates beyond 0 and 1, where eases overshoot and loops continue.</summary>
public delegate TValue Blend<TValue>(TValue from, TValue to, float way);

internal static class Blends
{
    /// <summary>The linear interpolation for a type that tweens support.</summary>
    public static Blend<TValue> For<TValue>() => Known<TValue>.Blend ??
        throw new NotSupportedException($"A tween needs to be told how to blend a {typeof(TValue).Name}.");

    private static class Known<TValue>
    {
        /// <summary>
        /// Found once per TValue, on first use. Find returns a plain Delegate because the compiler
        /// can't see that TValue is, say, float; the cast restores the type.
        /// </summary>
        public static readonly Blend<TValue>? Blend = Find() as Blend<TValue>;

        // Both ends are weighted, so that they are reached exactly.
        private static Delegate? Find()
        {
            // From 2 to 10, a way of 0.25 gives 1.5 + 2.5 = 4, and an overshoot of 1.2 gives 11.6.
            if (typeof(TValue) == typeof(float))
                return new Blend<float>(static (from, to, way) => from * (1 - way) + to * way);
            if (typeof(TValue) == typeof(Vector2))
                return new Blend<Vector2>(static (from, to, way) => from * (1 - way) + to * way);
            if (typeof(TValue) == typeof(Vector3))
                return new Blend<Vector3>(static (from, to, way) => from * (1 - way) + to * way);
            if (typeof(TValue) == typeof(Vector4))
                return new Blend<Vector4>(static (from, to, way) => from * (1 - way) + to * way);
            // Weighting the components alone wouldn't keep a rotation at unit length.
            if (typeof(TValue) == typeof(Quaternion))
                return new Blend<Quaternion>(Quaternion.Slerp);
            if (typeof(TValue) == typeof(Color))
                return new Blend<Color>(BlendColors);
            return null;
        }

        /// <summary>
        /// Blends each channel by itself, alpha included, without clamping the results here.
        /// </summary>
        private static Color BlendColors(Color from, Color to, float way) => new(
            from.R * (1 - way) + to.R * way,
            from.G * (1 - way) + to.G * way,
            from.B * (1 - way) + to.B * way,
            from.A * (1 - way) + to.A * way);
    }
}
