using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Simple;

/// <summary>The card of a landmark that the player can have for watching an advertisement.</summary>
public sealed class DecorUiItemForAds : DecorUiItem
{
    private const string Place = "ad_rewarded_gallery";

    private readonly EventStream<bool> _rewardedShown = new();
    private bool _adsRunning;

    /// <summary>Whether the player has earned the tile, after each advertisement; also when the card is gone by then.</summary>
    public Observable<bool> RewardedShown => _rewardedShown;

    protected override void Build(UiNode root)
    {
        base.Build(root);
        ButtonStyle style = Theme.Current.Button;
        style = style with { Face = style.Face.WithRadius(20), Text = style.Text with { Size = 20 }, IconSize = 22, Padding = new Insets(8, 2) };
        Footer.AddRewardedButton(Place, ShowAd, style: style).Node.Fill();
    }

    private async Task ShowAd()
    {
        if (_adsRunning)
            return;

        _adsRunning = true;
        bool isEarned = await Runtime.Current.World.Require<MonetizationManager>().GetRewardedAsync(Place);
        _adsRunning = false;
        _rewardedShown.Raise(isEarned);
    }
}
