/*
 * Shows the figures of the useless tile booster and points out the latest such tile once it
 * reaches the hand. The generator's event stores the tile, and the hand's event then looks for a
 * sample with the same id. Both subscriptions run all the time; the switch only decides whether a
 * match is marked.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Shows the chance of a tile that fits nowhere, and marks such tiles in the hand.</summary>
public sealed class UselessTileDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/UselessTile";

    /// <summary>
    /// Only the latest one is kept, so a newer useless tile replaces one that has not been matched
    /// yet.
    /// </summary>
    private HexCoverData? _lastUselessTile;
    private bool _enabled;

    public override void AddContent()
    {
        _devMenu.CreateSwitch("Enable View", _enabled, isOn => _enabled = isOn, TabName);
        // The three labels stay empty until the boost reports a chance.
        DevMenuLabel currentChance = _devMenu.CreateLabel("", TabName);
        DevMenuLabel maxChance = _devMenu.CreateLabel("", TabName);
        DevMenuLabel turnCount = _devMenu.CreateLabel("", TabName);

        Require<TileGenerator>().OnUselessTileGenerated.Subscribe(tile => _lastUselessTile = tile).AddTo(_compositeDisposable);
        Require<TilesHand>().OnTileAddedToTailAsObservable().Subscribe(_ => MarkUselessTile()).AddTo(_compositeDisposable);

        BoosterManager boosters = Require<BoosterManager>();
        boosters.UselessTileBoost.Subscribe(chance =>
        {
            // The chance is a fraction: 0.25 is shown as 25%.
            currentChance.SetLabel(FormattableString.Invariant($"Current Chance: {chance * 100}%"));
            // Without a handler only the current chance is written, and the other two labels keep
            // their text.
            if (boosters.GetBonusHandler<UselessTileBoosterHandler>() is not { } handler)
                return;

            // The bonus is in hundredths of a percent: 2500 is shown as 25%.
            maxChance.SetLabel($"Max Chance: {handler.GetBonus() / 100}%");
            turnCount.SetLabel($"Turn Count: {handler.GetTurnCount()}");
        }).AddTo(_compositeDisposable);
    }

    private void MarkUselessTile()
    {
        if (!_enabled || _lastUselessTile == null)
            return;

        foreach (SampleHex sample in Runtime.Current.World.FindAll<SampleHex>())
        {
            if (sample.HexCoverData?.UniqId == _lastUselessTile.UniqId)
                sample.ShowIndicator(true);
        }
    }
}
