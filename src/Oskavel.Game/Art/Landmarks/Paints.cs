/*
 * Holds the colours that the landmark models share, most of them parsed from hex text once, when
 * the class is first used, and read from then on without change. The models import the class with
 * using static, so a name here that another such import also has would be ambiguous where it is
 * used. Festive works by remainder: 7 % 5 is 2 and gives Teal. A negative remainder falls through
 * to Blue.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Landmarks;

/// <summary>The colours of landmarks. They are stronger than those of a biome's palette, so that a landmark stands out.</summary>
internal static class Paints
{
    public static readonly Color White = Color.Parse("FFFAF0");
    public static readonly Color Cream = Color.Parse("F7E4BC");
    public static readonly Color Stone = Color.Parse("CFC8C0");
    public static readonly Color Slate = Color.Parse("77808F");
    public static readonly Color Iron = Color.Parse("3E4250");
    public static readonly Color Window = Color.Parse("3B4A66");
    public static readonly Color Timber = Color.Parse("7A4B2E");
    public static readonly Color Plank = Color.Parse("CF9658");
    public static readonly Color Clay = Color.Parse("D98A52");
    public static readonly Color RedRock = Color.Parse("C9502E");
    public static readonly Color Sandstone = Color.Parse("EBC27F");

    public static readonly Color Gold = Color.Parse("FFC22E");
    public static readonly Color Lamp = Color.Parse("FFEE8A");
    public static readonly Color Orange = Color.Parse("F7862A");
    public static readonly Color Flame = Color.Parse("FF5722");
    /// <summary>
    /// Red, Gold, Teal, Pink and Blue are also what Festive hands out, so a change to one of them
    /// recolours sledges, horses, fair tents and gondolas too.
    /// </summary>
    public static readonly Color Red = Color.Parse("DB3430");
    public static readonly Color Pink = Color.Parse("F78FB8");
    public static readonly Color Violet = Color.Parse("8650C8");
    public static readonly Color Blue = Color.Parse("2F68CF");
    public static readonly Color Teal = Color.Parse("1FB0AC");
    public static readonly Color Green = Color.Parse("3E9B4F");
    public static readonly Color Lawn = Color.Parse("86BA55");

    public static readonly Color Pool = Color.Parse("4FC0E2");
    public static readonly Color Spray = Color.Parse("E6FAFF");

    /// <summary>One of five bright colours, in turn.</summary>
    public static Color Festive(int number) => (number % 5) switch { 0 => Red, 1 => Gold, 2 => Teal, 3 => Pink, _ => Blue };
}
