/*
 * Fills a slot of the interface with either a promotion or an in-play advertisement, and keeps
 * replacing it. Show clears the slot, lets the configured mode pick the content, and schedules
 * itself again after the number of seconds that the chosen branch returns. A null from that branch
 * ends the cycle until Show is called again. The end of a promotion's video starts the next round
 * early. Promotions come from the one shared CrossPromoService, which also draws them into this
 * slot's nodes.
 */
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.InPlay;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>
/// A rectangle of the interface that shows a promotion of the <see cref="CrossPromoService"/> or an in-play advertisement. It
/// chooses again after a time-out, and when a promotion's video ends.
/// </summary>
public sealed class CrossPromo : Component
{
    private UiNode _promoRect = null!;
    private Button _promoButton = null!;
    private CreativePlayer _videoPlayer = null!;
    private Image _inPlayImage = null!;
    /// <summary>
    /// The pending call of Show. Hide disposes it, and Show begins with Hide, so an early round
    /// caused by a video's end doesn't leave a second timer running.
    /// </summary>
    private IDisposable? _refresh;
    /// <summary>
    /// Set once a promotion has been handed to the service and cleared by Hide, so that a video's
    /// end arriving after that starts no new round.
    /// </summary>
    private bool _isCrossPromoShown;

    /// <summary>What the slot may show.</summary>
    public enum MediationType
    {
        CrossPromo = 0,
        InPlay = 1,

        /// <summary>Whichever of the two is worth more.</summary>
        Mediation = 2,
        Disabled = 3,
    }

    private static MediationType Mode => Quendle.remoteConfig.runtime.inplay_type;
    private static AdsSettings Settings => Quendle.remoteConfig.ads_settings;
    private static CrossPromoService Service => CrossPromoService.Instance;

    public static bool IsCrossPromoEnabled() => Mode is MediationType.CrossPromo or MediationType.Mediation;

    /// <summary>Starts fetching the promotions. Without a server in the settings, no request is made.</summary>
    public static void Init()
    {
        // In the in-play and disabled modes nothing is fetched, even if a server is set.
        if (IsCrossPromoEnabled() && !string.IsNullOrEmpty(Quendle.remoteConfig.runtime.promo_server))
            Service.Init();
    }

    /// <summary>Creates a slot that fills its parent.</summary>
    public static CrossPromo AddTo(UiNode parent)
    {
        UiNode node = parent.AddChild(new UiNode("Slot")).Fill();

        // A child, so that the slot stays awake while it shows nothing.
        UiNode promoRect = node.AddPanel(name: "Promotion").Node.Fill();
        Button button = promoRect.Add<Button>();
        CreativePlayer player = CreativePlayer.AddTo(promoRect);

        Image inPlay = node.AddPanel(Theme.Current.Card, "In-play place");
        inPlay.Node.Fill().AddText(Quendle.getLocalizedString("qn_ad_title"), Theme.Current.Small).Node.Fill();
        return node.Add(new CrossPromo
        {
            _promoRect = promoRect,
            _promoButton = button,
            _videoPlayer = player,
            _inPlayImage = inPlay,
        });
    }

    /// <summary>Shows the best that is ready now. With nothing ready, no refresh follows.</summary>
    public void Show()
    {
        Hide();
        // The mode is read anew in each round, so a changed setting takes effect at the next
        // refresh.
        int? timeout = Mode switch
        {
            MediationType.CrossPromo => TryShowLine(Service.GetNextReadyLine()),
            MediationType.InPlay => TryShowInPlay(),
            MediationType.Mediation => Mediate(),
            MediationType.Disabled => null,
            _ => ReportUnsupportedMode(),
        };
        // A time-out of 0 or less from the settings becomes 1 second, which keeps the slot from
        // choosing again without pause; 30 stays 30.
        if (timeout is { } seconds)
            _refresh = Runtime.Current.Timers.After(Math.Max(1, seconds), Show);
    }

    public void Hide()
    {
        _refresh?.Dispose();
        _isCrossPromoShown = false;
        _inPlayImage.Node.SetActive(false);
        InPlayService.Hide(_promoRect);
        Service.Hide();
    }

    protected override void OnWake()
    {
        _promoRect.SetActive(false);
        _inPlayImage.Node.SetActive(false);
    }

    protected override void OnEnable()
    {
        _videoPlayer.Failed += Service.OnVideoPlayerError;
        _videoPlayer.Finished += OnVideoFinished;
    }

    protected override void OnDisable()
    {
        _videoPlayer.Failed -= Service.OnVideoPlayerError;
        _videoPlayer.Finished -= OnVideoFinished;
        // Enabling the slot again only restores the handlers, so Show must be called to restart
        // the refreshes.
        _refresh?.Dispose();
    }

    private void OnVideoFinished()
    {
        if (_isCrossPromoShown)
            Show();
    }

    // These three return the seconds until the next refresh, or null when nothing is shown.
    private int? Mediate()
    {
        CrossPromoResponseLine? line = Service.GetNextReadyLine();
        // In-play is taken if it is available and there is either no promotion to compare with or
        // it wins the comparison. Otherwise the promotion is shown, and a null line leaves the
        // slot empty.
        return InPlayService.IsAvailable() && (line == null || InPlayWins(line)) ? TryShowInPlay() : TryShowLine(line);
    }

    private int? TryShowLine(CrossPromoResponseLine? line)
    {
        if (line == null)
            return null;

        Service.Show(_promoRect, _promoButton, _videoPlayer, line);
        _isCrossPromoShown = true;
        return Settings.cross_refresh_timeout;
    }

    private int? TryShowInPlay()
    {
        if (!InPlayService.IsAvailable() || !InPlayService.TryShow(_inPlayImage.Node, _inPlayImage, canvas: null))
            return null;

        // Activated only after TryShow has succeeded, so a failed attempt leaves the place hidden,
        // as Hide left it.
        _inPlayImage.Node.SetActive(true);
        return Settings.inplay_refresh_timeout;
    }

    private static bool InPlayWins(CrossPromoResponseLine line)
    {
        QNBridgeManager bridge = QNManager.Instance.Bridge;
        InPlayRevenueData best = bridge.GetBestLoadedInPlayAd();
        // A forced advertisement wins without a comparison, and one of unknown revenue loses to
        // the promotion. Neither case is tracked as an event.
        if (best.Force || best.Revenue is not { } revenue)
            return best.Force;

        // Both sides are passed with their own refresh times, since the two kinds may occupy the
        // slot for different lengths of time.
        InPlayMediationWinner winner = InPlayMediationCalculator.ChooseWinner(
            line.Cpm, Settings.cross_refresh_timeout, revenue, Settings.inplay_refresh_timeout, Settings.inplay_coef, best.Force);
        // A copy is extended, so the bridge's own AdInfo stays unchanged. TryAdd keeps a value
        // that AdInfo already has under the same name.
        var info = (JObject?)best.AdInfo?.DeepClone() ?? [];
        info.TryAdd("revenue", revenue);
        info.TryAdd("cpm", revenue * InPlayMediationCalculator.RevenueToCpmMultiplier);
        info.TryAdd("force", best.Force);
        bridge.TrackEvent("qn_inplay_compare", (int)winner, 0, 0, 0, Json.Write(line), Json.Write(info), "", null);
        return winner == InPlayMediationWinner.InPlay;
    }

    private static int? ReportUnsupportedMode()
    {
        // Reached when the settings hold a number outside the enum, such as 4. The slot then stays
        // empty, and no refresh is scheduled.
        QuendleDebug.LogWarning($"[QNPromo] Unsupported inplay_type: {Mode}");
        return null;
    }
}
