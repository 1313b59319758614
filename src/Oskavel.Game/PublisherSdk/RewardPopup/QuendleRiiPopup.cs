using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup.Customizable;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>
/// Offers a reward for a rewarded advertisement in place of an interstitial: as a whole window, or as an icon that opens it.
/// It reports what the player does to the publisher, who shows the advertisement.
/// </summary>
public sealed class QuendleRiiPopup : Component
{
    private readonly RealTimeCountdown _countdown = new();
    private readonly List<CustomizableTimer> _timers = [];
    private RCRiiUiConfigDTO? _uiConfig;
    private Action<QNRiiPopupState>? _stateChangedCallback;
    private bool _fromInter;

    public SceneObject? PopupRoot { get; init; }
    public SceneObject? IconRoot { get; init; }
    public RiiDynamicLayoutBuilder? PopupDynamicLayoutBuilder { get; init; }
    public RiiDynamicLayoutBuilder? IconDynamicLayoutBuilder { get; init; }

    /// <summary>Whether an offer is on the screen, in either view.</summary>
    public static bool IsShowing => Live.Instance.Alive() && Live.Instance._countdown.IsRunning;

    private static Slot Live => Runtime.Current.Static<Slot>();

    /// <summary>Creates it on first use. Throws when its template is missing.</summary>
    public static QuendleRiiPopup GetInstance()
    {
        if (Live.Instance.Alive())
            return Live.Instance;

        if (QuendleAssets.Instance.QuendleRiiPopup is not { } template)
        {
            const string Message = "The RII popup template is not configured.";
            QuendleDebug.LogError(Message);
            throw new NotImplementedException(Message);
        }

        QuendleRiiPopup popup = QNUtils.FindComponentOnRootObjects<QuendleRiiPopup>() ?? template.Create();
        popup.PopupDynamicLayoutBuilder?.SetClickAreaCallback(popup.Dismiss);
        popup.IconDynamicLayoutBuilder?.SetClickAreaCallback(() => popup.ShowFull(fromIcon: true));
        return Live.Instance = PublisherCanvas.Instance.Keep(popup, "[QuendleRiiPopup]");
    }

    public static void HideIfExists()
    {
        if (Live.Instance.Alive())
            Live.Instance.Hide();
    }

    public static void SetGamePause(bool pause) => Runtime.Current.Clock.Scale = pause ? 0 : 1;

    /// <summary>Starts an offer, unless one is showing. When a view can't be built, the offer is closed at once.</summary>
    /// <param name="remainingTime">Seconds until the offer ends by itself.</param>
    /// <param name="fromInter">The offer replaces an interstitial that was due; it is then never shown as an icon.</param>
    public void Show(
        RCRiiRewardItemDTO? reward, float remainingTime, bool popupFirst, RCRiiUiConfigDTO? uiConfig, Action<QNRiiPopupState>? onStateChanged, bool fromInter)
    {
        if (IsShowing)
        {
            QuendleDebug.LogWarning("RII popup show skipped: popup is already showing.");
            return;
        }

        (_uiConfig, _stateChangedCallback, _fromInter) = (uiConfig, onStateChanged, fromInter);
        try
        {
            PopupDynamicLayoutBuilder?.BuildOrBind(uiConfig?.popup, reward, OnAdButton);
            IconDynamicLayoutBuilder?.BuildOrBind(uiConfig?.icon, reward, OnAdButton);
            _countdown.Start(remainingTime);
            _timers.Clear();
            CollectTimers(PopupDynamicLayoutBuilder);
            CollectTimers(IconDynamicLayoutBuilder);
            BindTimers();
            PublisherCanvas.Instance.SetShown(Object, true);
            if (popupFirst || fromInter)
                ShowFull(fromIcon: false);
            else
                ShowIcon();
        }
        catch (Exception error)
        {
            RiiErrors.Report($"RII popup UI setup failed: {error}", "popup", error.ToString());
            Hide();
        }
    }

    /// <summary>Closes the offer without reporting an action.</summary>
    public void Hide()
    {
        _countdown.Stop();
        PopupRoot?.SetActive(false);
        IconRoot?.SetActive(false);
        PublisherCanvas.Instance.SetShown(Object, false);
        ChangeState(QNRiiPopupState.Closed);

        // Hiding it again must not reset a time scale that the game has set since.
        (_uiConfig, _stateChangedCallback) = (null, null);
    }

    protected override void OnFrame()
    {
        if (!_countdown.Step())
            return;

        BindTimers();
        if (_countdown.RemainingTime > 0)
            return;

        Hide();
        Send(QNRiiAction.Timeout);
    }

    protected override void OnDestroy() => _countdown.Stop();

    private static void Send(QNRiiAction action) => QNManager.Instance.Bridge.HandleRewardInsteadInterstitialAction(action);

    private void CollectTimers(RiiDynamicLayoutBuilder? view) =>
        _timers.AddRange(view?.ContentRoot?.GetAllInChildren<CustomizableTimer>(includeInactive: true) ?? []);

    // Those of the hidden view too, so that it never opens with old seconds.
    private void BindTimers()
    {
        foreach (CustomizableTimer timer in _timers)
            timer.SetRemainingTime(_countdown.RemainingTime, _countdown.Duration);
    }

    private void OnAdButton(AdButtonAction action, AdType adType)
    {
        switch (action, adType)
        {
            case (AdButtonAction.Watch, AdType.Interstitial):
                ChooseInterstitial();
                break;
            case (AdButtonAction.Watch, AdType.Rewarded):
                Hide();
                Send(QNRiiAction.Rewarded);
                break;
            case (AdButtonAction.Close, _):
                Dismiss();
                break;
            case (AdButtonAction.PopUp, _):
                ShowFull(fromIcon: IconRoot?.ActiveSelf == true);
                break;
        }
    }

    private void Dismiss()
    {
        if (_fromInter)
        {
            ChooseInterstitial();
            return;
        }

        ShowIcon();
        Send(QNRiiAction.Interstitial);
    }

    private void ChooseInterstitial()
    {
        if (!_countdown.IsRunning)
            return;

        if (_fromInter)
            Send(QNRiiAction.Interstitial);
        Hide();
        Send(_fromInter ? QNRiiAction.Timeout : QNRiiAction.Interstitial);
    }

    private void ShowFull(bool fromIcon)
    {
        if (PopupRoot == null)
        {
            QuendleDebug.LogError("RII popup UI setup failed: popup_root_not_assigned");
            return;
        }

        if (fromIcon)
            Send(QNRiiAction.Expand);
        PopupRoot.SetActive(true);
        IconRoot?.SetActive(false);
        ChangeState(QNRiiPopupState.Full);
    }

    private void ShowIcon()
    {
        PopupRoot?.SetActive(false);
        IconRoot?.SetActive(true);
        ChangeState(QNRiiPopupState.Minified);
        if (IconRoot == null)
            QuendleDebug.LogError("RII icon UI setup failed: icon_root_not_assigned");
    }

    private void ChangeState(QNRiiPopupState state)
    {
        try
        {
            _stateChangedCallback?.Invoke(state);
        }
        catch (Exception error)
        {
            // The listener's failure must not leave the game's time stopped.
            Log.Exception(error);
        }

        if (_uiConfig?.pause_game_when_popup_full == 1)
            SetGamePause(state == QNRiiPopupState.Full);
    }

    private sealed class Slot
    {
        public QuendleRiiPopup? Instance;
    }
}
