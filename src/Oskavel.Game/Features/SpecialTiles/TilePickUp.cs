/*
 * Adds tiles to the hand when it is interacted with, and can jump off in a random direction when
 * it starts. InitTilePickup has to run before OnStart, which reads the bounce flag, and before
 * Interact, which reads the amount.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.SpecialTiles;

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

    public override void Interact()
    {
        Runtime.Current.World.Find<GameManager>()?.AddTilesInWorldPos(Object.Position, Amount, "tiles_picup", connectionsCount: 0);
        base.Interact();
    }

    public void InitTilePickup(int amount, bool bounce) => (Amount, _bounces) = (amount, bounce);

    protected override void OnStart()
    {
        if (!_bounces)
            return;

        Vector2 place = GlobalRandom.InsideUnitDisc();
        // A point this near the centre gives no usable direction, and normalizing a zero vector
        // would give NaN, so it goes along +x.
        Vector2 way = place.Length() <= 1e-5f ? Vector2.UnitX : Vector2.Normalize(place);
        // The disc's y becomes the world's z. A way of (0, 1) gives (0, 5, 5) with the default
        // forces.
        Body.Velocity = new Vector3(way.X * SideForce, UpForce, way.Y * SideForce);
    }
}
