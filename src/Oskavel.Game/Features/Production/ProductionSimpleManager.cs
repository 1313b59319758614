using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.Production;

/// <summary>Lets buildings grow with the land around them.</summary>
public sealed class ProductionSimpleManager : Component, IMayBringTiles
{
    private readonly ReactiveValue<bool> _rewardInProgress = new();

    /// <summary>A building is still paying what it owes.</summary>
    public ReadOnlyReactiveValue<bool> RewardInProgress => _rewardInProgress;

    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => RewardInProgress;
}
