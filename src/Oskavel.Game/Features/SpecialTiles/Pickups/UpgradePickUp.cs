using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Features.SpecialTiles.HexUpgrades;
using Oskavel.Game.Flow;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>Pays stars and raises the tile that it lies on. Where the settings say so, it leaves after a while without paying.</summary>
public sealed class UpgradePickUp : PickUp
{
    /// <summary>Null on a board without the game's features.</summary>
    private HexUpgradeManager? _hexUpgradeManager;

    /// <summary>The seconds that it shrinks before it leaves.</summary>
    public float AnimationDuration { get; init; } = 5;

    /// <summary>The seconds until it has left, in <see cref="UpgradeSpawnType.Timer"/> mode.</summary>
    public float LifeTime { get; init; } = 10;

    /// <summary>In <see cref="UpgradeSpawnType.Turn"/> mode it begins to shrink this many turns after the first one that it sees.</summary>
    public int TurnsToHide { get; init; } = 5;

    public GameHapticTypes CollectHaptic { get; init; } = GameHapticTypes.Success;

    public override PickUpTypes GetPickupType() => PickUpTypes.Upgrade;

    /// <summary>Starts the countdown to its leaving, if it has one.</summary>
    public void InitUpgradePickup()
    {
        if (_hexUpgradeManager?.Config is not { AutoHidePickUp: true } config)
            return;

        if (config.SpawnType == UpgradeSpawnType.Timer)
            Runtime.Current.Timers.After(LifeTime - AnimationDuration, Hide).AddTo(_disposables);
        else
            GameManager.OnTurnChangedAsObservable().Where(static turn => turn >= 1).Skip(TurnsToHide).Take(1).Subscribe(_ => Hide()).AddTo(_disposables);
    }

    protected override void OnWake() => _hexUpgradeManager = Runtime.Current.World.Find<HexUpgradeManager>();

    protected override void Pay()
    {
        if (_hexUpgradeManager == null)
            return;

        GameManager.AddScoreInWorldPos(Object.Position, _hexUpgradeManager.Config.RewardAmount);
        _hexUpgradeManager.UpgradeAtGridPos(GridPos);
        Runtime.Current.World.Require<VibrationsManager>().TriggerHapticType(CollectHaptic);
    }

    private void Hide()
    {
        Object.ScaleTo(0, AnimationDuration).Ease(Ease.InCubic).TiedTo(this);
        Runtime.Current.Timers.After(AnimationDuration, () => Board.CollectPickup(this)).AddTo(_disposables);
    }
}
