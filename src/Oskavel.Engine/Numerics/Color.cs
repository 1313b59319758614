using System.Globalization;

namespace Oskavel.Engine.Numerics;

/// <summary>A colour with its opacity, each channel from 0 to 1, in the space in which people pick colours (sRGB).</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public Color WithAlpha(float alpha) => new(R, G, B, alpha);

    public static Color Lerp(Color from, Color to, float t)
    {
        t = Math.Clamp(t, 0f, 1f);
        return new Color(
            from.R + (to.R - from.R) * t,
            from.G + (to.G - from.G) * t,
            from.B + (to.B - from.B) * t,
            from.A + (to.A - from.A) * t);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Reads RGB, RRGGBB or RRGGBBAA, with or without a leading "#".</summary>
    public static bool TryParse(string? text, out Color color)
    {
        color = default;
        ReadOnlySpan<char> digits = (text ?? "").AsSpan().Trim().TrimStart('#');
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
            return false;

        switch (digits.Length)
        {
            case 3:
                color = new Color((value >> 8 & 15) / 15f, (value >> 4 & 15) / 15f, (value & 15) / 15f);
                return true;
            case 6:
                color = FromRgba(value << 8 | 0xFF);
                return true;
            case 8:
                color = FromRgba(value);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Parses a colour literal written in code. Throws if the text is not a colour.</summary>
    public static Color Parse(string text) =>
        TryParse(text, out Color color) ? color : throw new FormatException($"'{text}' is no colour");

    public static Color FromRgba(uint rgba) =>
        new((rgba >> 24) / 255f, (rgba >> 16 & 255) / 255f, (rgba >> 8 & 255) / 255f, (rgba & 255) / 255f);

    /// <summary>Red in the highest byte, opacity in the lowest.</summary>
    public uint ToRgba() => Byte(R) << 24 | Byte(G) << 16 | Byte(B) << 8 | Byte(A);

    private static uint Byte(float channel) => (uint)MathF.Round(Math.Clamp(channel, 0f, 1f) * 255f);

    /// <summary>RRGGBB, without the opacity.</summary>
    public string ToHex() => (ToRgba() >> 8).ToString("X6", CultureInfo.InvariantCulture);
}
