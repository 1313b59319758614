/*
 * Mirrors the stored amount of one resource, from waking until destruction, into a value that
 * exists from construction, so that a counter can take hold of it before the store has been
 * subscribed to.
 */
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>The amount that the player owns, as it is stored.</summary>
public sealed class DirectGameResourceDataSource : GameResourceDataSource
{
    private readonly ReactiveValue<int> _countProperty = new();
    private IDisposable? _stored;

    public GameResourceTypes GameResourceType { get; init; }

    public override ReadOnlyReactiveValue<int> GetCountProperty() => _countProperty;

    protected override void OnWake() =>
        _stored = GameModel.GetGameResourceParam(GameResourceType, 0).Subscribe(count => _countProperty.Value = count);

    protected override void OnDestroy() => _stored?.Dispose();
}
