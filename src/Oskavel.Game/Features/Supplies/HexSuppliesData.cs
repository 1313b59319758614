namespace Oskavel.Game.Features.Supplies;

/// <summary>What lies on a tile until it is collected.</summary>
public sealed class HexSuppliesData(SuppliesType suppliesType, int count, SuppliesState suppliesState)
{
    public SuppliesType SuppliesType { get; } = suppliesType;
    public int Count { get; } = count;
    public SuppliesState SuppliesState { get; set; } = suppliesState;

    public HexSuppliesData Copy() => new(SuppliesType, Count, SuppliesState);
}
