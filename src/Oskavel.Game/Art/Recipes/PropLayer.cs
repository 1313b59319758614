using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;

namespace Oskavel.Game.Art.Recipes;

/// <summary>Things that are spread over a cover. Each layer leaves room for those before it.</summary>
internal sealed class PropLayer
{
    /// <summary>What there is, and how often in comparison to the others.</summary>
    public IReadOnlyDictionary<PropKinds, float> Kinds { get; init; } = new Dictionary<PropKinds, float>();

    /// <summary>The distance between two of them, in the length of a tile's side.</summary>
    public float Apart { get; init; } = 0.3f;

    /// <summary>How large they are, where 1 is the usual size.</summary>
    public FloatRange Size { get; init; } = (0.85f, 1.15f);

    /// <summary>How far they keep from the edge of the tile and from other covers; half their distance when null.</summary>
    public float? Margin { get; init; }

    /// <summary>The most for each side of the tile that the cover lies at; a part of one stands for a chance.</summary>
    public float Most { get; init; } = 100;

    /// <summary>They all look the same way, or towards the next street where there are any.</summary>
    public bool IsAligned { get; init; }

    public PropPlaces Places { get; init; }
}
