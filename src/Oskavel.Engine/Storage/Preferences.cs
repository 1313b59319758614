using Microsoft.Data.Sqlite;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Storage;

/// <summary>
/// The player's persistent values by name: whole numbers, floats and texts, in one SQLite file. A change survives a killed
/// process from the moment the call returns. What is changed while the preferences are held, as in every frame of the game,
/// is stored together when they are released: all of it or, when the process is killed before, nothing. So values that belong
/// together always match. A name that holds another type than the one asked for returns the given default.
/// </summary>
public sealed class Preferences : IDisposable
{
    /// <summary>Milliseconds between the attempts to open a file that another program is using.</summary>
    private const int RetryPause = 100;

    /// <summary>Seconds to wait after a failed write.</summary>
    private const double RetryDelay = 3;

    private static readonly CancellationToken Impatience = new(canceled: true);

    /// <summary>Changes that are held or failed to be written; null for a deleted value.</summary>
    private readonly Dictionary<string, object?> _unsaved = [];
    private PreferencesFile? _file;
    private PreferencesCopy? _copy;

    /// <summary>The file to open at the next try while <see cref="_file"/> is null. Null when it must not be written in this run.</summary>
    private string? _pathToRetry;

    /// <summary>What was read at the start while the file could not be opened.</summary>
    private PreferencesContent? _readOnly;
    private int _holds;
    private bool _isChanged;
    private bool _isEmptied;
    private bool _isCopyWanted;
    private double _retryTime;

    private Preferences()
    {
    }

    /// <summary>False while changes would be lost with the program, as on a full disk.</summary>
    public bool IsLasting => Fault == null;

    /// <summary>Why changes can't be stored; null while they can.</summary>
    public PreferencesFault? Fault { get; private set; }

    /// <summary>The path under which <see cref="Open"/> has kept a damaged file; null when there was none.</summary>
    public string? DamagedFile { get; private set; }

    /// <summary>The file was damaged, lost or had fallen behind, and its copy has taken its place.</summary>
    public bool IsFromCopy { get; private set; }

    /// <summary>The file holds newer values than could be read, and keeps them.</summary>
    public bool IsOutdated { get; private set; }

    /// <summary>
    /// Opens or makes the file. A damaged one is set aside under another name, and its copy takes its place, or a fresh one.
    /// Where nothing can be written, the old values are read, and changes are kept in memory until the disk takes them.
    /// </summary>
    /// <param name="patience">How long to try again while another program is using the file.</param>
    public static Preferences Open(string path, CancellationToken? patience = null)
    {
        var preferences = new Preferences { _copy = new PreferencesCopy(path), _isCopyWanted = true };
        try
        {
            TryUntilFree(() => preferences._file = preferences.OpenNewest(path), patience ?? Impatience);
        }
        catch (Exception error) when (IsRefusal(error))
        {
            preferences.Fault = FaultOf(error);
            preferences.ReadNewest(path);
            string outlook = preferences.IsOutdated
                ? "last until the program ends. It holds newer values than can be read here"
                : "are kept in memory and tried again";
            Log.Error($"Preferences can't be stored in {path}; changes {outlook}. {error.Message}");
        }

        return preferences;
    }

    /// <summary>Values that last as long as the object does.</summary>
    public static Preferences InMemory() => new() { _file = PreferencesFile.InMemory() };

    public int GetInt(string name, int defaultValue = 0) => Read(name) is long value ? (int)value : defaultValue;

    public float GetFloat(string name, float defaultValue = 0) => Read(name) switch
    {
        double value => (float)value,
        DBNull => float.NaN,
        _ => defaultValue,
    };

    public string GetText(string name, string defaultValue = "") => Read(name) as string ?? defaultValue;

    public void SetInt(string name, int value) => Change(name, (long)value);

    // SQLite can't store NaN, so it is stored as NULL.
    public void SetFloat(string name, float value) => Change(name, float.IsNaN(value) ? DBNull.Value : (double)value);

