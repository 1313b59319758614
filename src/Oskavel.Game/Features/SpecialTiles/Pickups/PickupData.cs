using Newtonsoft.Json;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>How a pickup is saved.</summary>
[JsonConverter(typeof(PickUpDataConverter))]
public class PickupData
{
    public PickUpTypes Type { get; set; }

    /// <summary>The seconds that the level had been played when it came.</summary>
    public int TimeCreated { get; set; }

    public Vec2Int GridPos { get; set; }

    /// <summary>Where it lies on the ground: the x and the z of the world.</summary>
    public float PosX { get; set; }
    public float PosY { get; set; }
}
