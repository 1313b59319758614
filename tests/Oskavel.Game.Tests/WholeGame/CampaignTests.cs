/*
 * Plays the shipped game from a new start through sixty levels and checks that each lesson comes
 * once and on time. CampaignPlayer does the playing, a subscription to the lesson controller notes
 * when steps are entered, and LessonsInSight looks at the screen after each act. The timeline is
 * compared only after the last level. ComparablePlay uses the same timeline to mark the lessons of
 * levels already won as completed.
 */
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Tests.WholeGame;

/// <summary>A new player goes through the first sixty levels of the game as it ships.</summary>
public sealed class CampaignTests
{
    /// <summary>Some lessons wait for a tile that comes by chance.</summary>
    private const int MostLevelsLate = 2;

    /// <summary>Each lesson, with the level in which or on the map before which it is shown.</summary>
    public static readonly IReadOnlyDictionary<string, int> Timeline = new Dictionary<string, int>
    {
        ["ConfirmTilePlacementTutorialStep"] = 1,
        ["ShowTilesTutorialStep"] = 1,
        ["GetFirstRewardTutorialStep"] = 1,
        ["StartNextLevelTutorialStep"] = 2,
        ["ZoomTutorialStep"] = 2,
        ["UniqueTileTutorialStep"] = 3,
        ["AdvancedGalleryUniqueTutorialStep"] = 4,
        ["HintTutorialStep"] = 7,
        ["PredefineTilesTutorialStep"] = 8,
        ["FocusOnHandSuperTileTutorialStep"] = 9,
        ["ProductionSimplePlacementTutorialStep"] = 12,
        ["ProductionSimpleRingTutorialStep"] = 12,
        ["MysticLevelTutorialStep"] = 13,
        ["EraserAlterTutorialStep"] = 14,
        ["BonusBoxTutorialStep"] = 15,
        ["MatchingCoverTypeGoalTutorialStep"] = 16,
        ["GetFirstPerkTutorialStep"] = 17,
        ["NavMeshQuestPlaceFirstTileTutorialStep"] = 18,
        ["CoverWavePlacementTutorialStep"] = 19,
        ["StashAlterTutorialStep"] = 21,
        ["ShopChestTutorialStep"] = 22,
        ["AreaCoverTypeGoalTutorialStep"] = 23,
        ["ChameleonFirstTutorialStep"] = 25,
        ["RegionUnlockTutorialStep"] = 26,
        ["ChameleonBoosterIntroduceTutorialStep"] = 27,
        ["FinishSuperTilesGoalTutorialStep"] = 28,
        ["SupplyTutorialStep"] = 29,
        ["RewardCellsTutorialStep"] = 31,
        ["AdvancedGalleryKitTutorialStep"] = 32,
        ["GetProductionIncomeGoalTutorialStep"] = 33,
        ["RotationDisableTileFocusTutorialStep"] = 34,
        ["FlagForLocksWithKeysEffectShowTutorial"] = 38,
        ["ThrowBoardEffectTutorial"] = 41,
        ["MultiStarsCollectTutorialStep"] = 43,
        ["ThrowingSuperTileTutorialStep"] = 45,
        ["FlagForLocksWithTurnsEffectShowTutorial"] = 47,
        ["MysticTilesActivationGoalTutorialStep"] = 49,
        ["OddTileTutorialStep"] = 51,
        ["SpreadingBlockTutorialStep"] = 60,
    };

    [Fact]
    public void Sixty_levels_end_without_an_error_and_each_lesson_comes_once_in_its_time_and_covers_nothing_that_it_shows()
    {
        using var game = new TestGame();
        TutorialController lessons = game.StartFirstLevel(new StartConditions { AsShipped = true }).Require<TutorialController>();
        var eyes = new LessonsInSight(game, lessons);
        var player = new CampaignPlayer(game) { Eyes = eyes };
        // Declared outside the loop because the subscription below reads it whenever a step is
        // entered, and so sees the level being played at that moment.
        int level = 1;
        Dictionary<string, int> firstShown = [];
        List<string> faults = [];
        lessons.OnStepEnterAsObservable().Subscribe(step =>
        {
            // Keeps the first level only; entering the step again doesn't move it.
            firstShown.TryAdd(step.StepName, level);
            if (lessons.IsStepCompleted(step.StepName))
                faults.Add($"{step.StepName} came again at level {level}.");
        });

        // Each call returns when the levels up to this one are paid for and the map is free of
        // popups and lessons.
        for (; level <= 60; level++)
            player.PlayThrough(level);

        foreach ((string lesson, int due) in Timeline)
        {
            // A lesson that never came gives 0, which is below every due level and so counts as a
            // fault.
            int shown = firstShown.GetValueOrDefault(lesson);
            // A lesson due at level 7 may come at 7, 8 or 9, but not at 6. The one due at 60 has
            // no such leeway, as the play ends there.
            if (shown < due || shown > due + MostLevelsLate || !lessons.IsStepCompleted(lesson))
                faults.Add($"{lesson} is due at level {due}; it came at level {shown}, completed: {lessons.IsStepCompleted(lesson)}.");
        }

        // Faults are gathered instead of failing at once, so that one long run reports them all,
        // together with what the eyes have found.
        faults.Concat(eyes.Faults).ShouldBeEmpty();
    }
}
