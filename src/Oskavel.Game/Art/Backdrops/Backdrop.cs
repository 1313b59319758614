using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Art.Backdrops;

/// <summary>
/// Moves the pieces of the world below the board. They repeat with a period, and each is shown at its repetition nearest to
/// where the camera looks, so the world has no end. shared/distance.glsl fades them out before they jump.
/// </summary>
[Order(FrameOrder.PlacedThroughCameras)]
internal sealed class Backdrop(Camera camera) : Component
{
    /// <summary>From the land down to the floor. shared/distance.glsl has the same number.</summary>
    public const float Depth = 26;

    public const float Period = 224;

    /// <summary>The floor moves in whole cells of its mesh, so that its colours stay where they are.</summary>
    public const float FloorCell = 8;

    private const float FlattestView = 0.2f;

    private readonly List<Piece> _pieces = [];
    private double _time;

    public required SceneObject Floor { get; init; }

    /// <summary>The repetition of a place that is nearest to another.</summary>
    public static Vector3 Nearest(Vector3 place, Vector3 focus, float period = Period) =>
        place + period * new Vector3(MathF.Round((focus.X - place.X) / period), 0, MathF.Round((focus.Z - place.Z) / period));

    public void Add(Piece piece) => _pieces.Add(piece);

    protected override void OnLateFrame()
    {
        _time += Runtime.Current.Clock.DeltaTime;
        Vector3 eye = camera.Object.Position, forward = camera.Object.Forward;
        Vector3 focus = eye + forward * ((eye.Y + Depth) / Math.Max(-forward.Y, FlattestView));
        Quaternion facing = camera.Object.Rotation;
        Move(Floor, Nearest(new Vector3(0, -Depth, 0), focus, FloorCell));
        foreach (Piece piece in _pieces)
        {
            Vector3 place = Nearest(piece.Start + WayOf(piece), focus);
            Move(piece.Object, place);
            if (piece.FacesCamera)
                piece.Object.LocalRotation = facing;
            else if (piece.Spin != 0)
                piece.Object.LocalRotation = Rotations.AboutY(piece.Start.X * 50 + (float)(piece.Spin * _time % 360));
        }
    }

    /// <summary>Without whole periods, so that it stays exact over days.</summary>
    private Vector3 WayOf(in Piece piece) => new((float)(piece.Velocity.X * _time % Period), 0, (float)(piece.Velocity.Z * _time % Period));

    private static void Move(SceneObject thing, Vector3 place)
    {
        if (thing.LocalPosition != place)
            thing.LocalPosition = place;
    }

    /// <param name="Velocity">World units a second, along the ground.</param>
    /// <param name="Spin">Degrees a second about the vertical.</param>
    public readonly record struct Piece(SceneObject Object, Vector3 Start, Vector3 Velocity = default, float Spin = 0, bool FacesCamera = false);
}
