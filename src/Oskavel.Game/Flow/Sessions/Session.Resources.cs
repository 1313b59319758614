using Oskavel.Engine.Streams;

namespace Oskavel.Game.Flow.Sessions;

/// <summary>
/// What the player has in the level. Earned points count from the moment they start to fly; what flies moves to the real
/// amount when it arrives. No amount falls below 0.
/// </summary>
public sealed partial class Session
{
    private readonly Dictionary<SessionResourceTypes, ReactiveValue<int>> _resources = [];
    private readonly Dictionary<SessionResourceTypes, ReactiveValue<int>> _movingResources = [];

    /// <summary>With what is on its way.</summary>
    public int GetResourceCount(SessionResourceTypes type) => AmountOf(_resources, type).Value + AmountOf(_movingResources, type).Value;

    /// <summary>What has arrived.</summary>
    public ReadOnlyReactiveValue<int> GetResourceReactiveProperty(SessionResourceTypes type) => AmountOf(_resources, type);

    /// <summary>What is on its way.</summary>
    public ReadOnlyReactiveValue<int> GetMovingResourceReactiveProperty(SessionResourceTypes type) => AmountOf(_movingResources, type);

    public void SetResource(SessionResourceTypes type, int amount) => AmountOf(_resources, type).Value = Math.Max(0, amount);

    public void ChangeResource(SessionResourceTypes type, int delta) => SetResource(type, AmountOf(_resources, type).Value + delta);

    public void SetMovingResource(SessionResourceTypes type, int amount) =>
        AmountOf(_movingResources, type).Value = Math.Max(0, amount);

    public void ChangeMovingResource(SessionResourceTypes type, int delta) =>
        SetMovingResource(type, AmountOf(_movingResources, type).Value + delta);

    private static ReactiveValue<int> AmountOf(Dictionary<SessionResourceTypes, ReactiveValue<int>> amounts, SessionResourceTypes type)
    {
        if (!amounts.TryGetValue(type, out ReactiveValue<int>? amount))
            amounts[type] = amount = new ReactiveValue<int>();
        return amount;
    }
}
