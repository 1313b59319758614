using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Screens.Hud.Counters;
using R3;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>The player's coins, which also show from the start of a wave until its coins have landed.</summary>
public sealed class CoverWaveWalletCounter() : LevelWalletCounter(GameResourceTypes.Soft, MovingPointTypes.Soft, "coin", "Coins of the wallet")
{
    [Peer] private CoverWaveManager _coverWaveManager = null!;

    protected override bool IsHeld => _coverWaveManager.Waves.Count > 0;

    protected override void OnWake()
    {
        base.OnWake();
        _coverWaveManager.Waves.CountChanged.Subscribe(_ => Show(IsHeld)).AddTo(_compositeDisposable);
    }
}
