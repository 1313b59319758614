namespace Oskavel.Game.Board.Covers;

/// <summary>What covers a piece of a tile. The numbers are stored.</summary>
public enum CoverTypes
{
    None = 0,
    Field = 1,
    Forest = 2,
    Town = 3,
    Water = 4,
    Mountain = 5,
    Plantation = 6,
    Sand = 7,
    Swamp = 8,
    Crystal = 9,

    /// <summary>The cover of what has no other.</summary>
    Plain = 10,

    Oil = 11,
    Gold = 12,
    Dummy = 13,
    Mystic = 14,

    /// <summary>Goes with every cover.</summary>
    Chameleon = 15,

    /// <summary>A place on the board without a tile, where such places count.</summary>
    Empty = 254,

    /// <summary>Stands for any cover in a template.</summary>
    Any = 255,
}
