using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>Pays rewards for the stars of a level.</summary>
public sealed class ScoreManager : Component
{
    private readonly ReactiveValue<int> _score = new();
    private readonly ReactiveValue<RewardScoreItem?> _currentReward = new();
    private readonly EventStream<int> _onScoreFillComplete = new();

    /// <summary>The stars that have reached the bar.</summary>
    public ReadOnlyReactiveValue<int> Score => _score;

    /// <summary>What the bar pays next; none when there is nothing more in this level.</summary>
    public ReadOnlyReactiveValue<RewardScoreItem?> CurrentReward => _currentReward;

    /// <summary>The bar has caught up with the stars, with how many it shows.</summary>
    public Observable<int> OnScoreFillCompleteAsObservable() => _onScoreFillComplete;
}
