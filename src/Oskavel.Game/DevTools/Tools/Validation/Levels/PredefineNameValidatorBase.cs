/*
 * Reports a level whose layout id is filled in but led to no layout; a blank id means that no
 * layout is wanted and passes.
 */
namespace Oskavel.Game.DevTools.Tools.Validation.Levels;

/// <summary>Checks that the layout which a level names exists.</summary>
public sealed class PredefineNameValidatorBase() : LevelDataValidatorBase(LevelCheckOrder.PredefineName, "Predefined not found!")
{
    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level)
    {
        if (level.Predefine == null && !string.IsNullOrWhiteSpace(level.Data.PredefineId))
            Report(results, level, $"has invalid predefined id: {level.Data.PredefineId}");
    }
}
