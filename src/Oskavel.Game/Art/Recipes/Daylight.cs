using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Recipes;

/// <summary>The sun and the sky over a biome.</summary>
internal sealed class Daylight
{
    private const float SunDirection = 130;

    public Color Sun { get; init; } = Color.Parse("FFEBC8");
    public float Strength { get; init; } = 1.1f;

    /// <summary>How high the sun stands, in degrees.</summary>
    public float Height { get; init; } = 42;

    /// <summary>The ambient light from above, which also reaches the shadows.</summary>
    public Color Sky { get; init; } = Color.Parse("A8B5C4");

    /// <summary>The ambient light from below.</summary>
    public Color Ground { get; init; } = Color.Parse("9E8C7A");

    /// <summary>What shadows do to the table on which the land lies; the opacity says how strongly.</summary>
    public Color Shadow { get; init; } = Color.Parse("61454080");

    public static Daylight Lerp(Daylight from, Daylight to, float part) => new()
    {
        Sun = Color.Lerp(from.Sun, to.Sun, part),
        Strength = float.Lerp(from.Strength, to.Strength, part),
        Height = float.Lerp(from.Height, to.Height, part),
        Sky = Color.Lerp(from.Sky, to.Sky, part),
        Ground = Color.Lerp(from.Ground, to.Ground, part),
        Shadow = Color.Lerp(from.Shadow, to.Shadow, part),
    };

    public void ApplyTo(Light sun)
    {
        sun.Object.LocalEuler = new Vector3(Height, SunDirection, 0);
        sun.Color = Sun;
        sun.Strength = Strength;
        sun.Sky = Sky;
        sun.Ground = Ground;
    }
}
