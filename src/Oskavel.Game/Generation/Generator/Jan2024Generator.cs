using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// Keeps to the rule's limit of covers on one tile and disregards locked slots. Covers that the board is full of come less often.
/// </summary>
public sealed class Jan2024Generator() : GeneratorJanBase(nameof(Jan2024Generator))
{
    private readonly Jan2024GeneratorConfig _config = ConfigAssets.Get<Jan2024GeneratorConfig>();

    protected override bool CountsLockedSlots => false;

    public override GeneratorTypes GetGeneratorType() => GeneratorTypes.Jan2024;

    protected override int GetCoversLimit(SectorVariant variant) => variant.CoversMaxCount < 2 ? int.MaxValue : variant.CoversMaxCount;

    protected override Dictionary<CoverTypes, float> AdjustWeights(Dictionary<CoverTypes, float> weights) =>
        DampByPlacedTiles(weights, _config.PlacedTilesInfluence);
}
