/*
 * A pin with an icon for the pickup's type, shown only while its target is off screen.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features.SpecialTiles.Pickups;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Shows at the edge of the screen what kind of pickup lies beyond it.</summary>
public sealed class PickupTargetPointerOffScreen() : TargetPointerBase(DisplayTypes.OffScreen)
{
    private Image _iconImage = null!;

    /// <summary>
    /// Needs the image that Build creates, so it is called once the pointer has woken. Types other
    /// than Score and Tile get the upgrade icon.
    /// </summary>
    public void SetPickupType(PickUpTypes pickUpType) => _iconImage.Sprite = pickUpType switch
    {
        PickUpTypes.Score => Sprites.Get("star"),
        PickUpTypes.Tile => Sprites.Get("tile"),
        _ => Sprites.Get("upgrade"),
    };

    protected override void Build(UiNode root) => _iconImage = AddPin(diameter: 64, Color.Parse("F0B13C")).Node.AddIcon("gift", 38);
}