    public void SetText(string name, string value) => Change(name, value);

    /// <summary>Whether the name holds a value of any type.</summary>
    public bool Has(string name) => Read(name) != null;

    public void Delete(string name) => Change(name, null);

    public void DeleteAll()
    {
        _unsaved.Clear();
        _isEmptied = _isChanged = _isCopyWanted = true;
        StoreUnlessHeld();
    }

    /// <summary>Keeps all changes in memory until as many calls of <see cref="Release"/>, which store them together.</summary>
    public void Hold() => _holds++;

    public void Release()
    {
        _holds--;
        StoreUnlessHeld();
    }

    /// <summary>
    /// Copies all values, on another thread, once what has changed by now is stored. Should the file be damaged later, the game
    /// goes on from there. Each run begins with a copy by itself.
    /// </summary>
    public void KeepCopy()
    {
        _isCopyWanted = true;
        StoreUnlessHeld();
    }

    /// <summary>Retries failed writes now: the player may be about to leave.</summary>
    internal void RetryNow()
    {
        _retryTime = 0;
        StoreUnlessHeld();
    }

    public void Dispose() => Close(Impatience);

    /// <summary>Stores the last changes and closes the file. Once it is closed, another call does nothing.</summary>
    /// <param name="patience">How long to try again while another program is using the file.</param>
    public void Close(CancellationToken patience)
    {
        try
        {
            if (_isChanged)
                TryUntilFree(() => SaveUnsaved(mayWait: true), patience);
        }
        catch (Exception error) when (IsRefusal(error))
        {
            Log.Error($"The last changes of the preferences could not be stored and are lost: {error.Message}");
        }

        _isChanged = false;
        _copy?.FinishWriting();
        _file?.Dispose();
    }

    private static bool IsRefusal(Exception error) => error is SqliteException or IOException or UnauthorizedAccessException;

    private static PreferencesFault FaultOf(Exception error) => error switch
    {
        SqliteException refusal when PreferencesFile.IsInUse(refusal) => PreferencesFault.InUse,
        SqliteException refusal when PreferencesFile.IsProtected(refusal) => PreferencesFault.Protected,
        UnauthorizedAccessException => PreferencesFault.Protected,
        _ => PreferencesFault.Disk,
    };

    /// <summary>Tries again, as long as there is patience, while another program is using the file.</summary>
    private static void TryUntilFree(Action attempt, CancellationToken patience)
    {
        while (true)
        {
            try
            {
                attempt();
                return;
            }
            catch (SqliteException error) when (PreferencesFile.IsInUse(error) && !patience.IsCancellationRequested)
            {
                patience.WaitHandle.WaitOne(RetryPause);
            }
        }
    }

    /// <summary>Opens the file. Where its copy is newer, or all that can be read, that takes its place first.</summary>
    /// <param name="mayWait">Whether to wait a moment for another program that is using the file.</param>
    private PreferencesFile OpenNewest(string path, bool mayWait = true)
    {
        PreferencesFile? file = null;
        bool isLost = new FileInfo(path) is not { Exists: true, Length: > 0 };
        string fault = isLost ? "lost" : "older than its copy";
        try
        {
            file = PreferencesFile.Open(path, mayWait);
        }
        catch (SqliteException error) when (PreferencesFile.IsDamage(error))
        {
            fault = $"damaged ({error.Message})";
        }

        // Null when it is damaged or empty; one that is missing has no saves. A new player has no copy.
        PreferencesContent? copy = new FileInfo(_copy!.Path) is { Exists: true, Length: 0 }
            ? null
            : PreferencesContent.TryRead(_copy.Path, out _);
        bool areBothLost = isLost && copy == null;
        if (file != null && !areBothLost && file.SavesAtOpening >= (copy?.Saves ?? 0))
            return file;

        file?.Dispose();
        string? damagedCopy = copy == null ? PreferencesFile.SetAside(_copy.Path) : null;
        DamagedFile = isLost ? damagedCopy : PreferencesFile.SetAside(path);
        IsFromCopy = copy is { Saves: > 0 };
        if (IsFromCopy)
            _copy.PutBack(mayWait);
        string kept = DamagedFile != null ? $" It is kept as {DamagedFile}." : "";
        Log.Error($"The preferences file was {fault}.{kept} The game {(IsFromCopy ? "goes on from its copy" : "starts fresh")}.");
        return PreferencesFile.Open(path);
    }

