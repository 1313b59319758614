using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Features.SpecialTiles;
using R3;

namespace Oskavel.Game.Flow.Scores;

/// <summary>The next target of the score bar, with what it pays.</summary>
public sealed record RewardScoreItem : IDisposable
{
    private readonly EventStream<Unit> _onComplete = new();

    /// <summary>Where its part of the bar begins.</summary>
    public int StartScore { get; init; }

    /// <summary>The stars that reach it.</summary>
    public int TargetScore { get; init; }

    /// <summary>Where it lies along a bar, from 0 to 1.</summary>
    public float Position { get; set; }

    public ScoreRewardTypes Type { get; init; }
    public int Amount { get; init; }

    /// <summary>Of a unique tile.</summary>
    public RarityType RarityType { get; init; }

    /// <summary>The unique tile, from the moment in which it is offered.</summary>
    public UniqueTile? Landmark { get; set; }

    /// <summary>Where the interface shows it, as a part of the screen.</summary>
    public Vector2 RewardVpPosition { get; set; }

    /// <summary>Raised when the reward is being paid.</summary>
    public Observable<Unit> OnCompleteAsObservable() => _onComplete;

    public void SetAsComplete() => _onComplete.Raise(Unit.Default);

    public void Dispose() => _onComplete.Dispose();
}
