using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Generation;

/// <summary>A tile at a place of the board, described by the covers of its sectors. Like covers form one piece.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class TileCoverSchemeData
{
    [JsonConstructor]
    public TileCoverSchemeData()
    {
    }

    public TileCoverSchemeData(HexCoord gridPos, IEnumerable<int> sectors)
    {
        GridPos = gridPos.ToVec2Int();
        Sectors.AddRange(sectors);
    }

    [JsonProperty]
    public Vec2Int GridPos { get; private set; }

    /// <summary>The covers as numbers.</summary>
    [JsonProperty]
    public List<int> Sectors { get; private set; } = [];

    public TileCoverScheme ToCoverScheme()
    {
        var scheme = new TileCoverScheme();
        int[] sectors = [.. Sectors.Take(6)];
        for (int i = 0; i < sectors.Length; i++)
            scheme[i] = (CoverTypes)sectors[i];
        scheme.Connect(sectors);
        return scheme;
    }
}
