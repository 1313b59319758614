namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>The kinds of items in a preset. Remote settings hold the names or the numbers.</summary>
public enum ItemType
{
    Resource = 0,
    Content = 1,
    ContentRare = 2,
    ResourceRandom = 3,
    ContentBiome = 4,
    ContentBiomeRare = 5,
}
