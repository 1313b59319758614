using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Hud;
using R3;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Shows the whole land with its slots clear of the HUD, from as near as that allows, and moves the view no more than it takes.
/// </summary>
public sealed class LandInView : Component
{
    private const float ZoomDuration = 1;

    /// <summary>How much farther the camera steps back than it must, so that it doesn't creep.</summary>
    private const float Reserve = 1.08f;

    /// <summary>Between the heights that are tried.</summary>
    private const float HeightStep = 1.02f;

    private const float MostHeight = 1000;

    /// <summary>How far behind the middle of its tile the top of a tall building is seen, such as a lighthouse.</summary>
    private const float ReachOfBuildings = 1.3f;

    private static readonly Rect[] WindowEdges = [new(0, 0.01f, 1, 0), new(0, 0.99f, 1, 0), new(0.01f, 0, 0, 1), new(0.99f, 0, 0, 1)];

    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private CameraController _cameraController = null!;
    [Peer] private GameCamera _gameCamera = null!;
    private IDisposable? _sessions;

    /// <summary>From where the land is played on in this level. It only grows.</summary>
    private float _height;

    private static IEnumerable<Rect> Hud => Runtime.Current.World.Find<HudLayout>()?.LastingPieces ?? [];

    /// <summary>Makes room for a land that has grown.</summary>
    /// <param name="newest">Stays in view with its neighbours where the land is too large to be seen as a whole.</param>
    public void ShowLand(HexCoord newest)
    {
        Vector2[] sides = [.. FindSides()];
        Vector3 behind = Vector3.Transform(Vector3.UnitZ, Rotations.AboutY(_gameManager.CameraRotation.Value)) * ReachOfBuildings;
        var land = new PlacesInRoom(
            [newest, .. _gridBehaviour.GameHexes.Keys, .. _gridBehaviour.BoundHexes.Keys], sides,
            _gridBehaviour.GameHexes.Keys.Select(place => place.WorldPosition() + behind));
        Vector2 focus = OnGround(_gameManager.FocusPosition.Value);
        float height = _cameraController.HeightAtRest, heightForAll = height;
        if (!_cameraController.IsZoomedByPlayer)
        {
            heightForAll = FindHeight(land, focus);
            float farthest = _gameCamera.HeightForTiles(_cameraController.Config.LeastTileWidth);
            height = _height = MathF.Max(_height, MathF.Min(heightForAll, farthest));
            _cameraController.SetHeightSmooth(height, ZoomDuration);
        }

        land.TryBringIn(ref focus, heightForAll);
        new PlacesInRoom([newest, .. newest.Neighbors()], sides).TryBringIn(ref focus, height);
        _gameManager.SetFocusPosition(new Vector3(focus.X, 0, focus.Y));
    }

    /// <summary>Begins again from near, and steps back only as far as the land of now asks for.</summary>
    public void ShowLandFromNear()
    {
        _height = _gameCamera.MinFollowOffset.Y;
        ShowLand(_gridBehaviour.StartGridPosition);
    }

    /// <summary>Moves the view only if a tile there is out of view or beneath the HUD.</summary>
    public void ShowPlace(HexCoord place)
    {
        if (FindTile(place.WorldPosition(), PlacesInRoom.TileRadius) is { X: >= 0, Y: >= 0, XMax: <= 1, YMax: <= 1 } tile && !Hud.Any(tile.Overlaps))
            return;

        // A text box has already shifted the view.
        Vector2 shift = _gameCamera.View.LensShift - _gameCamera.LensShiftAtRest, focus = OnGround(_gameManager.FocusPosition.Value);
        if (new PlacesInRoom([place], FindSides(shift)).TryBringIn(ref focus, _cameraController.HeightAtRest))
            _gameManager.SetFocusPosition(new Vector3(focus.X, 0, focus.Y));
    }

    /// <summary>Where a tile is seen now, in viewport units.</summary>
    /// <param name="radius">How much of it counts around its middle; 1 reaches its corners.</param>
    public Rect FindTile(Vector3 middle, float radius)
    {
        Camera camera = _gameCamera.Camera;
        Vector3 right = camera.Object.Right, away = Vector3.Cross(right, Vector3.UnitY);
        Vector3 near = camera.WorldToViewport(middle - (right + away) * radius);
        Vector3 far = camera.WorldToViewport(middle + (right + away) * radius);
        return Rect.FromCorners(new Vector2(near.X, near.Y), new Vector2(far.X, far.Y));
    }

    protected override void OnWake() => _sessions = _gameManager.OnSessionStartedAsObservable().Subscribe(Begin);

    protected override void OnDestroy() => _sessions?.Dispose();

    /// <summary>A saved level opens as it was left; a new one may begin with tiles far apart.</summary>
    private void Begin(Session session)
    {
        _height = _cameraController.HeightAtRest;
        if (!session.CreatedFromSave && _gameManager.CameraFocusEnabled)
            ShowLand(_gridBehaviour.StartGridPosition);
    }

    /// <summary>Returns the height of now if all of the land fits, or else one from which it does.</summary>
    private float FindHeight(PlacesInRoom land, Vector2 focus)
    {
        float nearest = MathF.Max(_height, _gameCamera.MinFollowOffset.Y), height = nearest;
        while (!land.TryBringIn(ref focus, height) && height < MostHeight)
            height *= HeightStep;
        return height > nearest ? height * Reserve : height;
    }

    /// <summary>
    /// The room for the land is bounded by a straight line in front of each piece of the HUD and each edge of the window, at right angles
    /// to the way there.
    /// </summary>
    /// <param name="shift">How far the view is shifted from where it rests, in viewport units.</param>
    /// <returns>The nearest point of each line, from the focus, for a height of 1.</returns>
    private IEnumerable<Vector2> FindSides(Vector2 shift = default)
    {
        Quaternion facing = Rotations.AboutY(_gameManager.CameraRotation.Value);
        foreach (Rect piece in Hud.Concat(WindowEdges))
        {
            Vector2[] corners =
            [
                .. new[] { piece.Min, new(piece.XMax, piece.Y), piece.Max, new(piece.X, piece.YMax) }
                .Select(corner => _gameCamera.GroundAt(corner - shift)),
            ];
            Vector2 nearest = corners.Select((corner, i) => NearestToFocus(corner, corners[(i + 1) % 4])).MinBy(static point => point.LengthSquared());
            yield return OnGround(Vector3.Transform(new Vector3(nearest.X, 0, nearest.Y), facing));
        }
    }

    private static Vector2 NearestToFocus(Vector2 from, Vector2 to)
    {
        Vector2 way = to - from;
        float length = way.LengthSquared();
        return length == 0 ? from : from + way * Math.Clamp(-Vector2.Dot(from, way) / length, 0, 1);
    }

    private static Vector2 OnGround(Vector3 point) => new(point.X, point.Z);
}
