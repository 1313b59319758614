namespace Oskavel.Game.Features.Regions.Layouts;

/// <summary>One cell of the field that <see cref="RegionsCreator"/> divides.</summary>
/// <param name="RegionID">−1 while the cell is in no region.</param>
/// <param name="Neighbours">The neighbours that were taken when it was last counted.</param>
internal readonly record struct MetaData(int RegionID, int Neighbours)
{
    public static readonly MetaData Free = new(-1, 0);

    public bool IsFree => RegionID < 0;
}
