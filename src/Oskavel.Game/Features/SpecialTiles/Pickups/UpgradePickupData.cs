namespace Oskavel.Game.Features.SpecialTiles.Pickups;

public sealed class UpgradePickupData : PickupData
{
    /// <summary>Written for older readers; it means nothing any more.</summary>
    public int LifeTile { get; set; } = 10;
}
