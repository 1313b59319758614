namespace Oskavel.Game.Art.Recipes;

/// <summary>How things are spread over a cover.</summary>
internal enum PropPlaces
{
    /// <summary>Evenly, but not in rows.</summary>
    Anywhere,

    /// <summary>In the rows of an orchard, which have their own distance.</summary>
    Rows,

    /// <summary>One in the middle of the cover.</summary>
    Middle,

    /// <summary>On the grass that fields leave at their corners.</summary>
    Headlands,
}
