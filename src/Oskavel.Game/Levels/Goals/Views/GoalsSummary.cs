using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>
/// The running level's goals in a row, in place of its progress in stars. That stays where stars are all that the level asks for.
/// </summary>
public sealed class GoalsSummary : Component
{
    private readonly CompositeDisposable _items = new();
    private IDisposable? _goals;

    public required UiNode Row { get; init; }

    public required SceneObject StarProgress { get; init; }

    /// <summary>Whether a level with such goals is won by more than its stars.</summary>
    public static bool AsksForMore(IReadOnlyList<BaseGoal> goals) => goals.Any(static goal => goal.GoalType != GoalType.CollectStars);

    protected override void OnEnable() => _goals = Runtime.Current.World.Require<GoalsManager>().GoalsReactiveProperty.Subscribe(Show);

    protected override void OnDisable()
    {
        _goals?.Dispose();
        _items.Clear();
    }

    private void Show(IReadOnlyList<BaseGoal> goals)
    {
        _items.Clear();
        bool asksForMore = AsksForMore(goals);
        Row.SetActive(asksForMore);
        StarProgress.SetActive(!asksForMore);
        if (!asksForMore)
            return;

        BiomeTypes biome = Runtime.Current.World.Require<GameManager>().Session.Value!.Biome.Value;
        foreach (BaseGoal goal in goals)
        {
            GoalTargetItem item = GoalTargetItem.Template.Create(Row);
            _items.Add(goal.CurrentProgress.Subscribe(_ => item.Init(goal, biome, isInProgress: true)));
            _items.Add(Disposable.Create(item.Object.Destroy));
        }
    }
}
