using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Generation.Generator;

/// <summary>Draws whole tiles from an authored list, whatever the rule of the level says.</summary>
public sealed class PredefinedGenerator : GeneratorBase
{
    private readonly PredefinedGeneratorConfig _config = ConfigAssets.Get<PredefinedGeneratorConfig>();

    /// <summary>Copies of the authored schemes, so that boosters can change their weights.</summary>
    private List<TileWeightedScheme> _activeSchemes = [];

    public override GeneratorTypes GetGeneratorType() => GeneratorTypes.Predefined;

    public override bool IsCoverTypeCanSpawn(CoverTypes coverType) => _activeSchemes.Exists(scheme => scheme.HasCoverType(coverType));

    public override HexCoverData? Generate()
    {
        if (_activeSchemes.RandomElementByWeight() is not { } drawn || !TileScheme.MustBeSix(drawn.Sectors))
            return null;

        TileCoverScheme scheme = drawn.ToCoverScheme();
        List<byte> patterns = scheme.GetConnections();
        CoverShapeTypes shape = patterns.Count > 1 ? CoverShapeTypes.TypeA : CoverShapeTypes.Solid;
        return CreateWholeTile(shape, patterns.ConvertAll(pattern =>
            CreateCommonElement(Biome, pattern, scheme.GetCoverTypeByConnection(pattern), shape, isBaseShape: false)));
    }

    public override HexCoverData? GenerateCommonFallback() => WarnOfFallback(GenerateCommonTileOfType(CoverTypes.Town));

    public override void AddChanceToCoverType(CoverTypes coverType, float chance)
    {
        base.AddChanceToCoverType(coverType, chance);
        foreach (TileWeightedScheme scheme in _activeSchemes.Where(scheme => scheme.HasCoverType(coverType)))
            scheme.AddMult(chance);
    }

    /// <summary>Runs for every new level, before the boosters that are still active add their chances again.</summary>
    public override void ClearChances()
    {
        base.ClearChances();
        RefillSchemes();
    }

    protected override void OnWake()
    {
        base.OnWake();
        RefillSchemes();
    }

    private void RefillSchemes() => _activeSchemes = _config.Schemes.ConvertAll(scheme => new TileWeightedScheme(scheme));
}
