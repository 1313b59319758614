using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Levels.Goals;

/// <summary>The first level with goals of the test's own, played with hand-made tiles.</summary>
public sealed class GoalsFixture(KillableGame life) : IDisposable
{
    /// <param name="goals">Separated by commas, each as kind, target and second parameter: "AreaCoverType 3 Field".</param>
    /// <param name="settings">More remote settings, each with a comma after it.</param>
    public GoalsFixture(string goals, string settings = "", Action<Preferences>? stored = null)
        : this(new KillableGame(store =>
        {
            stored?.Invoke(store);
            File.WriteAllText(Runtime.Current.PlayerData.PathOf(GameStart.SettingsFile), Settings(goals, settings));
        }))
    {
    }

    public KillableGame Life => life;
    public TestGame Game => life.Game;
    public GoalsManager Goals => life.World.Require<GoalsManager>();
    public Session Session => life.Session;

    /// <summary>The goals' progress, such as "2/3 0/1".</summary>
    public string Progress => string.Join(' ', Goals.Goals.Select(goal => $"{goal.CurrentProgress.Value}/{goal.TargetProgress}"));

    /// <summary>What the items of the panel show in their slots, without marks.</summary>
    public string Panel => string.Join(' ', life.World.FindAll<GoalItemUI>().Select(TextInSlot));

    /// <summary>The next run, with other goals in the settings.</summary>
    public static GoalsFixture After(DirectoryInfo left, string goals)
    {
        File.WriteAllText(Path.Combine(left.FullName, GameStart.SettingsFile), Settings(goals, ""));
        return new GoalsFixture(KillableGame.After(left));
    }

    /// <summary>Makes a whole tile of a cover the hand's current one.</summary>
    public HexCoverData Hold(CoverTypes cover)
    {
        HexCoverData tile = EmptyBoardFixture.Tile((cover, 6));
        life.Hand.AddTileToHead(tile);
        life.Hand.UpdateCurrentTile();
        return tile;
    }

    /// <summary>Puts a whole tile down, counted from the level's first slot.</summary>
    public void Put(int q, int r, CoverTypes cover) =>
        life.Manager.CreateHex((life.Board.StartGridPosition + new HexCoord(q, r)).WorldPosition(), Hold(cover), 0, isMoving: false).ShouldBeTrue();

    public void Confirm() => life.Manager.ApplyGameHexManipulation();

    /// <summary>Places a tile and waits until its points have landed.</summary>
    public void Place(int q, int r, CoverTypes cover)
    {
        Put(q, r, cover);
        Confirm();
        Game.Step();
        Game.StepUntil(() => !Goals.AnyGoalInProcess.Value);
    }

    public void Dispose() => life.Dispose();

    private static string Settings(string goals, string settings)
    {
        IEnumerable<GoalData> data = goals.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(goal => goal.Split(' '))
            .Select(words => new GoalData(Enum.Parse<GoalType>(words[0]), int.Parse(words[1]), words.ElementAtOrDefault(2)));
        string levels = Json.Write(new[] { new GoalsManagerConfig.LevelGoalsConfiguration(0, [.. data]) });
        return $$"""{ "game_settings": { {{settings}} "game_feature_goals_enabled": 1, "game_feature_goals_level_goals": {{Json.Write(levels)}} } }""";
    }

    private static string TextInSlot(GoalItemUI item)
    {
        SceneObject slot = item.Object.GetInChildren<Mask>()!.Object;
        SceneObject shown = slot.Children.Single(child => Math.Abs(((UiNode)child).AnchoredPosition.X) < 1);
        return System.Text.RegularExpressions.Regex.Replace(shown.GetInChildren<Label>()!.Text, "<.*?>", "");
    }
}
