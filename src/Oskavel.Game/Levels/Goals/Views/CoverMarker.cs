/*
 * Floats a round cover icon over the board, drawn with interface nodes but sized in world units.
 * The template builds the disc and icon once per marker; after taking one from the pool, the
 * caller uses Show to set its cover. From the first Show on, the marker turns with the camera
 * every late frame.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>The icon of a cover that floats over the board and faces the camera.</summary>
public sealed class CoverMarker : PoolableObject
{
    private const float IconSize = 64;
    private const float WorldSize = 0.5f;

    public static readonly ITemplate<CoverMarker> Template = new Template<CoverMarker>("Cover marker", static root =>
    {
        // Laid out 64 units wide and scaled by 0.5 / 64, so the face spans half a world unit.
        UiNode face = root.AddChild(new UiNode("Face") { SizeDelta = new Vector2(IconSize), LocalScale = new Vector3(WorldSize / IconSize) });
        face.Add<Canvas>();
        // A corner radius of half the width turns the square panel into a disc.
        face.AddBackground(Theme.Current.Panel with { Shape = new PanelShape { Radius = IconSize / 2 } }, "Disc").Fill();
        return root.Add(new CoverMarker { Icon = face.Add(new CoverTypeIcon { Image = face.AddIcon("cover_hidden", IconSize * 0.8f) }) });
    });

    private Camera? _camera;

    public required CoverTypeIcon Icon { get; init; }

    public void Show(BiomeTypes biome, CoverTypes cover)
    {
        Icon.SetCoverType(biome, cover, hide: false, isGrayscale: false);
        // Looked up once and kept when the marker is reused from the pool.
        _camera ??= Runtime.Current.World.Require<CameraController>().GetCamera();
    }

    protected override void OnLateFrame()
    {
        // Copying the camera's rotation, rather than aiming at its position, keeps all markers
        // parallel to the screen.
        if (_camera != null)
            Object.Rotation = _camera.Object.Rotation;
    }
}
