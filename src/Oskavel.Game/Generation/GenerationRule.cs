using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Generation;

/// <summary>How the common tiles of a level are made: the ways to split them, by turn, and the covers they show.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class GenerationRule
{
    [JsonProperty("Sectors")]
    private List<SectorVariantSettings> _sectorVariants = [];

    [JsonProperty("Covers")]
    private List<CoverTypeWeighted> _typesWeights = [];

    public GenerationRule()
    {
    }

    /// <summary>Keeps the given lists without copying them.</summary>
    public GenerationRule(List<SectorVariantSettings> sectorVariants, List<CoverTypeWeighted> typesWeights)
    {
        _sectorVariants = sectorVariants;
        _typesWeights = typesWeights;
    }

    /// <summary>A copy with lists of its own; their entries are shared.</summary>
    public GenerationRule(GenerationRule? source)
    {
        if (source == null)
        {
            GameDebug.LogError("GenerationRule is null!!!");
            return;
        }

        _sectorVariants.AddRange(source._sectorVariants);
        _typesWeights.AddRange(source._typesWeights);
    }

    public IReadOnlyList<SectorVariantSettings> SectorVariants => _sectorVariants;

    /// <summary>The covers of the level. Every weighted draw goes through them in this order.</summary>
    public IReadOnlyList<CoverTypeWeighted> TypesWeights => _typesWeights;

    /// <summary>The variants of the first range that holds the turn; those of the last range when no range does.</summary>
    public IReadOnlyList<SectorVariant> GetSectorVariantsByTurn(int turn)
    {
        SectorVariantSettings? settings = _sectorVariants.Find(range => range.TurnsRange.IsInRange(turn))
                                          ?? _sectorVariants.LastOrDefault();
        return settings?.SectorVariants ?? [];
    }

    /// <summary>Why some of its tiles can't be made; null when all can.</summary>
    public string? FindFault()
    {
        if (_typesWeights.Count == 0)
            return "it names no covers";
        if (!_sectorVariants.Exists(range => range.SectorVariants.Count > 0))
            return "it splits no tiles";

        return _sectorVariants
            .SelectMany(range => range.SectorVariants)
            .Select(variant => variant.FindFault())
            .FirstOrDefault(fault => fault != null);
    }

    public List<CoverTypes> GetCoversList() => _typesWeights.ConvertAll(weighted => weighted.CoverType);

    public void ChangeCoverType(CoverTypes from, CoverTypes to)
    {
        foreach (CoverTypeWeighted weighted in _typesWeights.Where(weighted => weighted.CoverType == from))
            weighted.CoverType = to;
    }
}
