using Oskavel.Game.Art.Props;

namespace Oskavel.Game.Art.Recipes;

/// <summary>Things that move in the backdrop. It has either a flyer or a prop.</summary>
internal sealed class TravellerRecipe
{
    /// <summary>It crosses the sky between the clouds.</summary>
    public FlyerRecipe? Flyer { get; init; }

    /// <summary>It goes in circles on the floor, between the isles.</summary>
    public PropKinds? Prop { get; init; }

    /// <summary>How many props follow each other.</summary>
    public int InRow { get; init; } = 1;

    /// <summary>How large a prop is, where 1 is its size on the board.</summary>
    public float Size { get; init; } = 4;

    /// <summary>How many there are in the whole backdrop.</summary>
    public int Count { get; init; } = 20;

    /// <summary>In world units a second.</summary>
    public float Speed { get; init; } = 0.2f;
}
