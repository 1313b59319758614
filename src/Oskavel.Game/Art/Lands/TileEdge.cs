namespace Oskavel.Game.Art.Lands;

/// <summary>How the land ends at the edge of its tile, the same in every template, so that tiles meet without a gap.</summary>
internal static class TileEdge
{
    /// <summary>From the centre of the tile to the middle of a side.</summary>
    public const float ToSide = 0.8660254f;

    /// <summary>From the centre to a corner of the land before it falls; the whole tile measures 1.</summary>
    public const float LandReach = 0.985f;

    /// <summary>How far the land falls towards the edge.</summary>
    public const float Bevel = 0.014f;

    /// <summary>How far its sod hangs down over the earth below.</summary>
    public const float Sod = 0.08f;
}
