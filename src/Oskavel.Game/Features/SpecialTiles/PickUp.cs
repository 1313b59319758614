using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Something small that lies on the board until it is collected.</summary>
public abstract class PickUp : Component, IInteractable
{
    public SoundPlacements SpawnSound { get; init; } = SoundPlacements.PICKUP_TILE_SPAWN;

    public SoundPlacements CollectSound { get; init; } = SoundPlacements.PICKUP_TILE_COLLECT;

    /// <summary>The place that it belongs to, wherever it has bounced.</summary>
    public HexCoord GridPos { get; private set; }

    /// <summary>The seconds that the level had been played when it came.</summary>
    public int BornGameTime { get; private set; }

    public abstract PickUpTypes GetPickupType();

    /// <summary>Collects it. Overrides pay what it holds first.</summary>
    public virtual void Interact()
    {
        SoundManager.Instance.PlaySound(CollectSound);
        Runtime.Current.World.Require<GridBehaviour>().CollectPickup(this);
    }

    public void Init(int bornGameTime, HexCoord gridPos)
    {
        BornGameTime = bornGameTime;
        GridPos = gridPos;
        SoundManager.Instance.PlaySound(SpawnSound);
    }
}
