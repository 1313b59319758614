using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Core;

/// <summary>
/// The player's persistent values: counters, switches and texts by name, unlocks, currencies and boosters. Features share
/// each as one reactive value, which is stored as soon as it exists (so a read with a default stores the default) and at
/// every change.
/// </summary>
public static class GameModel
{
    private const string InitKey = "Init";

    /// <summary>Buttons ask for an amount each second. The runtime forgets the names of an enum from time to time, and reads them anew.</summary>
    private static readonly Dictionary<GameResourceTypes, string> ResourceNames =
        Enum.GetValues<GameResourceTypes>().ToDictionary(static type => type, static type => type.ToString());

    private static State Current => Runtime.Current.Static<State>();

    public static bool IsInitialized => Current.IsInitialized;

    public static bool ApplicationIsQuitting => Runtime.Current.Events.IsQuitting;

    /// <summary>Opens the developer menu and tools; a launch option of the program.</summary>
    public static bool DevModeEnabled => Runtime.Current.Options.IsDeveloperMode;

    /// <summary>A level that fails to start is caught and logged.</summary>
    public static bool SafeModeEnabled => true;

    /// <summary>
    /// The main level that the player has reached, counted from 0, which is also the number of main levels won.
    /// </summary>
    public static int Progress => GetIntParam(GameKeys.Progress, 0).Value;

    /// <summary>Runs before the first scene loads.</summary>
    public static void Init()
    {
        if (IsInitialized)
            return;

        GameDebug.Log($"Game {AppInfo.Text} initialization...");
        Runtime.Current.Events.Quitting += () =>
        {
            GameDebug.Log($"Game {AppInfo.Text} wants to quit...");
            GameDebug.Log($"Game {AppInfo.Text} quiting...");
        };
        Runtime.Current.Preferences.SetInt(InitKey, 1);
        Current.IsInitialized = true;
    }

    /// <summary>Runs after the first scene has loaded. Only a launch straight into the game counts.</summary>
    public static void IncrLaunchesCount()
    {
        if (Runtime.Current.World.Scene.Name == SceneNames.Game)
            CountUp(GameKeys.Analytics.LaunchCount);
    }

    public static ReadOnlyReactiveValue<int> GetIntParam(string paramName, int defaultValue) =>
        Current.Ints.Get(paramName, defaultValue);

    public static void SetIntParam(string paramName, int val) => Current.Ints.Set(paramName, val);

    /// <summary>Increments a named counter, which starts at 0.</summary>
    public static void CountUp(string paramName) => SetIntParam(paramName, GetIntParam(paramName, 0).Value + 1);

    public static ReadOnlyReactiveValue<bool> GetBoolParam(string paramName, bool defaultValue) =>
        Current.Bools.Get(paramName, defaultValue);

    public static void SetBoolParam(string paramName, bool val) => Current.Bools.Set(paramName, val);

    public static ReadOnlyReactiveValue<string> GetStringParam(string paramName, string defaultValue) =>
        Current.Strings.Get(paramName, defaultValue);

    public static void SetStringParam(string paramName, string val) => Current.Strings.Set(paramName, val);

    /// <summary>The value of a name; null if it isn't loaded yet and the caller doesn't ask to create it.</summary>
    public static ReadOnlyReactiveValue<float>? GetFloatParam(string paramName, float defaultValue, bool createIfNotExists)
    {
        if (createIfNotExists)
            return Current.Floats.Get(paramName, defaultValue);

        ReactiveValue<float>? value = Current.Floats.Find(paramName);
        if (value == null)
            GameDebug.LogError($"GetFloatParam: Can't find initialized reactive property {paramName} in GameModel!");
        return value;
    }

    /// <summary>Sets a value. One that isn't loaded yet is set only if the caller asks to create it.</summary>
    public static void SetFloatParam(string paramName, float val, bool createIfNotExists)
    {
        if (createIfNotExists || Current.Floats.Find(paramName) != null)
            Current.Floats.Set(paramName, val);
        else
            GameDebug.LogError($"SetFloatParam: Can't set {paramName} not exists in GameModel!");
    }

