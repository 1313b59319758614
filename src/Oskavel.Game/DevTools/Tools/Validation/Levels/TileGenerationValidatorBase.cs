/*
 * Checks a generation rule from the outside in: cover weights, then the presence of sector
 * variants, then each variant in order. One message at most is reported for a level.
 */
using Oskavel.Game.Generation;

namespace Oskavel.Game.DevTools.Tools.Validation.Levels;

/// <summary>Reports the first problem of a level's generation rule.</summary>
public sealed class TileGenerationValidatorBase() : LevelDataValidatorBase(LevelCheckOrder.TileGeneration, "Tile generation is invalid!")
{
    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level) => Report(results, level, FindProblem(level.Data.GenRule));

    private static string? FindProblem(GenerationRule rule)
    {
        // A weight of 0 is as invalid as a negative one.
        if (rule.TypesWeights.Any(weighted => weighted.Weight <= 0))
            return "cover weights are invalid!";
        if (rule.SectorVariants.Count == 0)
            return "has no sector variants!";

        // Flattens the variants of all turn ranges, each with the first turn of its range for the
        // message. Evaluation is lazy and stops at the first problem.
        return rule.SectorVariants
            .SelectMany(settings => settings.SectorVariants, (settings, variant) => FindProblem(variant, settings.TurnsRange.X))
            .FirstOrDefault(problem => problem != null);
    }

    /// <summary>
    /// The arms are tried from top to bottom, so a variant with several problems is reported for
    /// its weight first and its groups last.
    /// </summary>
    private static string? FindProblem(SectorVariant variant, int firstTurn) => variant switch
    {
        { Weight: <= 0 } => $"sector variant weights are invalid after {firstTurn} turn!",
        { IsWhole: false } => $"sector variant is invalid after {firstTurn} turn!",
        { HasGroupsList: false } or { HasFittingGroups: false } => $"sector groups are invalid after {firstTurn} turn!",
        _ => null,
    };
}
