/*
 * Turns each rule that the throwing settings in force break into one error, so no errors means
 * that all three ranges hold.
 */
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Validation;

namespace Oskavel.Game.Features.BoardEffects.Throwing;

/// <summary>Checks the ranges of the throwing settings that are in force.</summary>
public sealed class ThrowingValidation() : ValidationBase("Effect throwing")
{
    public override List<ValidationResult> Run() =>
        [.. FindFaults(ConfigAssets.Get<ThrowingConfig>().GetSettings()).AsErrors("Throwing settings error!")];

    private static IEnumerable<string> FindFaults(ThrowingSettings settings)
    {
        if (!settings.IsThrowRangeValid())
            yield return "ThrowRange must begin at 1 or more and must not end before it begins.";
        if (!settings.IsThrowDurationValid())
            yield return "ThrowDuration must begin above 0 and must not end before it begins.";
        // With a ThrowRange of 2 to 3, a ThrowMaxDist of 2 is reported: a locked layout whose
        // search begins at ring 3 would be tried nowhere.
        if (!settings.IsThrowMaxDistValid())
            yield return "ThrowMaxDist must be at least 1 and at least the end of ThrowRange.";
    }
}
