/*
 * Runs one promotion slot through showing, clicking and hiding. Show picks a line from _lines,
 * subscribes Click to the button, loads the creative and hands over to Play, which reports the
 * showing once the player has started. Click opens the publisher's catalogue, or reports the click
 * and then opens the store page through OpenPage. _currentLine ties these steps together and
 * survives Hide, so the next Show goes on from there. Init must have finished with an answer
 * before Show does anything.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk.Services;
using R3;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>
/// Shows promotions of the publisher's other apps in a <see cref="CrossPromo"/> slot, and reports showings and clicks. The lines
/// are fetched once a run. No failure reaches the caller: each is logged and reported as an event.
/// </summary>
public sealed partial class CrossPromoService : IDisposable
{
    private const string Tag = "[CrossPromo]", Placement = "crosspromo";
    private const string ClickIdCharacters = "0123456789qwertyuiopasdfghjklzxcvbnmQWERTYUIOPASDFGHJKLZXCVBNM";
    /// <summary>
    /// Ten picks from 62 characters give 62^10, about 8.4 × 10^17, possible ids.
    /// </summary>
    private const int ClickIdLength = 10;

    private readonly NetworkService _network = new();

    // The click address leads on to the store, which is opened in the browser instead.
    private readonly NetworkService _clickNetwork = new(new SocketsHttpHandler { AllowAutoRedirect = false });

    private List<CrossPromoResponseLine> _lines = [];
    /// <summary>
    /// Index into _lines; -1 before the first showing and after Show was given a line that isn't in
    /// the list. Click ignores -1, and GetNextReadyLine then starts at index 0. With three lines
    /// and 1 as the current index it tries 2, 0 and 1.
    /// </summary>
    private int _currentLine = -1;
    /// <summary>
    /// Set while a click report is under way. The report's callback clears it, and so does the next
    /// Show.
    /// </summary>
    private bool _isClickProcessing;
    private bool _isDisposed;
    /// <summary>
    /// The slot, player and subscription of the latest Show; Hide sets all three to null.
    /// </summary>
    private SceneObject? _gameObject;
    private CreativePlayer? _videoPlayer;
    private IDisposable? _clicks;

    public static CrossPromoService Instance => Runtime.Current.Static<CrossPromoService>();

    /// <summary>Seconds for the list of promotions, and for each creative.</summary>
    public int FetchTimeout { get; set; } = 3;

    /// <summary>Seconds for the report of a showing or a click.</summary>
    public int ReportTimeout { get; set; } = 5;

    private static QNBridgeManager Bridge => QNManager.Instance.Bridge;

    /// <summary>True when a line can be shown.</summary>
    public static bool IsAvailable() => Instance.IsInitialized && Instance._lines.Exists(static line => line.IsReady);

    /// <summary>The first ready line after the current one, which itself comes last; null when there is none.</summary>
    public CrossPromoResponseLine? GetNextReadyLine() => !IsInitialized
        ? null
        : Enumerable.Range(_currentLine + 1, _lines.Count).Select(index => _lines[index % _lines.Count]).FirstOrDefault(static line => line.IsReady);

    /// <param name="line">Null shows the next ready line.</param>
    public void Show(SceneObject? slot, Button? button, CreativePlayer? videoPlayer, CrossPromoResponseLine? line = null)
    {
        if (!IsInitialized)
        {
            QuendleDebug.LogWarning($"{Tag} service not initialized.");
            return;
        }

        if (!slot.Alive() || !button.Alive() || !videoPlayer.Alive())
        {
            QuendleDebug.LogError($"{Tag}[Show] Invalid arguments.");
            return;
        }

        (_gameObject, _videoPlayer) = (slot, videoPlayer);
        // The slot and the player are stored before a line is chosen, so Hide can still switch
        // them off when there is nothing to show.
        line ??= GetNextReadyLine();
        if (line == null || !IsAvailable())
            return;

        _currentLine = _lines.IndexOf(line);
        if (_currentLine < 0)
        {
            QuendleDebug.LogWarning($"{Tag}[Show] Cross promo line not found.");
            return;
        }

        // A report still pending from the line before must not block clicks on the new one.
        _isClickProcessing = false;
        // Without this, showing twice on the same button would run Click twice for each press.
        _clicks?.Dispose();
        _clicks = button.Clicked.Subscribe(_ => Click());
        try
        {
            // The slot is switched on before Play, because Play refuses a player whose object
            // isn't active in the hierarchy.
            videoPlayer.Load(line.GetLocalName(), line.AppTitle);
            slot.SetActive(true);
            Play(videoPlayer, line);
        }
        catch (Exception error)
        {
            HandleError($"[Show] Message: {error.Message}, stacktrace: {error.StackTrace}", line.ExternalId);
        }
    }

    /// <summary>
    /// Can be called repeatedly or before Show, as each part is checked first. The player is
    /// stopped while its slot is still active.
    /// </summary>
    public void Hide()
    {
        _clicks?.Dispose();
        if (_videoPlayer.Alive())
            _videoPlayer.Stop();
        if (_gameObject.Alive())
            _gameObject.SetActive(false);
        (_gameObject, _videoPlayer, _clicks) = (null, null, null);
    }

    /// <summary>Ignored while the click before is still being reported.</summary>
    public void Click()
    {
        if (!_gameObject.Alive() || !_gameObject.IsActive || _isClickProcessing || _currentLine < 0)
            return;

        CrossPromoResponseLine line = _lines[_currentLine];
        Track("cross_click", line.AppTitle, line.ExternalId);
        // A catalogue opens at once, without a click id or a report to the click address, so the
        // processing flag isn't needed.
        if (line.HasCatalog)
        {
            Bridge.ShowQuenCatalogue(Placement, line.CatalogParams);
            return;
        }

        _isClickProcessing = true;
        string clickId = string.Concat(
            Enumerable.Range(0, ClickIdLength).Select(static _ => ClickIdCharacters[GlobalRandom.Range(0, ClickIdCharacters.Length)]));
        Track("cross_click_id", clickId, line.ExternalId);
        // The id is added with "&", so ClickUrl must already contain a query. Both results are
        // ignored: the page opens even if the report failed, but not once the service is disposed.
        _ = _clickNetwork.GetAsString($"{line.ClickUrl}&click_id={clickId}", ReportTimeout, (_, _) =>
        {
            _isClickProcessing = false;
            if (!_isDisposed)
                OpenPage(line);
        });
    }

    /// <summary>
    /// Switches the slot off but keeps the references, unlike Hide. Click ignores the inactive
    /// slot, and a later Hide still cleans up.
    /// </summary>
    public void OnVideoPlayerError(string message)
    {
        QuendleDebug.LogError($"{Tag}[OnVideoPlayerError] VideoPlayer error: {message}");
        if (_gameObject.Alive())
            _gameObject.SetActive(false);
        Track("cross_error", message);
    }

    public void Dispose()
    {
        // Set before the network services go, so that a callback arriving during or after their
        // disposal opens no page.
        _isDisposed = true;
        _network.Dispose();
        _clickNetwork.Dispose();
    }

    private void Play(CreativePlayer player, CrossPromoResponseLine line)
    {
        if (!player.IsOn)
        {
            // Several reasons can apply together: an object that is itself switched off gives both
            // the first and the second, while one under an inactive parent gives only the first.
            string reasons = (player.Object.IsActive ? "" : "the player's object is not active in the hierarchy; ")
                + (player.Object.ActiveSelf ? "" : "the player's object is inactive; ")
                + (player.Enabled ? "" : "the player is disabled; ");
            QuendleDebug.LogError($"{Tag}[Show] Cannot Play VideoPlayer. Reason: {reasons}");
            Track("cross_error", $"Show failed. {reasons}");
            return;
        }

        if (!player.Play())
        {
            // The file is damaged: it is counted as no showing, and the next run downloads it again.
            Forget(line);
            return;
        }

        // The events and the impression request come only after the player has started, so a
        // failed start isn't reported as a showing.
        Track("cross_show", line.AppTitle, line.ExternalId);
        QuendleDebug.Log($"{Tag} Show: {line.AppTitle} - {line.ExternalId}");
        if (line.HasCatalog)
            Bridge.TrackQuenCatalogueOffer(Placement);
        // Not awaited: playback goes on meanwhile, and a failure is only logged.
        _ = _network.GetAsString(line.ImpressionUrl, ReportTimeout, static (answer, error) =>
        {
            if (error != "")
                QuendleDebug.Log($"{Tag} TrackImpression NetworkError: {error}");
            else if (!string.IsNullOrEmpty(answer))
                QuendleDebug.Log($"{Tag}: {answer}");
        });
    }

    /// <summary>
    /// Tries the line's own address first and falls back to the store's page for the app. An empty
    /// address takes the fallback without an error, while one that can't be opened is reported
    /// first.
    /// </summary>
    private static void OpenPage(CrossPromoResponseLine line)
    {
        if (Browser.Current.TryOpen(line.ResultUrl))
            return;

        if (line.ResultUrl != "")
            HandleError($"[Click] The result address is no web address: {line.ResultUrl}", line.ExternalId);
        // Escaped so that the id stays a single query value.
        string app = Uri.EscapeDataString(line.AppStoreId);
        Browser.Current.TryOpen(QNUtils.GetQNStore() == QNStore.Amazon
            ? $"https://www.amazon.com/gp/mas/dl/android?p={app}"
            : $"https://play.google.com/store/apps/details?id={app}");
    }

    /// <summary>
    /// extra1 holds the event's text, such as a title, message or click id; extra2 holds the line's
    /// external id where one applies.
    /// </summary>
    private static void Track(string name, string extra1, string extra2 = "") => Bridge.TrackEvent(name, 0, 0, 0, 0, extra1, extra2, "", null);

    /// <summary>
    /// The tag is joined without a space, so a message brings its own if it needs one.
    /// </summary>
    private static void HandleError(string message, string extra = "") => QNManager.Instance.HandleError(Tag + message, extra);
}
