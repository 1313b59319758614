using System.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>Tiles for the hand.</summary>
public sealed class TilePickUp : PickUp
{
    private bool _bounces;

    public required Body Body { get; init; }

    /// <summary>World units a second with which it jumps up, and to a side, when it comes.</summary>
    public float UpForce { get; init; } = 5;
    public float SideForce { get; init; } = 5;

    public int Amount { get; private set; }

    public override PickUpTypes GetPickupType() => PickUpTypes.Tile;

    public void InitTilePickup(int amount, bool bounce) => (Amount, _bounces) = (amount, bounce);

    protected override void Pay() => GameManager.AddTilesInWorldPos(Object.Position, Amount, "tiles_picup", connectionsCount: 0);

    protected override void OnStart()
    {
        if (!_bounces)
            return;

        Vector2 way = MathExt.RandomDirectionOnPlane();
        Body.Velocity = new Vector3(way.X * SideForce, UpForce, way.Y * SideForce);
    }
}