    /// <summary>Whether a value of any type is stored under the name.</summary>
    public static bool IsParamExistsInStore(string paramName) => Runtime.Current.Preferences.Has(paramName);

    public static ReadOnlyReactiveValue<UnlockState> GetUnlock(string keyName) =>
        Current.Unlocks.Get(keyName, UnlockState.Locked);

    /// <summary>False also for what can be had for an advertisement.</summary>
    public static bool IsUnlocked(string keyName) => GetUnlock(keyName).Value == UnlockState.Unlocked;

    /// <summary>Sets an unlock state and publishes it on the unlock stream, also when it had that state before.</summary>
    public static void SetUnlock(string keyName, UnlockState unlockState, string unlockSource)
    {
        Current.Unlocks.Get(keyName, UnlockState.Locked).Value = unlockState;
        Current.Unlocked.Raise(new UnlockLog(unlockState, keyName, unlockSource));
    }

    public static Observable<UnlockLog> OnUnlockAsObservable() => Current.Unlocked;

    public static ReadOnlyReactiveValue<int> GetGameResourceParam(GameResourceTypes type, int defaultValue) =>
        Current.Ints.Get(ResourceNames[type], defaultValue);

    /// <summary>The amount that the player owns; 0 when nothing is stored.</summary>
    public static int AmountOf(GameResourceTypes type) => GetGameResourceParam(type, 0).Value;

    /// <summary>Sets the amount that the player owns; it never falls below 0.</summary>
    public static void SetGameResourceParam(GameResourceTypes type, int val)
    {
        Current.Ints.Set(type.ToString(), Math.Max(0, val));
        Current.GameResourceSet.Raise(type);
    }

    /// <summary>
    /// Changes the amount that is flying to the counter. It is stored as part of the owned amount, so a killed process keeps it,
    /// but <see cref="GetGameResourceParam"/> does not include it until the next start.
    /// </summary>
    public static void ChangeMovingGameResource(GameResourceTypes type, int delta)
    {
        string name = type.ToString();
        int owned = GetGameResourceParam(type, 0).Value;
        // Raised first, so that a listener can hold the store before the amount is written.
        Current.GameResourceSet.Raise(type);
        Current.Moving[name] = Current.Moving.GetValueOrDefault(name) + delta;
        Runtime.Current.Preferences.SetInt(name, owned + Current.Moving[name]);
    }

    /// <summary>Raised when the player has gained or spent a resource.</summary>
    public static Observable<GameResourceTypes> OnGameResourceSetAsObservable() => Current.GameResourceSet;

    /// <summary>Whether the interface shows the resource.</summary>
    public static ReadOnlyReactiveValue<bool> GetGameResourceState(GameResourceTypes type) =>
        Current.Bools.Get(StateKey(type), false);

    public static void SetGameResourceState(GameResourceTypes type, bool isEnable) =>
        Current.Bools.Set(StateKey(type), isEnable);

    private static string StateKey(GameResourceTypes type) => $"{type}StateKey";

    private sealed class State
    {
        public readonly StoredValues<int> Ints;
        public readonly StoredValues<bool> Bools;
        public readonly StoredValues<string> Strings;
        public readonly StoredValues<float> Floats;
        public readonly StoredValues<UnlockState> Unlocks;
        public readonly EventStream<UnlockLog> Unlocked = new();
        public readonly EventStream<GameResourceTypes> GameResourceSet = new();
        public readonly Dictionary<string, int> Moving = [];
        public bool IsInitialized;

        public State()
        {
            Preferences store = Runtime.Current.Preferences;
            Ints = new StoredValues<int>(store.GetInt, (name, value) => store.SetInt(name, value + Moving.GetValueOrDefault(name)));
            Bools = new StoredValues<bool>(
                (name, value) => store.GetInt(name, value ? 1 : 0) > 0,
                (name, value) => store.SetInt(name, value ? 1 : 0));
            Strings = new StoredValues<string>(store.GetText, store.SetText);
            Floats = new StoredValues<float>(store.GetFloat, store.SetFloat);
            Unlocks = new StoredValues<UnlockState>(
                (name, value) => (UnlockState)store.GetInt(name, (int)value),
                (name, value) => store.SetInt(name, (int)value));
        }
    }
}
