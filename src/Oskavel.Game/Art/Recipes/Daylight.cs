using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Recipes;

/// <summary>The sun and the sky over a biome.</summary>
internal sealed class Daylight
{
    public Color Sun { get; init; } = Color.Parse("FFEBC8");
    public float Strength { get; init; } = 1.1f;

    /// <summary>How high the sun stands, in degrees.</summary>
    public float Height { get; init; } = 42;

    /// <summary>What falls from above, also into the shadows.</summary>
    public Color Sky { get; init; } = Color.Parse("A8B5C4");

    /// <summary>What comes back from below.</summary>
    public Color Ground { get; init; } = Color.Parse("9E8C7A");

    /// <summary>What shadows do to the table on which the land lies; the opacity says how strongly.</summary>
    public Color Shadow { get; init; } = Color.Parse("61454080");
}
