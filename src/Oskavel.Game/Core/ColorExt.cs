/*
 * Holds named colours and a palette that GetNextColor walks through by a wrapped index.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Core;

public static class ColorExt
{
    public static readonly Color Yellow = new(1f, 0.92156863f, 0.015686275f);
    public static readonly Color Green = new(0f, 1f, 0f);
    public static readonly Color Magenta = new(1f, 0f, 1f);

    /// <summary>
    /// Must stay below the three fields it uses: static initializers run from top to bottom, so
    /// moved above them it would copy unset colours.
    /// </summary>
    private static readonly Color[] Colors = [new(0.5f, 0.5f, 0.5f), Yellow, new(0f, 1f, 1f), new(1f, 0f, 0f), Green, Magenta];

    public static int NormalizeCycleIndex(int index, int cycle) => MathExt.NormalizeCycledIndex(index, cycle);

    /// <summary>One of six colours for debug drawings, cycling by index.</summary>
    public static Color GetNextColor(int index) => Colors[NormalizeCycleIndex(index, Colors.Length)];
}
