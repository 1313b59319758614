using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>Back on the level map, a won level may have opened a new biome.</summary>
public sealed partial class GameManager
{
    private readonly EventStream<BiomeTypes> _onBiomeUnlockOnMap = new();
    private readonly EventStream<BiomeTypes> _onAfterBiomeUnlockOnMap = new();
    private bool _lastLevelWon;

    /// <summary>Raised before a new biome is shown, with the biome of the player's level on the map.</summary>
    public Observable<BiomeTypes> OnBiomeUnlockOnMapAsObservable() => _onBiomeUnlockOnMap;

    /// <summary>Raised after the new biome has been shown.</summary>
    public Observable<BiomeTypes> OnAfterBiomeUnlockOnMapAsObservable() => _onAfterBiomeUnlockOnMap;

    private void TryShowBiomeUnlockScreen(Session won)
    {
        if (_unlocksManager.GetLevelUnlocks(won.LevelType, won.Id).OfType<BiomeUnlock>().FirstOrDefault() is { } unlock)
            TaskUtils.AvoidUnobserved(ShowBiomeUnlockScreen(unlock.Biome));
    }

    private async Task ShowBiomeUnlockScreen(BiomeTypes unlocked)
    {
        BiomeTypes seen = _levelsManager.Config.GetLevelBiomeType(LevelTypes.Main, GameModel.Progress);
        _onBiomeUnlockOnMap.Raise(seen);
        await _popupManager.EnqueueOpen<BiomeUnlockPopup, BiomeUnlockPopupArgs>(new BiomeUnlockPopupArgs(unlocked, _chestManager));
        _onAfterBiomeUnlockOnMap.Raise(seen);
    }
}
