/*
 * Poses one building on the turntable of a render room, in a different way for each view that
 * shows it. Init has to come first, as it creates the building; the setup methods then go through
 * Place, which resets the angle, applies a placement and switches movement and particles. The
 * detailed view only stops the turntable, and leaves the angle to Rotate.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;

namespace Oskavel.Game.Rewards.Gallery.Rooms;

/// <summary>Shows the building of a super tile on a clear background.</summary>
public sealed class AdvancedGallerySupertileRenderRoom(SceneObject root) : AdvancedGalleryBaseRenderRoom(root)
{
    private const float DegreesPerDraggedUnit = 0.5f;

    private SceneObject? _building;

    /// <summary>Replaces the building, and shows it as the gallery does.</summary>
    public void Init(SuperTileConfig config, BiomeTypes biome)
    {
        Enter(biome);
        _building?.Destroy();
        // A child of the turntable, so both the rotation and the drags turn it.
        _building = SuperTileView.CreatePreview(RotationRoot, biome, config).Object;
        SetupForGallery();
    }

    public void SetupForGallery()
    {
        Place(SuperTileRenderRoomConfig.Gallery, moves: false, hasParticles: false);
        EnableRotation(false);
    }

    public void SetupForPopup()
    {
        Place(SuperTileRenderRoomConfig.Popup, moves: true, hasParticles: true);
        EnableRotation(true);
    }

    /// <summary>
    /// Like the small views, this leaves the turntable running or paused as it was; after Init it
    /// is paused.
    /// </summary>
    public void SetupForOffer() => Place(SuperTileRenderRoomConfig.OfferView, moves: true, hasParticles: false);

    public void SetupForSmallViews() => Place(SuperTileRenderRoomConfig.SmallView, moves: false, hasParticles: false);

    /// <summary>The building stops turning, so that the player can turn it with <see cref="Rotate"/>.</summary>
    public void SetupForDetailedView() => EnableRotation(false);

    /// <summary>
    /// Adds to the present angle, so successive drags accumulate until Place resets it.
    /// </summary>
    public void Rotate(float pointerDeltaX) => RotationRoot.LocalRotation *= Rotations.Euler(0, -pointerDeltaX * DegreesPerDraggedUnit, 0);

    private void Place(SuperTileRenderRoomConfig placement, bool moves, bool hasParticles)
    {
        // Reset first, so a placement is applied from the same angle however far the building had
        // turned.
        RotationRoot.LocalRotation = Quaternion.Identity;
        if (_building == null)
            return;

        placement.Apply(_building, Camera.Object);
        Animate(_building, moves, hasParticles);
    }
}
