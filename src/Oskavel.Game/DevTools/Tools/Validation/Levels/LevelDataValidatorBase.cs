namespace Oskavel.Game.DevTools.Tools.Validation.Levels;

/// <summary>Checks one aspect of each level that has data and goals. A feature lists its own in <c>Feature.CreateLevelValidators</c>.</summary>
/// <param name="title">The title of the problems that it reports.</param>
public abstract class LevelDataValidatorBase(LevelCheckOrder order, string title)
{
    public LevelCheckOrder Order => order;

    /// <summary>Appends the level's problems to the results.</summary>
    public abstract void CheckLevel(List<ValidationResult> results, CheckedLevel level);

    /// <param name="problem">Follows the level's name in the message. With null nothing is reported.</param>
    protected void Report(List<ValidationResult> results, CheckedLevel level, string? problem)
    {
        if (problem != null)
            results.AddResult(title, $"{level.Name} {problem}", ValidationResultTypes.Error);
    }
}
