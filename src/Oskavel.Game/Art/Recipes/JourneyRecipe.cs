using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;

namespace Oskavel.Game.Art.Recipes;

/// <summary>The colours of a biome's boat and hiker and of the places that they go to. Their shapes follow the biome's architecture.</summary>
internal sealed class JourneyRecipe
{
    /// <summary>The boat's hull and the hiker's coat.</summary>
    public Color Coat { get; init; } = Paints.Red;

    /// <summary>Stripes, flags and the hiker's pack.</summary>
    public Color Trim { get; init; } = Paints.Gold;

    public Color Wall { get; init; } = Paints.White;
    public Color Roof { get; init; } = Paints.Red;

    /// <summary>What grows beside the lighthouse and the cabin.</summary>
    public PropKinds Plant { get; init; } = PropKinds.Bush;
}
