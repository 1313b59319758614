using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>
/// A decoration of a cover that may begin to go round its points when its tile comes to certain places. Once it has been
/// disabled, it stays still.
/// </summary>
public sealed class SidewayMovement : PointFollower
{
    private IDisposable? _subscription;

    public required Cover Cover { get; init; }

    public IReadOnlyList<SceneObject> Points { get; set; } = [];

    public IReadOnlyList<HexPlaces> ValidHexPlaces { get; set; } = [];

    /// <summary>From 0 to 1, drawn each time the tile comes to a valid place.</summary>
    public float ChanceToMove { get; set; } = 0.5f;

    protected override int PointCount => Points.Count;

    protected override Vector3 GetPoint(int index) => Points[index].Position;

    protected override void OnWake() => _subscription = Cover.HexPlace.Subscribe(place =>
    {
        if (ValidHexPlaces.Contains(place) && Points.Count > 0 && GlobalRandom.Unit() <= ChanceToMove)
            StartMoving();
    });

    protected override void OnDisable()
    {
        _subscription?.Dispose();
        base.OnDisable();
    }

    protected override void OnDestroy() => _subscription?.Dispose();
}
