namespace Oskavel.Game.Rewards.Gallery.Window;

public enum GalleryTypes
{
    Unknown = 0,

    /// <summary>One list of all landmarks.</summary>
    Simple = 1,

    /// <summary>Four pages for each biome.</summary>
    Advanced = 2,
}
