/*
 * Renders one sample hex into the camera's target texture, for the interface to show. Create
 * builds the object and its camera, SetHexCoverData chooses the tile, and Enable switches the
 * camera. The room starts switched off, and OnFrame turns the tile only while the camera is on.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Films a slowly turning tile for the cards and popups that present it.</summary>
public sealed class UnlockUniqueTileRenderRoom : Component
{
    private const int PictureSize = 640;
    private const float DegreesPerSecond = 24;

    private SampleHex? _cell;

    public required Camera Camera { get; init; }

    /// <summary>Keeps the last picture while the room is off.</summary>
    public Texture Picture => Camera.Target!;

    public HexCoverData? HexCoverData => _cell?.HexCoverData;

    public static SceneObject Create()
    {
        var root = new SceneObject("Turning tile") { LocalPosition = new Vector3(1000, 1000, 1500) };
        root.Add(new UnlockUniqueTileRenderRoom { Camera = HexRenderRoom.Furnish(root, PictureSize) });
        return root;
    }

    public void SetHexCoverData(HexCoverData? hexCoverData)
    {
        World world = Runtime.Current.World;
        // The sample hex is created on the first call and kept, so the UI set type is read only
        // then.
        _cell ??= world.Require<GridBehaviour>().Config.GetSampleHex(world.Require<UIManager>().Config.GetUISetType()).Create(Object);
        _cell.Object.SetActive(hexCoverData != null);
        _cell.SetCoverData(hexCoverData);
        _cell.SetHexPlace(HexPlaces.Preview);
    }

    /// <summary>Switching the room off also removes its tile.</summary>
    public void Enable(bool isEnable)
    {
        Camera.Enabled = isEnable;
        // OnWake comes through here too, when there may be no sample hex yet. After switching off,
        // SetHexCoverData has to be called again to show a tile.
        if (!isEnable && _cell.Alive())
            _cell.SetCoverData(null);
    }

    protected override void OnWake() => Enable(false);

    protected override void OnFrame()
    {
        // The angle comes from the clock and not from added steps, so the frame rate does not
        // change the speed. A full turn takes 360 / 24 = 15 seconds; at 20 seconds the angle is
        // 480 % 360 = 120 degrees.
        if (Camera.Enabled)
            _cell?.Object.LocalEuler = new Vector3(0, DegreesPerSecond * Runtime.Current.Clock.RealTime % 360, 0);
    }
}
