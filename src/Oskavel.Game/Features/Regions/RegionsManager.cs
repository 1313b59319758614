using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Features.Regions;

/// <summary>Divides the board into parts that open one by one.</summary>
public sealed class RegionsManager : Component
{
    private readonly ReactiveValue<bool> _outOfPlace = new();

    /// <summary>No free place is left outside the closed regions.</summary>
    public ReadOnlyReactiveValue<bool> OutOfPlace => _outOfPlace;

    /// <summary>The keys that open the next region.</summary>
    public int UnlockPrice => 0;
}
