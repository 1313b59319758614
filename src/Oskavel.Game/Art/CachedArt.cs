namespace Oskavel.Game.Art;

/// <summary>
/// A piece of art that is made on first use and then shared, until the <see cref="ArtCache"/> is cleared. The next use makes it again.
/// Create it on the main thread; <see cref="Value"/> may be read on any.
/// </summary>
internal sealed class CachedArt<T>(Func<T> make) : ArtCache.IEntry
{
    private readonly ArtCache _cache = ArtCache.Current;
    private Lazy<T>? _made;

    public T Value => (_made ?? LazyInitializer.EnsureInitialized(ref _made, () => new Lazy<T>(Make))).Value;

    void ArtCache.IEntry.Release() => _made = null;

    private T Make()
    {
        _cache.Add(this);
        return make();
    }
}
