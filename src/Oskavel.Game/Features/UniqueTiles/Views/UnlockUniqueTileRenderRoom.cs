/*
 * Builds a small studio placed far from the origin, with a camera that films into a texture, a
 * glow ring and one sample tile. Create assembles the room, SetHexCoverData fills the tile, and
 * Enable switches the camera and the glow. While the camera is on, each frame turns tile and glow
 * together. Switching off strips the tile's cover, so the data has to be set again before the next
 * showing.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <summary>Films a slowly turning tile for the cards and popups that present it.</summary>
public sealed class UnlockUniqueTileRenderRoom : Component
{
    private const int PictureSize = 640;
    private const float DegreesPerSecond = 24;

    private SampleHex? _cell;

    public required Camera Camera { get; init; }

    /// <summary>The light around a unique tile.</summary>
    public required SceneObject VisualRoot { get; init; }

    /// <summary>Keeps the last picture while the room is off.</summary>
    public Texture Picture => Camera.Target!;

    public HexCoverData? HexCoverData => _cell?.HexCoverData;

    public static SceneObject Create()
    {
        var root = new SceneObject("Turning tile") { LocalPosition = new Vector3(1000, 1000, 1500) };
        SceneObject glow = root.AddMesh(RarityGlow.Ring, new Material("Glow", "Unique glow") { Color = Color.Parse("FFD84D") }, castsShadow: false);
        root.Add(new UnlockUniqueTileRenderRoom { Camera = HexRenderRoom.Furnish(root, PictureSize), VisualRoot = glow });
        return root;
    }

    public void SetHexCoverData(HexCoverData? hexCoverData)
    {
        World world = Runtime.Current.World;
        // The world is searched only on the first call; later calls refill the same tile.
        _cell ??= world.Require<GridBehaviour>().Config.GetSampleHex(world.Require<UIManager>().Config.GetUISetType()).Create(Object);
        _cell.Object.SetActive(hexCoverData != null);
        _cell.SetCoverData(hexCoverData);
        _cell.SetHexPlace(HexPlaces.Preview);
    }

    /// <summary>Switching the room off also removes its tile.</summary>
    /// <param name="withUniqueEffect">Also widens the view, to make room for a tall building.</param>
    public void Enable(bool isEnable, bool withUniqueEffect = false)
    {
        VisualRoot.SetActive(isEnable && withUniqueEffect);
        (float height, float distance) = withUniqueEffect ? (0.4f, 6.2f) : (0.1f, 5.2f);
        // The camera backs away from (0, height, 0) along its own forward, so that point stays in
        // the middle of the picture at either distance.
        Camera.Object.LocalPosition = new Vector3(0, height, 0) - Camera.Object.Forward * distance;
        Camera.Enabled = isEnable;
        // OnWake gets here before a tile exists.
        if (!isEnable && _cell.Alive())
            _cell.SetCoverData(null);
    }

    protected override void OnWake() => Enable(false);

    protected override void OnFrame()
    {
        // The angle comes from the clock and not from the last frame: after 20 seconds it is 480 %
        // 360 = 120 degrees. The remainder is taken before the cast, which keeps the float small
        // and precise.
        if (Camera.Enabled && _cell != null)
            _cell.Object.LocalEuler = VisualRoot.LocalEuler = new Vector3(0, (float)(DegreesPerSecond * Runtime.Current.Clock.ExactRealTime % 360), 0);
    }
}
