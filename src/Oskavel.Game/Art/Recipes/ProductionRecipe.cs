using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Productions;
using Oskavel.Game.Art.Props;

namespace Oskavel.Game.Art.Recipes;

/// <summary>The production building of one cover of a biome. The cover's own props stand around its yard.</summary>
internal sealed class ProductionRecipe
{
    public Trades Trade { get; init; }

    public Color Wall { get; init; } = Palette.Missing;
    public Color Roof { get; init; } = Palette.Missing;

    /// <summary>What the trade works with in this biome, such as a farm's animals or a mine's mountain.</summary>
    public PropKinds Prop { get; init; } = PropKinds.Bush;
}
