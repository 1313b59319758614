/*
 * Keeps a row of dots in step with an IPageSource: a new total rebuilds the dots, a new page
 * lights another one. Both subscriptions begin in OnStart and end together in OnDestroy.
 */
using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Tutorial.Book;

/// <summary>A dot for each page, below its own object. It keeps its dots while the source has fewer than two pages.</summary>
public sealed class PageIndicator : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly List<PageIndicatorItem> _items = [];

    public required IPageSource PageSource { get; init; }

    public void SelectItem(int itemIndex)
    {
        // An index that matches no dot leaves them all unlit.
        for (int i = 0; i < _items.Count; i++)
            _items[i].Activate(i == itemIndex);
    }

    public void CreatePageItems(int pageCount)
    {
        _items.ForEach(static item => item.Object.Destroy());
        _items.Clear();
        for (int i = 0; i < pageCount; i++)
            _items.Add(PageIndicatorItem.Template.Create(Object));
        // Fresh dots have no state yet, and the page need not change along with the total, so the
        // current one is selected here.
        SelectItem(PageSource.CurrentPage.Value);
    }

    protected override void OnStart()
    {
        PageSource.CurrentPage.Subscribe(SelectItem).AddTo(_compositeDisposable);
        PageSource.TotalPages.Where(static count => count > 1).Subscribe(CreatePageItems).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
