/*
 * Fetches the promotions once a run and prepares them for showing. Init starts FetchAsync, which
 * reports an exception instead of passing it on to whoever awaits Fetching. FetchLinesAsync posts
 * the ids of the creatives already on disk, reads the answer into the shared _lines, deletes files
 * that are no longer promoted, downloads missing ones and then marks each line as installed or
 * loaded. The order matters, because the later steps work on _lines and the marks depend on the
 * files on disk. IsInitialized turns true last, and until then Show refuses to work.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.PublisherSdk.Configuration;
using Oskavel.Game.PublisherSdk.Services;
using static Oskavel.Game.PublisherSdk.CrossPromotion.CrossPromoResponseLine;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

public sealed partial class CrossPromoService
{
    /// <summary>Completes when the lines and their creatives have been fetched, or that has failed; null before <see cref="Init"/>.</summary>
    public Task? Fetching { get; private set; }

    /// <summary>True once an answer has been processed. After a failed request it stays false for the rest of the run.</summary>
    public bool IsInitialized { get; private set; }

    private static PlayerData Files => Runtime.Current.PlayerData;

    /// <summary>Fetches the lines and their creatives. Only the first call does anything.</summary>
    public void Init()
    {
        // The stored task doubles as the "already started" mark. It is kept after a failure too,
        // so a later call doesn't try again.
        if (Fetching == null)
            Fetching = FetchAsync();
        else
            QuendleDebug.Log($"{Tag} init was started earlier.");
    }

    private async Task FetchAsync()
    {
        try
        {
            await FetchLinesAsync();
        }
        catch (Exception error)
        {
            // An exception skips the end of FetchLinesAsync, so IsInitialized stays false even if
            // _lines was already filled.
            HandleError($"[Init] Exception: {error.Message}");
        }
    }

    private async Task FetchLinesAsync()
    {
        // These files go before the cached ids are collected, so none of them can be announced to
        // the server as cached.
        foreach (string name in FindFiles("quenpromo_*"))
            Files.Delete(name);

        string address = MakeAddress();
        QuendleDebug.Log($"Getting cross promo config from {address}");
        // Cuts the prefix and the extension off each name, leaving the id: with a prefix of 5
        // characters and an extension of 4, a name of 12 yields characters 5 to 7. The array is a
        // snapshot from before the downloads, which RemoveStale later compares with the answer.
        string[] cachedIds = [.. FindFiles($"{FilePrefix}*{VideoExtension}").Select(static name => name[FilePrefix.Length..^VideoExtension.Length])];
        (string? answer, string error) = (null, "");
        // The callback puts its two arguments into the locals, which are read after the await.
        // With nothing cached the body is empty, not an empty JSON list.
        await _network.Post(address, FetchTimeout, cachedIds.Length == 0 ? "" : Json.Write(cachedIds), (text, fault) => (answer, error) = (text, fault));
        if (string.IsNullOrEmpty(answer))
        {
            QuendleDebug.LogWarning($"{Tag} The server sent no promotions. {error}");
            return;
        }

        if (TryRead(answer))
        {
            RemoveStale(cachedIds);
            await DownloadCreatives();
            CheckInstalledAndCached();
        }

        // Also reached when the answer can't be read. _lines is then still empty, so the service
        // counts as initialized but IsAvailable stays false.
        IsInitialized = true;
    }

    /// <summary>
    /// Only the values are escaped, since the keys are plain literals. The random number under "_"
    /// varies the address between runs, and the shift by 20 turns bytes into mebibytes:
    /// 8,589,934,592 becomes 8192.
    /// </summary>
    private static string MakeAddress()
    {
        RuntimeInfo device = Quendle.runtimeInfo;
        (string Key, string Value)[] query =
        [
            ("bundle", AppInfo.Identifier),
            ("os", "android"),
            ("idfa", device.idfa),
            ("device_id", device.idfv),
            ("lang", device.language),
            ("quendle", device.version),
            ("_", $"{GlobalRandom.Range(100_000_000, 900_000_000)}"),
            ("memory", $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}"),
            ("device_os", device.deviceOs),
            ("device_name", device.deviceModel),
        ];
        // The path below starts with its own slash, so one at the end of the configured address
        // would be doubled.
        string server = Quendle.remoteConfig.runtime.promo_server.TrimEnd('/');
        return $"{server}/promo/v1?{string.Join('&', query.Select(static pair => $"{pair.Key}={Uri.EscapeDataString(pair.Value)}"))}";
    }

    private bool TryRead(string answer)
    {
        if (Json.ReadOrDefault<CrossPromoResponse>(answer, "The promotion server's answer") is not { } response)
        {
            HandleError($"Error parsing response. Message: It is no list of promotions, Data Size: {answer.Length}");
            return false;
        }

        _lines = response.Lines;
        // Reported before the removal, as the ids are gone from the list afterwards. The removal
        // must come before the steps that build file names from ids.
        foreach (CrossPromoResponseLine line in _lines.Where(static line => !line.HasSafeId))
            HandleError(" A line is left out, because its id can't be part of a file name.", line.ExternalId);
        _lines.RemoveAll(static line => !line.HasSafeId);

        string ids = Json.Write(_lines.Select(static line => line.ExternalId));
        Track("cross_config", ids);
        QuendleDebug.Log($"Cross config: - {ids}");
        return true;
    }

    private void RemoveStale(string[] cachedIds)
    {
        // An empty list of promotions leaves the cached creatives on disk instead of deleting them
        // all.
        if (_lines.Count == 0)
            return;

        foreach (string id in cachedIds.Except(_lines.Select(static line => line.ExternalId)))
            Files.Delete(FilePrefix + id + VideoExtension);
    }

    private async Task DownloadCreatives()
    {
        if (_lines.Count == 0)
        {
            QuendleDebug.LogWarning($"{Tag}[DownloadCrossPromoCreatives] lines is empty");
            return;
        }

        Dictionary<string, string> downloaded = [];
        // Lines that share an id get one download, from the address of the first of them. The
        // downloads run one after another, each with its own timeout, and a failed one is logged
        // without stopping the rest.
        foreach (CrossPromoResponseLine line in _lines.DistinctBy(static line => line.ExternalId).Where(static line => !IsCached(line)))
        {
            (byte[]? creative, string error) = (null, "");
            await _network.GetAsByteArray(line.CreativeUrl, FetchTimeout, (bytes, fault) => (creative, error) = (bytes, fault));
            if (creative == null)
                QuendleDebug.LogError($"Download error: {error}. (external_id: {line.ExternalId}, creative_url: {line.CreativeUrl}).");
            else if (await new FileSystemService(line.GetLocalName()).SaveFile(creative))
                downloaded[line.ExternalId] = line.AppTitle;
        }

        TrackSet("cross_downloaded", downloaded, "No downloaded cross promo creatives", "Download creatives");
    }

    private void CheckInstalledAndCached()
    {
        if (_lines.Count == 0)
        {
            QuendleDebug.LogWarning($"{Tag}[CheckAppInstalledAndCachedCreatives] Cross promo lines are empty.");
            return;
        }

        Dictionary<string, string> installed = [], cached = [];
        // Lines with the same id are judged as one app: a single installed scheme or cached file
        // marks the whole group. Titles "A", "" and "B" are reported as "A, B", and empty schemes
        // aren't asked about.
        foreach (IGrouping<string, CrossPromoResponseLine> app in _lines.GroupBy(static line => line.ExternalId))
        {
            string titles = string.Join(", ", Given(app.Select(static line => line.AppTitle)));
            if (Given(app.Select(static line => line.AppScheme)).Any(Bridge.IsAppInstalled))
                installed[app.Key] = titles;
            if (app.Any(IsCached))
                cached[app.Key] = titles;
            foreach (CrossPromoResponseLine line in app)
                (line.WasInstalled, line.WasLoaded) = (installed.ContainsKey(app.Key), cached.ContainsKey(app.Key));
        }

        TrackSet("cross_installed", installed, "No installed apps", "Installed apps");
        TrackSet("cross_cached", cached, "No cached creatives", "Cached creatives");

        static IEnumerable<string> Given(IEnumerable<string> texts) => texts.Where(static text => text != "").Distinct();
    }

    /// <summary>Deletes a line's creative, and takes every line that uses the file out of this run.</summary>
    private void Forget(CrossPromoResponseLine line)
    {
        Files.Delete(line.GetLocalName());
        // Changes only a flag of each line, not the list, so _currentLine and the running
        // enumeration stay valid.
        foreach (CrossPromoResponseLine other in _lines.Where(other => other.GetLocalName() == line.GetLocalName()))
            other.WasLoaded = false;
    }

    private static void TrackSet(string eventName, Dictionary<string, string> titlesById, string whenEmpty, string label)
    {
        // An empty set is still sent as an event, with a fixed sentence in place of the JSON
        // object of ids and titles.
        string text = titlesById.Count == 0 ? whenEmpty : Json.Write(titlesById);
        Track(eventName, text);
        QuendleDebug.Log($"{Tag} {label}: - {text}");
    }

    /// <summary>
    /// Looks only at whether the file exists. A damaged one counts as cached until playing it fails
    /// and Forget deletes it.
    /// </summary>
    private static bool IsCached(CrossPromoResponseLine line) => File.Exists(Files.PathOf(line.GetLocalName()));

    /// <summary>The names of the matching files in the data folder itself, not below it.</summary>
    private static IEnumerable<string> FindFiles(string pattern) => Files.List(pattern: pattern).Where(static name => !name.Contains('/'));
}
