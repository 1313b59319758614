using Oskavel.Game.Art.Props;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Art.Recipes;

/// <summary>What stands on the edge of a cover where another one begins.</summary>
internal sealed class BorderRecipe
{
    public BorderKinds Kind { get; init; }

    /// <summary>The cover on whose side it stands.</summary>
    public CoverTypes On { get; init; }

    public IReadOnlyList<CoverTypes> Towards { get; init; } = [];

    /// <summary>How often it is chosen among its like.</summary>
    public int Weight { get; init; } = 1;
}
