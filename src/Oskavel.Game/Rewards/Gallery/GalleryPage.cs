namespace Oskavel.Game.Rewards.Gallery;

/// <summary>The kinds of collectable things. Each has a page of the gallery.</summary>
public enum GalleryPage
{
    UniqueTiles = 0,
    SuperTile = 1,
    Life = 2,
    Collections = 3,
}
