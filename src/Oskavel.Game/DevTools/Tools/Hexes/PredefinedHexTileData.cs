using Newtonsoft.Json;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Generation;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>One tile of a <see cref="PredefinedSchemeData"/>.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PredefinedHexTileData
{
    [JsonProperty("P")]
    private readonly List<int> _pos = [];

    [JsonProperty("F")]
    private readonly int _intFlags;

    [JsonProperty("C")]
    private readonly List<int> _coverTypes = [];

    public PredefinedHexTileData()
    {
    }

    public PredefinedHexTileData(HexCoord pos, PredefinedTileFlags flags, IEnumerable<int> coverTypes) =>
        (_pos, _intFlags, _coverTypes) = ([pos.Q, pos.R], (int)flags, [.. coverTypes]);

    /// <summary>The covers as numbers, from sector 0 on.</summary>
    public IReadOnlyList<int> CoverTypes => _coverTypes;

    /// <summary>The origin unless the position has exactly two numbers.</summary>
    public HexCoord GetHexCoord() => _pos is [int q, int r] ? new HexCoord(q, r) : HexCoord.Zero;

    public PredefinedTileFlags GetFlags() => (PredefinedTileFlags)_intFlags;

    public GridHex ToGridHex() => new(GetHexCoord(), _coverTypes, GetFlags());

    /// <summary>Like covers form one piece.</summary>
    public TileCoverScheme GetTileCoverScheme() => new TileCoverSchemeData(GetHexCoord(), _coverTypes).ToCoverScheme();
}
