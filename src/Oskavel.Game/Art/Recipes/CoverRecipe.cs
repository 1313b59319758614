namespace Oskavel.Game.Art.Recipes;

/// <summary>What stands on one cover of a biome.</summary>
internal sealed class CoverRecipe
{
    public CropStyles Crops { get; init; }

    public IReadOnlyList<PropLayer> Props { get; init; } = [];

    /// <summary>What stands there in place of <see cref="Props"/> from level 1 on, a list for each level.</summary>
    public IReadOnlyList<IReadOnlyList<PropLayer>> Levels { get; init; } = [];
}
