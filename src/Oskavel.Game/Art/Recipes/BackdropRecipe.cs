using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Recipes;

/// <summary>The world far below the board: a sea or a plain with isles, the clouds over it, and what travels there.</summary>
internal sealed class BackdropRecipe
{
    /// <summary>What distant things fade into, and what lies under the board. Free slots must stand out against it.</summary>
    public Color Mist { get; init; } = Color.Parse("A9D5DC");

    /// <summary>The two colours between which the sea or the plain changes.</summary>
    public Color Floor { get; init; } = Color.Parse("4FA3C4");

    public Color LightFloor { get; init; } = Color.Parse("74C4D2");

    /// <summary>The waves or the shade of the ridges; the opacity says how strong they are.</summary>
    public Color Ripples { get; init; } = Color.Parse("FFFFFF60");

    /// <summary>True for a sea with waves and surf, false for a plain with ridges.</summary>
    public bool IsWater { get; init; } = true;

    /// <summary>The floor around an isle.</summary>
    public Color Shallows { get; init; } = Color.Parse("9BE3DA");

    /// <summary>The shaded side of clouds.</summary>
    public Color CloudShade { get; init; } = Color.Parse("C3D6EA");

    /// <summary>How many clouds there are in the whole backdrop, of which a near view shows about a fortieth.</summary>
    public int Clouds { get; init; } = 150;

    /// <summary>The specks that float over the land.</summary>
    public Color Motes { get; init; } = Color.Parse("FFF6D8B0");

    /// <summary>Another number arranges everything differently.</summary>
    public int Seed { get; init; }

    public IReadOnlyList<IsleRecipe> Isles { get; init; } = [];

    public IReadOnlyList<TravellerRecipe> Travellers { get; init; } = [];
}
