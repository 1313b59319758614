using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Tools.Validation;

public static class Validations
{
    /// <summary>Makes all validations anew: those of the levels, the biomes and the settings, then those of the features in their order.</summary>
    public static List<ValidationBase> Get(IReadOnlyList<Feature> features) =>
        [new LevelsValidation(features), new BiomeValidation(), new HiddenValuesValidation(), .. features.SelectMany(feature => feature.CreateValidations())];
}