    /// <summary>For a file that can't be opened for writing.</summary>
    private void ReadNewest(string path)
    {
        PreferencesContent? content = PreferencesContent.TryRead(path, out bool isNewest);
        if (PreferencesContent.TryRead(_copy!.Path, out _) is { } copy && copy.Saves > (content?.Saves ?? 0))
            (content, IsFromCopy) = (copy, isNewest);
        _readOnly = content;
        IsOutdated = !isNewest;

        // What the game makes of incomplete values, such as a progress of 0, must never replace the stored ones.
        if (isNewest)
            _pathToRetry = path;
    }

    private object? Read(string name)
    {
        if (_unsaved.TryGetValue(name, out object? unsaved))
            return unsaved;
        if (_isEmptied)
            return null;

        try
        {
            return _file != null ? _file.Read(name) : _readOnly?.Values.GetValueOrDefault(name);
        }
        catch (SqliteException error)
        {
            Log.Error($"The preference {name} can't be read: {error.Message}");
            return null;
        }
    }

    private void Change(string name, object? value)
    {
        _unsaved[name] = value;
        _isChanged = true;
        StoreUnlessHeld();
    }

    private void StoreUnlessHeld()
    {
        if (_holds > 0)
            return;

        if (_isChanged && (_retryTime == 0 || Runtime.Current.Clock.ExactRealTime >= _retryTime))
            TryToStore();
        if (_isCopyWanted && !_isChanged && _file != null && _copy is { IsWriting: false })
        {
            _isCopyWanted = false;
            _copy.Write();
        }
    }

    private void TryToStore()
    {
        try
        {
            SaveUnsaved(mayWait: IsLasting); // While the game is played, only the first attempt may cost time.
            _isChanged = false;
            _retryTime = 0;
        }
        catch (Exception error) when (IsRefusal(error))
        {
            if (IsLasting)
                Log.Error($"Preferences can't be stored; changes are kept in memory and tried again. {error.Message}");
            Fault = FaultOf(error);
            _retryTime = Runtime.Current.Clock.ExactRealTime + RetryDelay;
        }
    }

    private void OpenLate(string path, bool mayWait)
    {
        PreferencesFile file = OpenNewest(path, mayWait);
        _pathToRetry = null;
        long savesRead = _readOnly?.Saves ?? 0;
        if (savesRead == 0 && file.SavesAtOpening > 0)
        {
            // A drive that was missing at the start has come back, for example.
            Log.Error($"{path} holds values that this run has not read. It is left as it is; changes last until the program ends.");
            file.Dispose();
            IsOutdated = true;
            return;
        }

        // What another program has changed meanwhile stays. What it has lost comes back.
        if (file.SavesAtOpening < savesRead && !_isEmptied)
        {
            foreach ((string name, object? value) in _readOnly!.Values)
                _unsaved.TryAdd(name, value);
        }

        (_file, _readOnly) = (file, null);
    }

    /// <param name="mayWait">Whether to wait a moment for another program that is using the file.</param>
    private void SaveUnsaved(bool mayWait)
    {
        if (_file == null && _pathToRetry != null)
            OpenLate(_pathToRetry, mayWait);
        if (_file == null)
            return;

        _file.Store(_unsaved, deletesAllFirst: _isEmptied, mayWait);
        _unsaved.Clear();
        _isEmptied = false;
        Fault = null;
    }
}
