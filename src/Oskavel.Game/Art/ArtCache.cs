using Oskavel.Engine.App;

namespace Oskavel.Game.Art;

/// <summary>Knows every <see cref="CachedArt{T}"/> that has been made, so that memory doesn't grow with all that the player has seen.</summary>
internal sealed class ArtCache
{
    private readonly Lock _lock = new();
    private readonly HashSet<IEntry> _made = [];

    public interface IEntry
    {
        void Release();
    }

    public static ArtCache Current => Runtime.Current.Static<ArtCache>();

    /// <summary>What <see cref="Clear"/> spares: the covers of the biome that was played last, which the next level probably needs.</summary>
    public IEnumerable<IEntry> Spared { get; set; } = [];

    public void Add(IEntry entry)
    {
        lock (_lock)
            _made.Add(entry);
    }

    /// <summary>Objects in the scene keep the meshes that they show.</summary>
    public void Clear()
    {
        lock (_lock)
        {
            foreach (IEntry entry in _made.Except(Spared).ToList())
            {
                _made.Remove(entry);
                entry.Release();
            }
        }
    }
}
