using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>Back on the level map, a won level may have opened a new biome.</summary>
public sealed partial class GameManager
{
    private const string OwedBiomeKey = "OwedBiomeUnlock";

    private readonly EventStream<BiomeTypes> _onBiomeUnlockOnMap = new();
    private readonly EventStream<BiomeTypes> _onAfterBiomeUnlockOnMap = new();
    private bool _isBiomeUnlockQueued;

    /// <summary>Raised before a new biome is shown, with the biome of the player's level on the map.</summary>
    public Observable<BiomeTypes> OnBiomeUnlockOnMapAsObservable() => _onBiomeUnlockOnMap;

    /// <summary>Raised after the new biome has been shown.</summary>
    public Observable<BiomeTypes> OnAfterBiomeUnlockOnMapAsObservable() => _onAfterBiomeUnlockOnMap;

    /// <summary>Stored with the win, so that the popup and its chest still come when the program ends before the map.</summary>
    private void BookBiomeUnlock(Session won)
    {
        if (_unlocksManager.TryGetLevelBiomeUnlock(won.LevelType, won.Id, out BiomeTypes biome))
            Runtime.Current.Preferences.SetText(OwedBiomeKey, biome.ToString());
    }

    private void TryShowBiomeUnlockScreen()
    {
        if (!_isBiomeUnlockQueued && Enum.TryParse(Runtime.Current.Preferences.GetText(OwedBiomeKey), out BiomeTypes biome))
            TaskUtils.AvoidUnobserved(ShowBiomeUnlockScreen(biome));
    }

    private async Task ShowBiomeUnlockScreen(BiomeTypes unlocked)
    {
        BiomeTypes seen = _levelsManager.Config.GetLevelBiomeType(LevelTypes.Main, GameModel.Progress);
        _onBiomeUnlockOnMap.Raise(seen);
        _isBiomeUnlockQueued = true;
        try
        {
            await _popupManager.EnqueueOpen<BiomeUnlockPopup, BiomeUnlockPopupArgs>(
                new BiomeUnlockPopupArgs(unlocked, _chestManager) { Granted = static () => Runtime.Current.Preferences.Delete(OwedBiomeKey) });
        }
        finally
        {
            _isBiomeUnlockQueued = false;
        }

        _onAfterBiomeUnlockOnMap.Raise(seen);
    }
}
