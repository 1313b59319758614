namespace Oskavel.Game.Ui.Framework.Hud;

/// <summary>The places of the HUD, the same in every skin. Where two want the same room, the one listed first gets it.</summary>
public enum HudPlaces
{
    /// <summary>A row from the upper right corner leftwards: the tiles that are left.</summary>
    TopRight,

    /// <summary>A row from the upper left corner rightwards: the level's progress.</summary>
    TopLeft,

    /// <summary>A column from the lower right corner upwards, above the hand: skills.</summary>
    BottomRight,

    /// <summary>A column from the lower left corner upwards: the camera buttons.</summary>
    BottomLeft,

    /// <summary>A column from the middle of the upper edge downwards: meters.</summary>
    Top,

    /// <summary>A column from the middle of the lower edge upwards, or from beside the hand: the confirm bar.</summary>
    Bottom,

    /// <summary>A column down the left edge: keys, goals, boosters.</summary>
    Left,

    /// <summary>What the meters and goals leave of <see cref="TopRight"/>, or else a row below it: the gallery.</summary>
    TopRightRest,

    /// <summary>A column down the right edge: offers.</summary>
    Right,

    /// <summary>Below <see cref="Top"/>, for texts that show briefly. They never move another piece.</summary>
    Notice,
}
