using Newtonsoft.Json;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>A place with the covers of its six sectors, as numbers. Its flags are not written to JSON.</summary>
[JsonObject(MemberSerialization.OptIn)]
public record struct GridHex
{
    [JsonProperty("Pos")] private HexCoord _coord;
    [JsonProperty("C1")] private int _c0;
    [JsonProperty("C2")] private int _c1;
    [JsonProperty("C3")] private int _c2;
    [JsonProperty("C4")] private int _c3;
    [JsonProperty("C5")] private int _c4;
    [JsonProperty("C6")] private int _c5;
    private PredefinedTileFlags _flags;

    public GridHex(HexCoord coord) => _coord = coord;

    public GridHex(HexCoord coord, IReadOnlyList<int> covers, PredefinedTileFlags flags)
    {
        (_coord, _flags) = (coord, flags);
        SetCovers(covers);
    }

    public readonly HexCoord Coord => _coord;

    public readonly int IntFlags => (int)_flags;

    /// <summary>The cover of a sector, counted modulo 6.</summary>
    public int this[int sector]
    {
        readonly get => ToCoversArr()[MathExt.NormalizeCycledIndex(sector, 6)];
        set
        {
            int[] covers = ToCoversArr();
            covers[MathExt.NormalizeCycledIndex(sector, 6)] = value;
            (_c0, _c1, _c2, _c3, _c4, _c5) = (covers[0], covers[1], covers[2], covers[3], covers[4], covers[5]);
        }
    }

    /// <summary>Whether all bits of the flag are set.</summary>
    public readonly bool HasFlag(PredefinedTileFlags flag) => _flags.HasFlag(flag);

    public void SetFlag(PredefinedTileFlags flag, bool isSet) => _flags = isSet ? _flags | flag : _flags & ~flag;

    public readonly int[] ToCoversArr() => [_c0, _c1, _c2, _c3, _c4, _c5];

    /// <summary>Writes the covers from sector 0 on; a seventh overwrites the first.</summary>
    public void SetCovers(IReadOnlyList<int> covers)
    {
        for (int i = 0; i < covers.Count; i++)
            this[i] = covers[i];
    }
}
