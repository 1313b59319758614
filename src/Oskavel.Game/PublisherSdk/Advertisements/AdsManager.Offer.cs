using Newtonsoft.Json;
using Oskavel.Engine.Storage;
using Oskavel.Game.PublisherSdk.CrossPromotion;
using Oskavel.Game.PublisherSdk.RewardPopup;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using Oskavel.Game.PublisherSdk.StandIn;

namespace Oskavel.Game.PublisherSdk.Advertisements;

// The offer of a reward in place of an interstitial. The publisher decides what is offered and calls the "On" methods.
public sealed partial class AdsManager
{
    private OfferRequest? _offerRequest;

    /// <summary>Returns false when nothing is offered, or an earlier offer is not over; the close callback has run by then.</summary>
    /// <param name="fromInter">An interstitial was due, and is shown if the player declines.</param>
    public bool ShowInterstitialOrRewarded(
        string place, int countdown, Action<QNRiiPopupState>? onStateChanged, Action? onCloseCallback, bool fromInter)
    {
        if (QuendleRiiPopup.IsShowing || _offerRequest != null)
        {
            QuendleDebug.LogWarning("RII flow skipped: popup is already showing.");
            onCloseCallback?.Invoke();
            return false;
        }

        _offerRequest = new OfferRequest(onStateChanged, onCloseCallback);
        QuendleDebug.Log($"[RII] ShowRewardInsteadInterstitial call native. place='{place}', countdown={countdown}, fromInter={fromInter}");
        bool isOffered = sdk.Bridge.ShowRewardInsteadInterstitial(place, countdown, fromInter);
        QuendleDebug.Log($"[RII] ShowRewardInsteadInterstitial native result={isOffered}. place='{place}', countdown={countdown}");
        if (!isOffered)
            OnRewardInsteadInterstitialClosed();
        return isOffered;
    }

    /// <param name="duration">In seconds.</param>
    /// <param name="rewardData">An <see cref="RCRiiRewardItemDTO"/> as JSON.</param>
    public void OnRewardInsteadInterstitialUiStart(QNRiiUiState type, int duration, string? rewardData, bool fromInter)
    {
        RCRiiUiConfigDTO? layout = sdk.GameConfig.GetRiiUiConfig();
        ShowView(() =>
        {
            if (type == QNRiiUiState.SkipNotification)
            {
                QuendleRiiPopup.HideIfExists();
                QuendleRiiNotification.GetSkipInstance().Show(new RCRiiRewardItemDTO { type = (int)QNRiiRewardType.Skip }, layout?.skip_notif);
            }
            else
            {
                RCRiiRewardItemDTO reward = ReadReward(rewardData, "Failed to parse RII UI reward data.") ?? new RCRiiRewardItemDTO();
                QuendleRiiPopup.GetInstance().Show(reward, duration, type == QNRiiUiState.Full, layout, _offerRequest?.OnStateChanged, fromInter);
            }
        });

        // The offer was skipped, or its view could not be built.
        if (!QuendleRiiPopup.IsShowing)
            OnRewardInsteadInterstitialClosed();
    }

    public void OnRewardInsteadInterstitialReceived(string? rewardData)
    {
        if (ReadReward(rewardData, "Failed to parse RII reward data.") is not { } reward)
            return;

        if (reward.RewardType is QNRiiRewardType.Soft or QNRiiRewardType.Hard or QNRiiRewardType.Custom)
            sdk.Config.adRewardReceived?.Invoke(new QNRewardData(reward.RewardType, reward.amount, reward.duration, reward.localization_code));
        StandInGrants.Keep(reward);
        if (StandInGrants.AreBannersRemoved)
            HideBanner();
        if (reward.RewardType == QNRiiRewardType.RemoveAd)
        {
            CrossPromoService.Instance.Hide();
            sdk.Bridge.HideInPlay();
        }

        ShowView(() => QuendleRiiNotification.GetInstance().Show(reward, sdk.GameConfig.GetRiiUiConfig()?.notif));
    }

    /// <summary>The offer is over, and so is the advertisement that followed it, if any.</summary>
    public void OnRewardInsteadInterstitialClosed()
    {
        OfferRequest? request = _offerRequest;
        _offerRequest = null;
        request?.OnClose?.Invoke();
    }

    private static RCRiiRewardItemDTO? ReadReward(string? rewardData, string failure)
    {
        try
        {
            return Json.Read<RCRiiRewardItemDTO>(rewardData ?? "") ?? throw new JsonSerializationException();
        }
        catch (JsonException)
        {
            HandleError(failure, rewardData ?? "");
            return null;
        }
    }

    // A view whose template is missing or broken must not keep the game waiting.
    private static void ShowView(Action show)
    {
        try
        {
            show();
        }
        catch (Exception error)
        {
            HandleError(error.Message, error.ToString());
        }
    }

    private static void HandleError(string message, string extra) => RiiErrors.Report($"[RII] {message}", message, extra);

    private sealed record OfferRequest(Action<QNRiiPopupState>? OnStateChanged, Action? OnClose);
}
