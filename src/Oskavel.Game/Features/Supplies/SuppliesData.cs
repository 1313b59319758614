namespace Oskavel.Game.Features.Supplies;

/// <summary>How supplies are saved.</summary>
public sealed class SuppliesData
{
    public SuppliesData()
    {
    }

    public SuppliesData(HexSuppliesData supplies)
    {
        SuppliesType = supplies.SuppliesType;
        Count = supplies.Count;
        // What is on its way to the player counts as paid: it must not be paid again after a restart.
        SuppliesState = supplies.SuppliesState == SuppliesState.NotCollected ? SuppliesState.NotCollected : SuppliesState.Collected;
    }

    public SuppliesType SuppliesType { get; set; }
    public int Count { get; set; }
    public SuppliesState SuppliesState { get; set; }
}
