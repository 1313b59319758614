using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Rewards.Gallery.Rooms;

/// <summary>How a room shows a building. The positions follow from the building's shape, so that it fits the picture however it is turned.</summary>
/// <param name="Pitch">How far the camera looks down, in degrees.</param>
/// <param name="Yaw">How far the building is turned, in degrees.</param>
/// <param name="Margin">The width of the picture in widths of the building.</param>
public sealed record SuperTileRenderRoomConfig(float Pitch, float Yaw, float Margin)
{
    public static readonly SuperTileRenderRoomConfig Gallery = new(Pitch: 36, Yaw: -16, Margin: 1.1f);
    public static readonly SuperTileRenderRoomConfig Popup = new(Pitch: 30, Yaw: 0, Margin: 1.06f);
    public static readonly SuperTileRenderRoomConfig SmallView = new(Pitch: 38, Yaw: -16, Margin: 1.03f);
    public static readonly SuperTileRenderRoomConfig OfferView = new(Pitch: 28, Yaw: 16, Margin: 1.06f);

    /// <summary>Centres a model on its parent's vertical axis and aims the camera at it. The parent is at the origin of the camera's parent.</summary>
    public void Apply(SceneObject model, SceneObject camera)
    {
        (model.LocalPosition, model.LocalEuler) = (Vector3.Zero, new Vector3(0, Yaw, 0));
        List<Vector3> corners = CornersOf(model);
        Vector3 centre = (corners.Aggregate(Vector3.Min) + corners.Aggregate(Vector3.Max)) / 2 * new Vector3(1, 0, 1);
        model.LocalPosition = -centre;

        // A corner moves on a circle, which the camera sees as an ellipse.
        (float sin, float cos) = MathF.SinCos(Pitch * Rotations.DegreesToRadians);
        float reach = 0, top = 0, bottom = 0;
        foreach (Vector3 corner in corners)
        {
            float radius = Vector3.Distance(corner with { Y = 0 }, centre);
            reach = MathF.Max(reach, radius);
            top = MathF.Max(top, corner.Y * cos + radius * sin);
            bottom = MathF.Min(bottom, corner.Y * cos - radius * sin);
        }

        float halfView = AdvancedGalleryBaseRenderRoom.FieldOfView / 2 * Rotations.DegreesToRadians;
        float distance = Margin * MathF.Max(reach, (top - bottom) / 2) / MathF.Sin(halfView);
        camera.LocalEuler = new Vector3(Pitch, 0, 0);
        camera.LocalPosition = camera.Up * (top + bottom) / 2 - camera.Forward * distance;
    }

    /// <summary>The corners of its meshes, relative to its position.</summary>
    private static List<Vector3> CornersOf(SceneObject model)
    {
        List<Vector3> corners = [];
        foreach (MeshRenderer renderer in model.GetAllInChildren<MeshRenderer>(includeInactive: true))
        {
            Matrix4x4 place = renderer.ToWorld * Matrix4x4.CreateTranslation(-model.Position);
            corners.AddRange((renderer.Mesh?.Positions ?? []).Select(corner => Vector3.Transform(corner, place)));
        }

        return corners;
    }
}
