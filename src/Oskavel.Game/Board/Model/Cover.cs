using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Model;

/// <summary>
/// What draws one piece of a tile. A template is filed and chosen by what is authored here (<see cref="CoversManager"/>).
/// </summary>
public class Cover : PoolableObject, IWeighedElement
{
    private byte? _pattern;

    public CoverTypes CoverType { get; init; }
    public CoverShapeTypes ShapeType { get; init; }
    public CoverRarityTypes TileType { get; init; }

    /// <summary>Templates of one name are levels and variants of one thing. Without an authored name it is that of the object.</summary>
    public string GroupName
    {
        get => field.Length > 0 ? field : Object.Name;
        init;
    } = "";

    /// <summary>
    /// The sides that it covers before it is turned: a character for each, side 0 first, "1" where it lies. Where nothing is
    /// authored, these are the first <see cref="SegCount"/> sides.
    /// </summary>
    public string PatternString
    {
        get => field.Length > 0 ? field : HexExt.PatternToString(HexExt.GetBytePattern(SegCount));
        init;
    } = "";

    /// <summary>The number of sides that it covers, from 1 to 6.</summary>
    public int SegCount { get; init; } = 1;

    /// <summary>From 0 to 10.</summary>
    public int Level { get; init; }

    /// <summary>How often it is chosen among its like.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>The name of the unlock that it waits for; empty when it is free.</summary>
    public string UnlockKey
    {
        get;
        init => field = value.Trim();
    } = "";

    public byte GetPattern() => _pattern ??= BitArrayExt.ToByte(PatternString);

    public float GetWeight() => Weight;
}
