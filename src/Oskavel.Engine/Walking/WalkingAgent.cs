using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Walking;

/// <summary>
/// Walks its object over the surface for its kind, around corners, facing where it goes. It doesn't avoid other agents. A
/// destination counts from the frame after it is set; until then the agent reports its previous state.
/// </summary>
public sealed class WalkingAgent : Component
{
    private readonly List<Vector3> _corners = new(capacity: 16); // Most paths fit, so that setting out allocates nothing.
    private WalkPathStatus _status = WalkPathStatus.Invalid;
    private WalkPath? _pathCopy;
    private Vector3? _destination;
    private bool _isAsked;
    private int _askedInFrame;
    private int _surfaceVersion;
    private int _corner;

    /// <summary>The number of its kind; see <see cref="WalkingSurfaces.Define"/>.</summary>
    public int Kind { get; set; }

    /// <summary>World units a second.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>Degrees a second.</summary>
    public float TurnSpeed { get; set; } = 360f;

    /// <summary>How far the object's origin floats above the ground.</summary>
    public float HeightOffset { get; set; }

    /// <summary>Where it goes or went last; where it stands when it never went anywhere.</summary>
    public Vector3 Destination
    {
        get => _destination ?? Foot;
        set
        {
            _destination = value;
            _isAsked = true;
            _askedInFrame = Runtime.Current.Clock.Frame;
        }
    }

    /// <summary>Whether it is following a path.</summary>
    public bool HasPath
    {
        get
        {
            Plan();
            return _corner < _corners.Count;
        }
    }

    /// <summary>Its path from where it set out, through the corners to the end.</summary>
    public WalkPath Path
    {
        get
        {
            Plan();
            return _pathCopy ??= new WalkPath(_status, [.. _corners]);
        }
    }

    public bool IsOnSurface => WalkingSurfaces.Current.TryFindNearest(Foot, WalkingSurfaces.Reach, Kind, out _);

    private Vector3 Foot => Object.Position - new Vector3(0, HeightOffset, 0);

    /// <summary>The status of the path that it would take from here, without the cost of searching that path.</summary>
    public WalkPathStatus PathStatusTo(Vector3 target) => WalkingSurfaces.Current.GetPathStatus(Foot, target, Kind);

    /// <summary>
    /// Puts it on the surface there and clears its path. Returns false and doesn't move when there is no surface.
    /// </summary>
    public bool Warp(Vector3 place)
    {
        if (!WalkingSurfaces.Current.TryFindNearest(place, WalkingSurfaces.Reach, Kind, out Vector3 found))
            return false;

        Stop();
        StandAt(found);
        return true;
    }

    /// <summary>Clears its path and stops where it is.</summary>
    public void Stop()
    {
        _destination = null;
        _isAsked = false;
        _corners.Clear();
        _status = WalkPathStatus.Invalid;
        _pathCopy = null;
        _corner = 0;
    }

    protected override void OnEnable() => Runtime.Current.Agents.Add(this);

    protected override void OnDisable() => Runtime.Current.Agents.Remove(this);

    internal void Step(float seconds)
    {
        if (!HasPath || seconds <= 0)
            return;

        Vector3 foot = Foot, before = foot;
        float way = Speed * seconds;
        while (way > 0 && _corner < _corners.Count)
        {
            Vector3 corner = _corners[_corner];
            float left = Vector3.Distance(foot, corner);
            if (left > way)
            {
                foot = Vector3.Lerp(foot, corner, way / left);
                break;
            }

            way -= left;
            foot = corner;
            _corner++;
        }

        StandAt(foot);
        Face(foot - before, seconds);
    }

    private void Plan()
    {
        WalkingSurfaces surfaces = WalkingSurfaces.Current;
        bool isDue = _isAsked && Runtime.Current.Clock.Frame > _askedInFrame;
        bool isOld = !_isAsked && _surfaceVersion != surfaces.GetVersion(Kind) && _corner < _corners.Count;
        if (!isDue && !isOld)
            return;

        _isAsked = false;
        _surfaceVersion = surfaces.GetVersion(Kind);
        _status = surfaces.FindPath(Foot, _destination!.Value, Kind, _corners);
        _pathCopy = null;
        _corner = 1;
        // Already there: nothing to walk.
        if (WalkPath.LengthOf(_corners) < 1e-3f)
            _corner = _corners.Count;
    }

    // Corners know only their own heights; the ground between them may rise and fall.
    private void StandAt(Vector3 foot) =>
        Object.Position = WalkingSurfaces.Current.OnGround(foot, Kind) + new Vector3(0, HeightOffset, 0);

    private void Face(Vector3 way, float seconds)
    {
        way.Y = 0;
        if (way.LengthSquared() < 1e-10f)
            return;

        float yaw = MathF.Atan2(way.X, way.Z) * Rotations.RadiansToDegrees;
        float now = Object.Euler.Y;
        float turn = Rotations.DeltaAngle(now, yaw);
        Object.Rotation = Rotations.AboutY(now + Math.Clamp(turn, -TurnSpeed * seconds, TurnSpeed * seconds));
    }
}
