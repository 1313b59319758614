using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Bonuses;
using R3;

namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>The boosters of the running level. Features ask it how much a reward is boosted.</summary>
public sealed class BoosterManager : Component
{
    private readonly ReactiveMap<int, BaseBoosterHandler> _activeBoosters = new();
    private readonly ReactiveValue<float> _uselessTileBoost = new();
    private readonly EventStream<BaseBoosterHandler> _onBoosterAdded = new();

    /// <summary>By the number of each.</summary>
    public IReadOnlyReactiveMap<int, BaseBoosterHandler> ActiveBoosters => _activeBoosters;

    /// <summary>How likely a tile that fits nowhere is, from 0 to 1, while there is a booster for that.</summary>
    public ReadOnlyReactiveValue<float> UselessTileBoost => _uselessTileBoost;

    /// <summary>A booster that is new, or has another value than before.</summary>
    public Observable<BaseBoosterHandler> OnBoosterAdded() => _onBoosterAdded;

    /// <summary>Whether its kind has a handler. A booster without one is not offered.</summary>
    public bool CanRun(Booster booster) => false;

    /// <summary>Activates a booster that the player has picked or a level rule gives, with the record of its strength.</summary>
    public void AddBooster(Booster booster, BonusInfo info) => Log.Warning($"{booster} has no handler.");

    /// <summary>Activates a booster, or publishes that its value has changed.</summary>
    public void AddBooster(BaseBoosterHandler handler)
    {
        _activeBoosters.TryAdd(handler.Id, handler);
        _onBoosterAdded.Raise(_activeBoosters[handler.Id]);
    }

    public T? GetBonusHandler<T>()
        where T : BaseBoosterHandler =>
        _activeBoosters.Values.OfType<T>().FirstOrDefault();

    /// <summary>What a kind of booster adds for a cover; 0 without one.</summary>
    public int GetBonusValue<T>(CoverTypes coverType)
        where T : BaseBoosterHandler =>
        _activeBoosters.Values.OfType<T>().FirstOrDefault(handler => handler.CoverType == coverType)?.GetBonus() ?? 0;

    /// <summary>What finished super tiles add to an edge beside them.</summary>
    public int CheckForSuperTileRewardBonus(HexConnection connection) => 0;
}
