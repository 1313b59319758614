using Oskavel.Engine.Streams;

namespace Oskavel.Game.Core.Reactive;

public static class ReactiveHelper
{
    /// <summary>Clears the list and adds the elements of the source, which may be made from the list itself.</summary>
    public static void SyncCollection<T>(ReactiveList<T> dest, IEnumerable<T>? source)
    {
        T[] elements = [.. source ?? []];
        dest.Clear();
        foreach (T element in elements)
            dest.Add(element);
    }
}
