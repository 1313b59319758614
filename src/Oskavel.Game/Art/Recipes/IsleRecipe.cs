using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Recipes;

/// <summary>One kind of isle in the backdrop: a low hill with props, which have the colours of the biome's palette.</summary>
internal sealed class IsleRecipe
{
    /// <summary>How often it occurs in comparison to the others.</summary>
    public float Share { get; init; } = 1;

    public float Radius { get; init; } = 3;

    public float Height { get; init; } = 0.8f;

    public Color Top { get; init; } = Color.Parse("9DBB6B");

    /// <summary>The colour of its rim.</summary>
    public Color Shore { get; init; } = Color.Parse("F3DFA6");

    /// <summary>Of a layer only Kinds, Apart, Size, Most (on the whole isle) and the place Middle count.</summary>
    public IReadOnlyList<PropLayer> Props { get; init; } = [];
}
