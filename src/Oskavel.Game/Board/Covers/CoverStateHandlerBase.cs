using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Covers;

/// <summary>A part of a cover that does something of its own when the place of its hex changes.</summary>
public abstract class CoverStateHandlerBase : Component
{
    private IDisposable? _subscription;

    /// <summary>Null means the one above this object.</summary>
    public Cover? Cover { get; set; }

    public IReadOnlyList<HexPlaces> EnabledPlaces { get; init; } = [];

    /// <summary>For messages.</summary>
    protected string CoverObjectName => Cover?.Object.Name ?? "NULL";

    protected override void OnWake()
    {
        Cover ??= Object.GetInParents<Cover>(includeInactive: true);
        _subscription = Cover?.HexPlace.Subscribe(OnPlaceChanged);
    }

    protected override void OnDestroy() => _subscription?.Dispose();

    protected abstract void OnPlaceChanged(HexPlaces place);
}
