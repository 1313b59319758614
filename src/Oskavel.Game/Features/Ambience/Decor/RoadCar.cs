using System.Numerics;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>Drives along a <see cref="Decor.Road"/> and back.</summary>
public sealed class RoadCar : PointFollower
{
    private List<Vector3> _points = [];

    public RoadCar() => (DistToFinalPoint, IsLookRotationEnable) = (0.05f, true);

    public Road? Road { get; private set; }

    protected override int PointCount => _points.Count;

    /// <summary>Starts at the last point. It keeps the caller's list, and reverses it now and at each end of the road.</summary>
    public void Init(Road road, List<Vector3> points)
    {
        (Road, _points) = (road, points);
        _points.Reverse();
        if (_points.Count > 0)
            Object.Position = _points[0];
        StartMoving();
    }

    protected override Vector3 GetPoint(int index) => _points[index];

    protected override void OnRoundEnded() => _points.Reverse();
}
