using Oskavel.Engine.Streams;

namespace Oskavel.Game.Tutorial.Book;

/// <summary>Something with pages, which a <see cref="PageIndicator"/> follows.</summary>
public interface IPageSource
{
    /// <summary>Counts from 0.</summary>
    ReadOnlyReactiveValue<int> CurrentPage { get; }

    ReadOnlyReactiveValue<int> TotalPages { get; }
}
