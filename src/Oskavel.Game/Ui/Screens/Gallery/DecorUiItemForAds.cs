using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Ui.Screens.Gallery;

/// <summary>The card of a tile that the player can have for watching an advertisement.</summary>
public sealed class DecorUiItemForAds : Component
{
    private readonly EventStream<bool> _rewardedShown = new();
    private IDisposable? _clicks;
    private string _placement = "";
    private bool _adsRunning;
    private CoverStates? _coverState;

    public required SampleHex SampleHex { get; init; }
    public required CoverTypeIcon CoverTypeIcon { get; init; }
    public required Button AdsButton { get; init; }

    /// <summary>Whether the player has earned the tile, after each advertisement; also when the card is gone by then.</summary>
    public Observable<bool> RewardedShown => _rewardedShown;

    /// <param name="placement">The place of the advertisement.</param>
    public void Init(HexCoverData hexCoverData, string placement)
    {
        SampleHex.SetCoverData(hexCoverData);
        CoverTypeIcon.SetCoverType(hexCoverData.Biome, hexCoverData.GetMainCoverType(), hide: false, isGrayscale: true);
        _placement = placement;
        AdsButton.Object.Get<RewardedHandler>()?.SetPlacement(placement);
    }

    public void SetHexPlace(HexPlaces place) => SampleHex.SetHexPlace(place);

    public void SetCoverState(CoverStates state)
    {
        _coverState = state;
        SampleHex.SetCoverState(state);
    }

    protected override void OnWake() => _clicks = AdsButton.Clicked.Subscribe(_ => TaskUtils.AvoidUnobserved(ShowAd()));

    /// <summary>The tile's visuals may not have existed before now.</summary>
    protected override void OnStart()
    {
        if (_coverState is { } state)
            SampleHex.SetCoverState(state);
    }

    protected override void OnDestroy() => _clicks?.Dispose();

    private async Task ShowAd()
    {
        if (_adsRunning)
            return;

        _adsRunning = true;
        bool isEarned = await Runtime.Current.World.Require<MonetizationManager>().GetRewardedAsync(_placement);
        _adsRunning = false;
        _rewardedShown.Raise(isEarned);
    }
}
