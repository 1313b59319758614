using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Tools.Validation;

public static class Validations
{
    /// <summary>Makes all validations anew: those of the levels and the biomes, then those of the features in their order.</summary>
    public static List<ValidationBase> Get(IReadOnlyList<Feature> features) =>
        [new LevelsValidation(features), new BiomeValidation(), .. features.SelectMany(feature => feature.CreateValidations())];
}
