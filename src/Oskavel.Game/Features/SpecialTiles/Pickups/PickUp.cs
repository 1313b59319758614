using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>Something small that lies on the board until it is collected.</summary>
public abstract class PickUp : Component, IInteractable
{
    /// <summary>Subscriptions and timers that end when it leaves the board.</summary>
    protected readonly CompositeDisposable _disposables = new();

    private bool _isCollected;

    /// <summary>What the player sees and taps; it floats above the pickup's position and turns with the camera.</summary>
    public required SceneObject VisualRoot { get; init; }

    /// <summary>Shown where it is collected; null for no effect.</summary>
    public ITemplate<PoolableFx>? CollectParticles { get; init; }

    public SoundPlacements SpawnSound { get; init; } = SoundPlacements.PICKUP_TILE_SPAWN;

    public SoundPlacements CollectSound { get; init; } = SoundPlacements.PICKUP_TILE_COLLECT;

    /// <summary>The place that it belongs to, wherever it has bounced.</summary>
    public HexCoord GridPos { get; private set; }

    /// <summary>The seconds that the level had been played when it came.</summary>
    public int BornGameTime { get; private set; }

    protected GameManager GameManager { get; private set; } = null!;

    protected GridBehaviour Board { get; private set; } = null!;

    public abstract PickUpTypes GetPickupType();

    public void Init(GameManager gameManager, GridBehaviour gridBehaviour, int bornGameTime, HexCoord gridPos)
    {
        (GameManager, Board, BornGameTime, GridPos) = (gameManager, gridBehaviour, bornGameTime, gridPos);
        gameManager.CameraRotation.Subscribe(angle => VisualRoot.Euler = new Vector3(0, angle, 0)).AddTo(_disposables);
        SoundManager.Instance.PlaySound(SpawnSound);
    }

    /// <summary>Collects it, once. Does nothing on a board that is only being looked at.</summary>
    public void Interact()
    {
        if (_isCollected || IsDestroyed || GameManager.GameState.Value == GameStates.Spectator)
            return;

        _isCollected = true;
        _disposables.Clear();
        Pay();
        if (CollectParticles != null)
            Pool.Instance.CreateObject(CollectParticles, Pool.Instance.Object, Object.Position, Vector3.Zero);
        Board.CollectPickup(this);
        SoundManager.Instance.PlaySound(CollectSound);
    }

    protected override void OnDestroy() => _disposables.Dispose();

    /// <summary>Gives the player what it holds.</summary>
    protected abstract void Pay();
}
