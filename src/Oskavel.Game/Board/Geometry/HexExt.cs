using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

/// <summary>
/// Side patterns and turns of a tile. A pattern is a byte whose bit i tells that side i is covered; bits 6 and 7 don't
/// count. As a text it has a character for each side, "1" or "0", side 0 first.
/// </summary>
public static class HexExt
{
    public const byte FullPattern = 63;

    private static readonly Vector3[] ElementOrigins =
    [
        new(0.433f, 0, 0), new(0.433f, 0, 0.25f), new(0.217f, 0, 0.375f),
        new(0, 0, 0.5f), new(-0.217f, 0, 0.375f), Vector3.Zero,
    ];

    /// <summary>A pattern turned by sextants: side i moves to side i + 1 with each.</summary>
    public static byte RotatePattern(byte pattern, int sextants)
    {
        int turn = MathExt.NormalizeCycledIndex(sextants, 6);
        int sides = pattern & FullPattern;
        return (byte)((sides << turn | sides >> (6 - turn)) & FullPattern);
    }

    /// <summary>
    /// Whether some turn of the other pattern gives this one, and by how many sextants, from 1 to 6. Patterns that are equal as
    /// they stand give 6.
    /// </summary>
    public static bool IsPatternsMatch(byte pattern, byte other, out int rotationOffset)
    {
        for (rotationOffset = 1; rotationOffset < 6; rotationOffset++)
        {
            if (RotatePattern(other, rotationOffset) == (pattern & FullPattern))
                return true;
        }

        return RotatePattern(other, 0) == (pattern & FullPattern);
    }

    /// <summary>Whether the sides of a pattern lie in one unbroken run around the tile.</summary>
    public static bool IsSimplePattern(byte pattern) =>
        BitOperations.PopCount((uint)((pattern & FullPattern) ^ RotatePattern(pattern, 1))) < 3;

    /// <summary>A pattern of so many sides from side 0 on.</summary>
    public static byte GetBytePattern(int size) => (byte)(FullPattern >> (6 - size));

    public static string PatternToString(byte pattern) =>
        string.Create(6, pattern, static (text, sides) =>
        {
            for (int i = 0; i < text.Length; i++)
                text[i] = (sides >> i & 1) != 0 ? '1' : '0';
        });

    /// <summary>The visual middle of a cover that spans so many sides from side 0 on, from the centre of its hex.</summary>
    public static Vector3 GetElementOrigin(int elementSize) =>
        elementSize is >= 1 and <= 6 ? ElementOrigins[elementSize - 1] : Vector3.Zero;

    /// <summary>Shows developers the rim of a hex, moved by an offset, for so many seconds.</summary>
    public static void DrawHex(HexCoord hexCoord, Vector3 offset, Color color, float time)
    {
        InlineArray6<Vector2> corners = hexCoord.Corners();
        DebugExt.DrawOutline(corners, offset, color, time);
    }

    /// <inheritdoc cref="DrawHex(HexCoord, Vector3, Color, float)"/>
    public static void DrawHex(Vector2Int hexCoord, Vector3 offset, Color color, float time) =>
        DrawHex(hexCoord.ToHexCoord(), offset, color, time);

    /// <summary>The angle about the vertical axis, in degrees, of an object turned by sextants.</summary>
    public static int SextantRotationToEuler(int sextantRotation) => -60 * sextantRotation;

    /// <summary>The nearest number of sextants for an angle in degrees, not brought into 0 to 5.</summary>
    public static int EulerRotationToSextant(float euler) => (int)MathF.Round(euler / -60f);
}
