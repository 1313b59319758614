using Oskavel.Game.Art.Props;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Art.Recipes;

/// <summary>What stands on a corner between tiles when the covers around it are these.</summary>
internal sealed class RingRecipe
{
    public string Name { get; init; } = "";

    /// <summary>The six covers, one after the other around the corner; a single one stands for all six.</summary>
    public IReadOnlyList<CoverTypes> Covers { get; init; } = [];

    /// <summary>Null where the ring is only there for its cape.</summary>
    public PropKinds? Prop { get; init; }

    public float Size { get; init; } = 1;

    /// <summary>Where water and another cover meet, a round cape joins the shores of the three tiles.</summary>
    public bool HasCape => Covers.Contains(CoverTypes.Water) && Covers.Any(cover => cover != CoverTypes.Water);
}
