using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Decides how far the view goes along with a tile that the player lays. It stays while the tile and the free places around it can
/// be seen and tapped. Otherwise it goes no farther than that takes, because the rest is what the player chose to look at.
/// </summary>
public sealed class RoomAroundTile
{
    /// <summary>From the middle of the tile to the middle of a slot beside it, and nearly to that slot's far side.</summary>
    private const float SlotDistance = HexCoord.Sqrt3, Reach = 2.3f;

    /// <summary>What a slot keeps from the window's edge, as a share of the window.</summary>
    private const float Edge = 0.03f;

    /// <summary>How finely the way to the tile is tried.</summary>
    private const float Step = 0.125f;

    private readonly GridBehaviour _gridBehaviour = Runtime.Current.World.Require<GridBehaviour>();
    private readonly TutorialController _tutorialController = Runtime.Current.World.Require<TutorialController>(includeInactive: true);
    private Vector3 _start;
    private Vector3 _tile;
    private float _share;

    /// <param name="view">The point in the middle of the view.</param>
    public void Begin(Vector3 view, Vector3 tile) => (_start, _tile, _share) = (view, tile, 0);

    /// <summary>Returns the point to look at. It only ever comes nearer to the tile, whatever is opened over the board.</summary>
    /// <param name="view">The point that the camera looks at now.</param>
    public Vector3 FindView(Camera camera, Vector3 view)
    {
        while (_share < 1 && !HasRoom(camera, _tile + view - Vector3.Lerp(_start, _tile, _share)))
            _share += Step;
        return Vector3.Lerp(_start, _tile, _share);
    }

    /// <param name="place">Where the tile would have to lie to be seen now as it will be from the new view.</param>
    private bool HasRoom(Camera camera, Vector3 place)
    {
        // A text box leaves room for what lies in the middle.
        if (_tutorialController.CurrentStep.Value?.CurrentTextBox is { IsHidden: false } || !IsFree(camera, place))
            return false;

        HexCoord hex = HexCoordExt.GridPosFromWorld(_tile);
        for (int side = 0; side < 6; side++)
        {
            Vector3 way = HexCoord.GetSectorDirection(side).ConvertToVector3();
            if (!_gridBehaviour.IsGameHexExists(hex.Neighbor(side))
                && !(IsFree(camera, place + way * SlotDistance) && IsFree(camera, place + way * Reach)))
                return false;
        }

        return true;
    }

    private static bool IsFree(Camera camera, Vector3 place)
    {
        Vector3 point = camera.WorldToViewport(place);
        return point.Z > 0 && point.X is > Edge and < 1 - Edge && point.Y is > Edge and < 1 - Edge
            && Runtime.Current.World.Find<HudLayout>()?.Covers(new Vector2(point.X, point.Y)) != true;
    }
}
