namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>All pickups on a saved board.</summary>
public sealed class PickupsData
{
    public List<PickupData?>? Pickups { get; set; }
}
