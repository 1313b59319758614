using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Keeps the whole land inside a part of the window, for a view that looks at the middle of the board. It shifts the view's lens
/// to that part and tells the caller how far away to stand. The distance holds from every side, so it stays the same while the
/// camera circles.
/// </summary>
public sealed class LandFraming : Component
{
    public static readonly Rect WholeWindow = new(0.03f, 0.03f, 0.94f, 0.94f);

    /// <summary>From the middle of a tile to its corners.</summary>
    private const float TileRadius = 1;

    /// <summary>How far roofs reach above, and the sides of tiles below, the point that the view looks at.</summary>
    private const float HalfHeight = 0.9f;

    private const float SmoothTime = 0.35f;

    [Peer] private GridBehaviour _gridBehaviour = null!;
    private Vector2 _center = WholeWindow.Center, _centerVelocity;
    private Vector2 _size = WholeWindow.Size, _sizeVelocity;
    private (Bounds Bounds, int Tiles) _measured;
    private float _landRadius = TileRadius;

    public required CameraView View { get; init; }

    /// <summary>The part of the window for the land, in viewport units. The view glides to a new one.</summary>
    public Rect Area { get; set; } = WholeWindow;

    /// <summary>Returns the least distance from the middle of the board at which all of the land fits.</summary>
    /// <param name="pitch">How steeply the camera looks down, in radians.</param>
    public float GetDistance(float pitch)
    {
        Screen screen = Runtime.Current.Screen;
        Vector2 slope = _size * new Vector2((float)screen.Width / screen.Height, 1) * MathF.Tan(View.FieldOfView / 2 * Rotations.DegreesToRadians);
        (float sin, float cos) = MathF.SinCos(pitch);
        float radius = GetLandRadius();

        // The land lies in a flat cylinder. Its sides must fit across, and its nearest edge above the area's lower edge.
        float forWidth = radius * new Vector2(1 / slope.X, cos).Length();
        float forHeight = (radius * sin + HalfHeight * cos) / slope.Y + radius * cos;
        return MathF.Max(forWidth, forHeight) + HalfHeight * sin;
    }

    protected override void OnFrame()
    {
        float deltaTime = Runtime.Current.Clock.DeltaTime;
        _center = Smoothing.Step(_center, Area.Center, ref _centerVelocity, SmoothTime, deltaTime);
        _size = Smoothing.Step(_size, Area.Size, ref _sizeVelocity, SmoothTime, deltaTime);
        View.LensShift = _center - new Vector2(0.5f);
    }

    private float GetLandRadius()
    {
        (Bounds Bounds, int Tiles) board = (_gridBehaviour.GetGridBounds, _gridBehaviour.GameHexes.Count);
        if (board != _measured)
        {
            _measured = board;
            _landRadius = TileRadius + FarthestTileFrom(board.Bounds.Center);
        }

        return _landRadius;
    }

    private float FarthestTileFrom(Vector3 middle) =>
        _gridBehaviour.GameHexes.Keys.Select(place => Vector3.Distance(place.WorldPosition(), middle)).DefaultIfEmpty().Max();
}
