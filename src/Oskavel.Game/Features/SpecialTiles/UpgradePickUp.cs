namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Raises the tile that it lies on.</summary>
public sealed class UpgradePickUp : PickUp
{
    public override PickUpTypes GetPickupType() => PickUpTypes.Upgrade;
}
