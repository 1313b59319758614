using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens.Offers;

/// <summary>
/// More tiles for an advertisement, while the player still has some. It gives nothing itself, but says at once when they are earned;
/// true says so again when it has closed.
/// </summary>
public sealed class TilesAddPopup : PopupWithDataAndResult<TilesAddPopupArgs, bool>
{
    private const string Place = "ad_rewarded_tiles";

    /// <summary>The name under which the remote settings switch this offer off.</summary>
    private const string SwitchPlace = "ad_rewarded_game_tiles";

    private Label _rewardAmountLabel = null!;
    private Action? _earned;

    public TilesAddPopup() => Prewarm = false;

    public float CancelButtonShowDelay { get; init; } = 3;

    public override void SetData(TilesAddPopupArgs data) => (_rewardAmountLabel.Text, _earned) = ($"+{data.Tiles}", data.Earned);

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
        if (await WatchAsync(Place) != true)
            return;

        _earned?.Invoke();
        CloseWithResult(true);
    }
}
