using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core;

public static class ColorExt
{
    private static readonly Color[] Colors =
    [
        new(0.5f, 0.5f, 0.5f),
        new(1f, 0.92156863f, 0.015686275f),
        new(0f, 1f, 1f),
        new(1f, 0f, 0f),
        new(0f, 1f, 0f),
        new(1f, 0f, 1f),
    ];

    public static int NormalizeCycleIndex(int index, int cycle) => MathExt.NormalizeCycledIndex(index, cycle);

    /// <summary>One of six colours for debug drawings, cycling by index.</summary>
    public static Color GetNextColor(int index) => Colors[NormalizeCycleIndex(index, Colors.Length)];
}
