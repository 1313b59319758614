/*
 * Reports how levels start, end, fail and continue, and how their goals and star rewards progress.
 * The city methods first ask CurrentLevel for the level's data and kind, then choose between the
 * main and the extra call. GetContextJson then asks the context sources a second time, so their
 * Describe methods should only fill in values and change nothing else.
 */
using Oskavel.Game.Levels;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Core.Analytics;

// Main levels and all others have events of their own; outside a level counts as a main one.
public sealed partial class AnalyticsManager
{
    public void TrackCityStarted()
    {
        Context level = CurrentLevel(out bool isMain);
        // The extra calls take no level number of their own; for such a level the id is found only
        // in the context.
        if (isMain)
            Quendle.trackLevelStarted("", level.LevelId, 0, level.LevelType, 0, GetContextJson());
        else
            Quendle.trackLevelExtraStarted("", 0, level.LevelType, GetContextJson());
    }

    public void TrackCityCompleted(int score)
    {
        Context level = CurrentLevel(out bool isMain);
        if (isMain)
            Quendle.trackLevelCompleted("", level.LevelId, score, level.LevelType, 0, GetContextJson());
        else
            Quendle.trackLevelExtraCompleted("", score, 0, level.LevelType, GetContextJson());
    }

    public void TrackCityFailed(int score)
    {
        Context level = CurrentLevel(out bool isMain);
        // Goes out for both kinds of level, ahead of the specific failure call.
        Quendle.trackEvent("city_failed", "", GetContextJson());
        if (isMain)
            Quendle.trackLevelFailed("", level.LevelId, score, level.LevelType, 0, GetContextJson());
        else
            Quendle.trackLevelExtraFailed("", score, 0, level.LevelType, GetContextJson());
    }

    /// <summary>
    /// One event name serves both kinds of level, so only the type sent with it tells them apart.
    /// </summary>
    public void TrackCityContinued() =>
        Quendle.trackEvent("level_continued", CurrentLevel(out _).LevelType, GetContextJson());

    public void TrackCityEnded()
    {
        Context level = CurrentLevel(out bool isMain);
        Quendle.trackEvent(isMain ? "level_ended" : "level_extra_ended", 0, 0, level.LevelType, GetContextJson());
    }

    public void TrackGoalAcquired(string goalType, string goalTextId, int targetCount) =>
        TrackWithTag("goal_acquired", goalType, targetCount, 0, goalTextId);

    public void TrackGoalAchieved(string goalType, string goalTextId, int targetCount) =>
        TrackWithTag("goal_achieved", goalType, targetCount, 0, goalTextId);

    public void TrackGoalMilestoneAchieved(string goalType, string goalTextId, int targetCount, int currentProgress) =>
        TrackWithTag("goal_milestone_achieved", goalType, targetCount, currentProgress, goalTextId);

    /// <summary>
    /// The target comes first and the progress second: failing at 7 of 10 sends 10 and 7. Goals
    /// acquired or achieved send 0 in the second place.
    /// </summary>
    public void TrackGoalFailed(string goalType, string goalTextId, int targetCount, int currentProgressCount) =>
        TrackWithTag("goal_failed", goalType, targetCount, currentProgressCount, goalTextId);

    public void TrackGoalAtWin(string goalType, string goalTextId, int targetCount, int currentProgressCount) =>
        TrackWithTag("goal_at_win", goalType, targetCount, currentProgressCount, goalTextId);

    public void TrackStarProgressReward(string unlockKey) =>
        Quendle.trackEvent("star_progress_reward", unlockKey, GetContextJson());

    private static Context CurrentLevel(out bool isMain)
    {
        // With no context source in the scene this gives a blank context: level id 0 and no type,
        // which the next line takes as a main level.
        Context level = Describe() ?? new Context();
        // The type is compared as text, so sources must write the enum member's exact name; any
        // other text counts as an extra level.
        isMain = level.LevelType is null or nameof(LevelTypes.Main);
        return level;
    }
}
