using Oskavel.Engine.App;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.DevTools.Tools.Autoplay;
using R3;

namespace Oskavel.Game.Features.Regions;

/// <summary>Unlocks a region as soon as the stars have reached its price.</summary>
public sealed class RegionsBotMoves : BotMoves
{
    private RegionsManager _regionsManager = null!;
    private bool _hasPaused;

    public override IEnumerable<PopupAnswer> Answers =>
    [
        PopupAnswer.Choosing<RegionUnlockForAdsPopup>(() => Bot.Settings.AutoGetKeys ? true : null),
        PopupAnswer.Choosing<RegionUnlockConfirmPopup>(() => true),
    ];

    public override async Task<bool> TryMoveFirst(CancellationToken token)
    {
        if (_regionsManager.GetAffordableRegions() is not { Count: > 0 } affordable)
            return false;

        // It pauses first, because the lesson about regions starts only when the stars have arrived.
        if (_hasPaused)
            _regionsManager.TryToUnlockRegion(affordable.RandomElement()!);
        _hasPaused = !_hasPaused;
        await Wait.Seconds(2, token);
        return true;
    }

    protected override void OnStart(CompositeDisposable subscriptions) => _regionsManager = Runtime.Current.World.Require<RegionsManager>();
}
