/*
 * Shows one page at a time for the selected biome, driven by the manager's model. OnActivate picks
 * the page and biome, then subscribes to the model, so that a change of Page makes ShowPage
 * replace the view. OnDeactivate ends those subscriptions and removes the page. Arrange lays out
 * tabs, biome bar and cabinet from the size of the screen, and runs each frame but acts only when
 * that size has changed.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery.Pages;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>The gallery with four pages for each biome. The biomes stand beside the page, or above it on an upright screen.</summary>
public sealed class AdvancedGallery : GalleryBase
{
    private const float Gap = 14;
    private const float WidestBody = 1500;

    /// <summary>From this width on, the tabs of the pages fit between the wallet and the settings button.</summary>
    private const float WidthForOneRow = 1100;

    /// <summary>
    /// Subscriptions that last from OnActivate to OnDeactivate. It is cleared and not disposed,
    /// since a disposed one could not collect them at the next opening.
    /// </summary>
    private readonly CompositeDisposable _whileActive = new();
    [Peer] private AdvancedGalleryManager _manager = null!;
    private AdvancedGalleryHeader _header = null!;
    private AdvancedGalleryBiomeTabBar _biomeTabBar = null!;
    private UiNode _cabinet = null!;
    private UiNode _pageViewContainer = null!;
    private AdvancedGalleryPageView? _pageView;
    private Vector2 _arrangedFor;

    public override bool HasCustomHeader => true;

    private AdvancedGalleryModel Model => _manager.Model;

    protected override void Build(UiNode root)
    {
        root.Fill();
        _biomeTabBar = new UITemplate<AdvancedGalleryBiomeTabBar>().Create(root);
        _cabinet = root.AddPanel(name: "Cabinet").Node;
        _pageViewContainer = _cabinet.AddChild("Page").Fill(new Insets(10, 8 + Theme.Current.Panel.Shape.Lip, 10, AdvancedGalleryHeader.BarHeight));
        _header = new UITemplate<AdvancedGalleryHeader>().Create(root);
    }

    protected override void OnActivate()
    {
        Arrange();
        // The start is chosen before anything subscribes, so the page is not built first for the
        // selection left from last time.
        SetupInitialGalleryPage();
        _manager.OnAfterInitialPageSetup();
        _biomeTabBar.Init(_manager).AddTo(_whileActive);
        _header.Init(_manager).AddTo(_whileActive);
        Model.Page.Subscribe(ShowPage).AddTo(_whileActive);
        Model.Page.Subscribe(_ => SendPageSwitchAnalytics()).AddTo(_whileActive);
        Model.SelectedBiome.Subscribe(_ => SendPageSwitchAnalytics()).AddTo(_whileActive);
    }

    protected override void OnDeactivate()
    {
        // Subscriptions end first, so that no change of the model can put a page back after
        // RemovePage.
        _whileActive.Clear();
        RemovePage();
        _manager.ResetScrollToId();
    }

    protected override void OnFrame() => Arrange();

    /// <summary>Opens at the first reward that waits in a biome that the player has reached.</summary>
    private void SetupInitialGalleryPage()
    {
        List<BiomeTypes> passed = Runtime.Current.World.Require<LevelsManager>().Config.GetPassedBiomeTypes();
        // Pages are the outer loop: a reward on the first page in a late biome wins over one on
        // the second page in an early biome. The query is lazy, so the search stops at the first
        // hit. Without any, the gallery opens at the unique tiles of the standard biome.
        IEnumerable<(GalleryPage, string, BiomeTypes)> rewards =
            from rewardPage in AdvancedGalleryManager.Pages
            from rewardBiome in _manager.AllBiomes.Where(passed.Contains)
            let key = _manager.GetFirstPendingRewardsForPageAndBiome(rewardPage, rewardBiome)
            where key.Length > 0
            select (rewardPage, key, rewardBiome);
        (GalleryPage page, string id, BiomeTypes biome) = rewards.FirstOrDefault((GalleryPage.UniqueTiles, "", BiomeTypes.Standard));
        _manager.SwitchPageAndBiomeAndScrollToId(page, id, biome);
    }

    private void ShowPage(GalleryPage page)
    {
        RemovePage();
        // A page without a config or prefab leaves the container empty.
        _pageView = _manager.Config.GetPageConfig(page)?.PageViewPrefab?.Create(_pageViewContainer);
        if (_pageView == null)
            return;

        ((UiNode)_pageView.Object).Fill();
        _pageView.Init();
    }

    private void RemovePage()
    {
        // The view gets its Deinit while its object still exists. Setting the field to null makes
        // a second call harmless, as when closing without a page.
        _pageView?.Deinit();
        _pageView?.Object.Destroy();
        _pageView = null;
    }

    private void SendPageSwitchAnalytics()
    {
        string screen = $"Collections_{Model.Page.Value}_{Model.SelectedBiome.Value}";
        Log.Info(screen);
        AnalyticsManager.Instance.TrackScreen(screen);
    }

    private void Arrange()
    {
        Vector2 size = ((UiNode)Object).Size;
        if (size == _arrangedFor)
            return;

        _arrangedFor = size;
        // Centres the body once the screen is wider than 1500 plus margins: at 2000 each side gets
        // 250, unless the margin is larger.
        float side = Math.Max(Margins.Left, (size.X - WidestBody) / 2);
        Insets body = Margins with { Left = side, Right = side };
        if (size.X >= WidthForOneRow)
        {
            const float Wallet = 450, SettingsButton = 110, WidestTabs = 860;
            // Room beyond the widest tabs is split between both sides. At 1600 that is (1600 - 450
            // - 110 - 860) / 2 = 90, so the tabs start at 540 and are 860 wide. The result of
            // PlaceRow is ignored, because this row lies beside the wallet and takes no height
            // from the body.
            float spare = Math.Max(0, size.X - Wallet - SettingsButton - WidestTabs) / 2;
            PlaceRow(_header.Tabs, new Insets(Wallet + spare, 0, SettingsButton + spare, 18), AdvancedGalleryHeaderButton.Height);
        }
        else
        {
            body = PlaceRow(_header.Tabs, body, AdvancedGalleryHeaderButton.Height);
        }

        var biomes = (UiNode)_biomeTabBar.Object;
        Vector2 biomeSize = AdvancedGalleryBiomeButton.Size;
        int count = Math.Max(1, _manager.AllBiomes.Count());
        if (size.X > size.Y)
        {
            _biomeTabBar.ArrangeAsColumn(count, size.Y - body.Top - body.Bottom);
            // The right inset leaves a strip just one button wide: with a screen of 1500 and a
            // left inset of 40 it is 1240, which leaves 220. The body then starts a gap further
            // right.
            biomes.Fill(body with { Right = size.X - body.Left - biomeSize.X });
            body = body with { Left = body.Left + biomeSize.X + Gap };
        }
        else
        {
            // The bar reports the height that its rows need, and the body moves down by that much
            // and a gap.
            body = PlaceRow(biomes, body, _biomeTabBar.ArrangeAsRows(count, size.X - body.Left - body.Right));
        }

        _cabinet.Fill(body);
        _header.Body.Fill(body);

        // Returns the room that is left below the row.
        Insets PlaceRow(UiNode row, Insets room, float height)
        {
            // Insets count from the edges, so the height is turned into a bottom inset. On a
            // screen 1000 high, a row of 60 at top 18 gets 922, and the room below starts at 18 +
            // 60 + 14 = 92.
            row.Fill(room with { Bottom = size.Y - room.Top - height });
            return room with { Top = room.Top + height + Gap };
        }
    }
}
