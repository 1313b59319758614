/*
 * Builds two separate nodes, the row of tabs and the bar with its filters, and keeps both in step
 * with the gallery's model. Build must run first, then Init, which stores the manager that the
 * model and the page config are read through. After that, subscriptions drive the display: a page
 * change sets the title and closes the filters, a progress or view change redraws the count, the
 * roll button and the tabs, and a filter change updates the badge. The active state of the veil
 * behind the filters doubles as the record of whether they are open.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Rewards.Gallery.Filters;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>The tabs of the pages, and the bar over the open page: its title and progress, the roll and the filters.</summary>
public sealed class AdvancedGalleryHeader : UIElementBase, ITakesBackKey
{
    public const float BarHeight = 76;

    private readonly List<AdvancedGalleryHeaderButton> _tabs = [];
    private AdvancedGalleryManager _manager = null!;
    private Label _title = null!;
    private Label _progressText = null!;
    private TooltipButton _tooltipButton = null!;
    private AdvancedGalleryRollButton _rollButton = null!;
    private Button _filterButton = null!;
    private Label _filterCountText = null!;
    private AdvancedGalleryFiltersContainer _filtersContainer = null!;
    private UiNode _closeFilterButton = null!;

    /// <summary>The row of tabs. The gallery places it.</summary>
    public UiNode Tabs { get; private set; } = null!;

    /// <summary>The bar lies along its upper edge. The gallery places it over the page's panel.</summary>
    public UiNode Body { get; private set; } = null!;

    private AdvancedGalleryModel Model => _manager.Model;

    /// <summary>
    /// Looked up again at each use, so it follows the open page. Each page that can be opened needs
    /// a config, because the result is used without a null check.
    /// </summary>
    private AdvancedGalleryPageConfig PageConfig => _manager.Config.GetPageConfig(Model.Page.Value)!;

    /// <summary>It follows the gallery until the result is disposed.</summary>
    public IDisposable Init(AdvancedGalleryManager manager)
    {
        // Stored before the subscriptions below, whose handlers reach the model and the page
        // config through it.
        _manager = manager;
        // Build made one tab for each entry of Pages in the same order, so the zip gives each tab
        // its own page.
        foreach ((AdvancedGalleryHeaderButton tab, GalleryPage page) in _tabs.Zip(AdvancedGalleryManager.Pages))
            tab.Init(page, manager);

        // Switch drops the filter stream of the previous page, and the prepended value refreshes
        // the badge at the page change itself, without waiting for a filter to change. Disposing
        // the result also closes the filters.
        return Disposable.Combine(
            Model.Page.Subscribe(_ => ShowPage()),
            Model.Page.Select(_ => Model.OnFiltersChangedAsObservable().Prepend(Unit.Default)).Switch().Subscribe(_ => ShowFilterCount()),
            manager.OnProgressOrViewChangedAsObservable().Subscribe(_ => ShowProgress()),
            Disposable.Create(CloseFilters));
    }

    bool ITakesBackKey.TakeBackKey()
    {
        // Read before closing, because CloseFilters clears it. The result tells whether there was
        // anything to close.
        bool areFiltersOpen = _closeFilterButton.ActiveSelf;
        CloseFilters();
        return areFiltersOpen;
    }

    protected override void Build(UiNode root)
    {
        root.Fill();
        Tabs = root.AddChild("Tabs");
        Tabs.Add<RowLayout>(row => (row.Spacing, row.FillsAcross) = (10, true));
        _tabs.AddRange(AdvancedGalleryManager.Pages.Select(_ => new UITemplate<AdvancedGalleryHeaderButton>().Create(Tabs)));

        Body = root.AddChild("Body");
        UiNode bar = Body.AddChild("Bar").AlongTop(BarHeight, sides: 24);
        AddTitle(bar);
        AddButtons(bar);

        // Reaches 4000 beyond the body on each side, so that a click outside the filters closes
        // them. Keep it after the bar and before the filters container, so that it covers the one
        // and not the other.
        _closeFilterButton = Body.AddChild("Close the filters").Fill(new Insets(-4000));
        _closeFilterButton.Add<Image>(veil => veil.Color = Theme.Current.Veil.WithAlpha(0.18f));
        _closeFilterButton.Add<Button>().Clicked.Subscribe(_ => CloseFilters());
        _filtersContainer = new UITemplate<AdvancedGalleryFiltersContainer>().Create(Body);
        var filters = (UiNode)_filtersContainer.Object;
        // Keeps the container's own size and hangs it 12 in from the right edge and one bar height
        // down, just below the bar.
        filters.At(Align.TopRight, filters.SizeDelta, new Vector2(-12, -BarHeight));
    }

    private void AddTitle(UiNode bar)
    {
        UiNode row = bar.AddChild("Title").Fill();
        row.Add<RowLayout>(layout => (layout.Spacing, layout.Align) = (12, Align.Left));
        _title = row.AddText("", Theme.Current.Heading);
        _progressText = row.AddText("", Theme.Current.Body with { Font = Font.Bold });
        (_title.Wraps, _progressText.Wraps) = (false, false);
        UiNode info = row.AddChild(new UiNode("About this page") { SizeDelta = new Vector2(48) });
        info.AddIcon("info", 32, Theme.Current.Small.Color);
        _tooltipButton = info.AddTooltipButton();
        info.Add<LayoutItem>(item => (item.PreferredWidth, item.PreferredHeight) = (48, 48));
    }

    private void AddButtons(UiNode bar)
    {
        const float Side = 56;
        _filterButton = bar.AddIconButton("filter", OpenFilters, Theme.Current.QuietButton with { Size = new Vector2(Side), IconSize = 28 });
        _filterButton.Node.At(Align.Right, new Vector2(Side));
        _filterCountText = _filterButton.Node.AddBadge(Align.TopRight, new Vector2(40, 24), new Vector2(20, 8));
        // Sits left of the filter button: its side of 56 and a gap of 12 make an offset of 68. The
        // offset stays the same on pages where the filter button is hidden.
        _rollButton = new UITemplate<AdvancedGalleryRollButton>().Create(bar);
        ((UiNode)_rollButton.Object).At(Align.Right, AdvancedGalleryRollButton.Size, new Vector2(-Side - 12, 0));
    }

    private void ShowPage()
    {
        AdvancedGalleryPageConfig page = PageConfig;
        _title.Text = Localization.LocalizeCode(page.TabHeaderLocalisationKey);
        _tooltipButton.SetTextKey(page.TextInfoButton);
        // A page without any of the three kinds of filter has nothing to open.
        _filterButton.Object.SetActive(page.HasUnlockFilter || page.HasCoverTypeFilter || page.HasRarityFilter);
        // Filters that are still open were shown with the previous page's config, so they must not
        // stay over the new page.
        CloseFilters();
    }

    private void ShowProgress()
    {
        (GalleryPage page, BiomeTypes biome) = (Model.Page.Value, Model.SelectedBiome.Value);
        // With 7 of 12 the text keeps the quiet colour and a page with a roll asks for the button;
        // with 12 of 12 it takes the accent colour and no roll is wanted. A total of 0 counts as
        // complete here.
        int unlocked = _manager.GetUnlockedItemsCount(page, biome), total = _manager.GetTotalItemsCount(page, biome);
        _progressText.Text = $"{unlocked}/{total}";
        _progressText.Color = unlocked < total ? Theme.Current.Small.Color : Theme.Current.Accent;
        _rollButton.Show(PageConfig.HasRollButton && unlocked < total, biome, _manager.Config.RollPrice);
        // The tabs subscribe to nothing themselves, so this call is what keeps them current.
        _tabs.ForEach(tab => tab.Refresh());
    }

    private void ShowFilterCount()
    {
        // Switches the label's parent, so the whole badge goes away while all filters are
        // selected, not just its number.
        _filterCountText.Object.Parent!.SetActive(!Model.AreAllFiltersSelected);
        _filterCountText.Text = $"{Model.SelectedFiltersCount}";
    }

    private void OpenFilters()
    {
        _filtersContainer.Show(Model, PageConfig);
        _closeFilterButton.SetActive(true);
    }

    /// <summary>
    /// Also called when nothing is open, on page changes and on disposal, so it must stay harmless
    /// to repeat.
    /// </summary>
    private void CloseFilters()
    {
        _filtersContainer.Hide();
        _closeFilterButton.SetActive(false);
    }
}
