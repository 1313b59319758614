/*
 * Validates a fixed number of main and extra levels, then the configured level ranges, and
 * collects everything in one result list. CheckLevel first makes sure that a level has data and
 * goals, and only then wraps them in a CheckedLevel for the validators, which may therefore rely
 * on both. The validators come from the features and from a few general ones here, sorted once at
 * construction.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Features;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.DevTools.Tools.Validation.Levels;

/// <summary>Checks the first levels of the map one by one, and then the ranges from which levels are made.</summary>
public sealed class LevelsValidation(IReadOnlyList<Feature> features) : ValidationBase("Levels")
{
    /// <summary>
    /// Ids start at 0, so these cover main levels 0 to 499 and extra levels 0 to 99.
    /// </summary>
    private static readonly (LevelTypes Type, int Count)[] LevelsToValidate = [(LevelTypes.Main, 500), (LevelTypes.Extra, 100)];

    private readonly LevelsManager _levelsManager = Runtime.Current.World.Require<LevelsManager>();
    private readonly GoalsManager _goalsManager = Runtime.Current.World.Require<GoalsManager>();
    private readonly List<GoalType> _unsupportedGoalTypes = [.. features.SelectMany(feature => feature.GetUnsupportedGoalTypes())];

    /// <summary>
    /// OrderBy is stable: validators with the same Order run in the sequence in which they were
    /// joined, features first.
    /// </summary>
    private readonly List<LevelDataValidatorBase> _levelDataValidators =
    [
        .. features.SelectMany(feature => feature.CreateLevelValidators())
            .Concat([new RuleValidator(), new MysticQuestValidatorBase(), new PredefineNameValidatorBase(), new TileGenerationValidatorBase()])
            .OrderBy(validator => validator.Order),
    ];

    public override List<ValidationResult> Run()
    {
        List<ValidationResult> results = [];
        foreach ((LevelTypes type, int count) in LevelsToValidate)
        {
            for (int id = 0; id < count; id++)
                CheckLevel(results, type, id);
        }

        foreach (LevelsConfigurationData ranges in _levelsManager.Config.GetLevelsConfiguration().Ranges)
            CheckRanges(results, ranges);
        return results;
    }

    /// <summary>
    /// Every invalid member gets its own error, so one range can give several.
    /// </summary>
    private static void CheckRanges(List<ValidationResult> results, LevelsConfigurationData ranges)
    {
        foreach (LevelConfig range in ranges.Config)
        {
            string name = $"LevelType: {ranges.LevelType} ids: {range.LevelsRange.X} to {range.LevelsRange.Y}";
            foreach (string member in range.FindInvalidMembers())
                results.AddResult("Level range is invalid!", $"{name} has an invalid {member}!", ValidationResultTypes.Error);
        }
    }

    private void CheckLevel(List<ValidationResult> results, LevelTypes type, int id)
    {
        string name = $"LevelType: {type} id: {id}";
        // The manager makes an empty level for an id that nothing configures.
        LevelData? data = _levelsManager.Config.GetLevelConfiguration(type, id) == null ? null : _levelsManager.GetOrCreateLevel(type, id)?.Data;
        if (data == null)
            Report("Level data not found!", "level data doesn't exist!");

        IReadOnlyList<GoalData> goals = _goalsManager.Config.GetGoalsDataByLevelId(id, type);
        // Checked even when the data is missing, so a level that lacks both gets two errors in one
        // run.
        if (goals.Count == 0)
            Report("Goals data not found!", "goals data doesn't exist!");
        // Intersect yields distinct values, so a type shared by several goals is reported once for
        // the level.
        foreach (GoalType unsupported in _unsupportedGoalTypes.Intersect(goals.Select(goal => goal.GoalType)))
            Report("Goals data error!", $"goal type {unsupported} not supported!");

        // The validators need both parts. Unsupported goal types don't stop them.
        if (data == null || goals.Count == 0)
            return;

        // Predefine may be null here, and validators have to allow for that.
        var level = new CheckedLevel(name, data, goals, _levelsManager.GetPredefineDataByKey(data.PredefineId));
        foreach (LevelDataValidatorBase validator in _levelDataValidators)
            validator.CheckLevel(results, level);

        void Report(string title, string problem) => results.AddResult(title, $"{name} {problem}", ValidationResultTypes.Error);
    }
}
