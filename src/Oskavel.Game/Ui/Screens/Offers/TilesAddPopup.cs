using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens.Offers;

/// <summary>More tiles for an advertisement, while the player still has some. The result is true if they were earned.</summary>
public sealed class TilesAddPopup : PopupWithDataAndResult<int, bool>
{
    private const string Place = "ad_rewarded_tiles";

    /// <summary>The name under which the remote settings switch this offer off.</summary>
    private const string SwitchPlace = "ad_rewarded_game_tiles";

    private Label _rewardAmountLabel = null!;

    public TilesAddPopup() => Prewarm = false;

    public float CancelButtonShowDelay { get; init; } = 3;

    public override void SetData(int data) => _rewardAmountLabel.Text = $"+{data}";

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("tiles_add_title"), width: 460);
        _rewardAmountLabel = card.AddAmount("tile");
        card.AddRewardedButton(SwitchPlace, EarnAsync);
    }

    protected override void OnOpenStart()
    {
        CloseButton!.Object.SetActive(false);
        AnalyticsManager.Instance.TrackRewardedOffer(Place);
    }

    protected override void OnOpenComplete()
    {
        SoundManager.Instance.PlaySound(SoundPlacements.UI_POPUP_TILES_ADD_OPEN_COMPLETE);
        _wayOut.ShowAfter(CancelButtonShowDelay, CloseButton);
    }

    protected override void OnCloseStart() => _wayOut.Stop();

    private async Task EarnAsync()
    {
        if (await WatchAsync(Place) == true)
            CloseWithResult(true);
    }
}
