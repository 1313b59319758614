using Oskavel.Engine.Streams;

namespace Oskavel.Game.Core;

/// <summary>
/// The player's values of one type by name. Each is loaded when it is first asked for, shared by all who ask, and stored
/// as soon as it exists and at every change.
/// </summary>
internal sealed class StoredValues<T>(Func<string, T, T> load, Action<string, T> store)
{
    private readonly Dictionary<string, ReactiveValue<T>> _values = [];

    public ReactiveValue<T>? Find(string name) => _values.GetValueOrDefault(name);

    /// <summary>The value of a name; the default only where nothing is stored.</summary>
    public ReactiveValue<T> Get(string name, T defaultValue) => Find(name) ?? Create(name, load(name, defaultValue));

    /// <summary>Sets a value, whatever is stored under its name.</summary>
    public void Set(string name, T value)
    {
        if (Find(name) is { } existing)
            existing.Value = value;
        else
            Create(name, value);
    }

    private ReactiveValue<T> Create(string name, T value)
    {
        var created = new ReactiveValue<T>(value);
        _values.Add(name, created);
        created.Subscribe(changed => store(name, changed));
        return created;
    }
}
