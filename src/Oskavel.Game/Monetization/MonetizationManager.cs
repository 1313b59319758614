using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>Decides where advertisements may show, and keeps what the player can pay with.</summary>
public sealed class MonetizationManager : Component
{
    private readonly Dictionary<GameResourceTypes, EventStream<Unit>> _resourceNotEnough = [];

    /// <summary>Whether one may come between two parts of the game now.</summary>
    public bool CanShowInterstitial(string place) => false;

    /// <summary>Ends when the advertisement is closed.</summary>
    public Task ShowInterstitialAsync(string place) => Task.CompletedTask;

    /// <summary>Offers an advertisement for a reward. True when it was watched to its end.</summary>
    public Task<bool> GetRewardedAsync(string place)
    {
        var answer = new TaskCompletionSource<bool>();
        QuendleExt.ShowRewarded(place, isEarned => answer.TrySetResult(isEarned));
        return answer.Task;
    }

    /// <summary>Pays, or says that the player has not enough.</summary>
    public bool TryToPay(GameResourceTypes resourceType, int amount, string place)
    {
        int owned = GameModel.GetGameResourceParam(resourceType, 0).Value;
        if (owned < amount)
        {
            NotEnough(resourceType).Raise(Unit.Default);
            return false;
        }

        GameModel.SetGameResourceParam(resourceType, owned - amount);
        return true;
    }

    /// <summary>A payment has failed for want of it.</summary>
    public Observable<Unit> GetResourceNotEnoughObservable(GameResourceTypes resourceType) => NotEnough(resourceType);

    /// <summary>Gives something to the player.</summary>
    /// <param name="viewportPos">The part of the screen that it comes from.</param>
    public void AddResourceWithMovingPoints(GameResourceTypes resourceType, int count, Vector2 viewportPos, string placement) =>
        GameModel.SetGameResourceParam(resourceType, GameModel.GetGameResourceParam(resourceType, 0).Value + count);

    /// <summary>Opens the shop where it sells this.</summary>
    public void RequestGameResource(GameResourceTypes resourceType)
    {
    }

    private EventStream<Unit> NotEnough(GameResourceTypes resourceType)
    {
        if (!_resourceNotEnough.TryGetValue(resourceType, out EventStream<Unit>? stream))
            _resourceNotEnough[resourceType] = stream = new EventStream<Unit>();
        return stream;
    }
}
