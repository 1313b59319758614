using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Chests;

/// <summary>The look of one chest.</summary>
public sealed class ChestRecipe
{
    public Color Wood { get; set; }

    /// <summary>Of the bands, the rims and the lock.</summary>
    public Color Metal { get; set; }

    /// <summary>Clear for the plain model.</summary>
    public Color Jewel { get; set; } = Color.Clear;

    /// <summary>The grand model has round feet, and jewels in its lid and its lock.</summary>
    public bool IsGrand => Jewel.A > 0;
}
