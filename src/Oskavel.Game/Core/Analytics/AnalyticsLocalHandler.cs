/*
 * Collects one text row per placed tile and writes the rows to the log when the game reaches its
 * results state. OnStart links three streams to the shared list _turns: analytics events add rows,
 * a new session empties it, and the results state prints it. Without developer mode or a
 * GameManager nothing is subscribed.
 */
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Core.Analytics;

/// <summary>
/// Shows developers the course of a level at its end: a line in the log for each "tile_place_completed" that comes with
/// its context on <see cref="AnalyticsManager.OnEventAsObservable"/>.
/// </summary>
public sealed class AnalyticsLocalHandler : Component
{
    private readonly CompositeDisposable _disposables = new();
    private readonly List<string> _turns = [];

    protected override void OnStart()
    {
        if (!GameModel.DevModeEnabled || Runtime.Current.World.Find<GameManager>() is not { } game)
            return;

        AnalyticsManager.Instance.OnEventAsObservable().Subscribe(Record).AddTo(_disposables);
        game.Session.Subscribe(_ => _turns.Clear()).AddTo(_disposables);
        // Reporting leaves the rows in place; only a value from Session clears them.
        game.GameState.Where(static state => state == GameStates.LevelResults).Subscribe(_ => Report()).AddTo(_disposables);
    }

    protected override void OnDestroy() => _disposables.Dispose();

    private void Record(AnalyticsEventData told)
    {
        if (told.Name != "tile_place_completed" || !told.Data.TryGetValue("context", out string? context))
            return;

        JObject level = JObject.Parse(context);
        // Tiles 12, stars 340 and hand 7 give "12,340,7", matching the header in Report. A missing
        // member leaves its piece empty.
        _turns.Add($"{level["tiles"]},{level["stars"]},{level["hand"]}");
    }

    private void Report()
    {
        Log.Info("-------- Level Results START ----------");
        Log.Info(_turns.Count == 0 ? "" : $"turn, score, hand\n{string.Join('\n', _turns)}");
        Log.Info("-------- Level Results END ----------");
    }
}
