using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Tools.Validation;

public static class Validations
{
    /// <summary>Makes all validations anew: that of the levels, then those of the features in their order.</summary>
    public static List<ValidationBase> Get(IReadOnlyList<Feature> features) =>
        [new LevelsValidation(features), .. features.SelectMany(feature => feature.CreateValidations())];
}
