using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Fades a sign over the land out with the results, which show the land alone, and in again for who builds on.</summary>
public sealed class HideInResults : Component
{
    private IDisposable? _following;

    protected override void OnWake()
    {
        Group sign = Object.GetOrAdd<Group>();
        _following = Runtime.Current.World.Find<GameManager>()?.GameState.Skip(1).Subscribe(state => sign.Show(state != GameStates.LevelResults));
    }

    protected override void OnDestroy() => _following?.Dispose();
}
