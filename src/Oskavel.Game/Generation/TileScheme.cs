using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Generation;

/// <summary>A tile as authors write it: what lies on each of its six sectors.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public class TileScheme
{
    public List<HexTileSector> Sectors { get; set; } = [];

    /// <summary>Whether the sectors make a whole tile.</summary>
    public static bool MustBeSix(IReadOnlyCollection<HexTileSector>? sectors) => sectors?.Count == 6;

    /// <summary>The number of sectors of each cover.</summary>
    public Dictionary<CoverTypes, int> GetCoverTypesDict() =>
        Sectors.CountBy(sector => sector.CoverType).ToDictionary();

    /// <summary>The cover of a sector, counted modulo 6; CoverTypes.None where nothing is written.</summary>
    public CoverTypes GetCoverType(int index) =>
        Sectors.ElementAtOrDefault(MathExt.NormalizeCycledIndex(index, 6)).CoverType;

    public bool HasCoverType(CoverTypes coverType) => Sectors.Exists(sector => sector.CoverType == coverType);

    public TileCoverScheme ToCoverScheme()
    {
        var scheme = new TileCoverScheme();
        for (int i = 0; i < 6; i++)
            scheme[i] = GetCoverType(i);
        scheme.Connect([.. Sectors.Take(6).Select(sector => sector.GroupID)]);
        return scheme;
    }

    /// <summary>Such as "Water: 2 | Field: 4".</summary>
    public override string ToString() => string.Join(" | ", GetCoverTypesDict().Select(cover => $"{cover.Key}: {cover.Value}"));
}
