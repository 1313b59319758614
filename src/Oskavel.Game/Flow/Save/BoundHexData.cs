/*
 * Saves a free slot as its cell position plus LifeTime and Charge; the Bound kind goes out as
 * "Type", by which GridHexDataConverter creates this class again on loading.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Flow.Save;

/// <summary>A free slot.</summary>
public sealed class BoundHexData : GridHexData
{
    public BoundHexData()
    {
    }

    public BoundHexData(HexCoord gridPos, int lifeTime, int charge)
        : base(gridPos) => (LifeTime, Charge) = (lifeTime, charge);

    protected override GridHexTypes? Kind => GridHexTypes.Bound;

    /// <summary>The tiles that were placed since it came.</summary>
    [JsonProperty]
    public int LifeTime { get; private set; }

    [JsonProperty]
    public int Charge { get; private set; }
}
