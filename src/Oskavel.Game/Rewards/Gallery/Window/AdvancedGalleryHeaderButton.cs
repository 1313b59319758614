/*
 * Draws the tab of one page and opens that page on a click. Build makes the nodes, Init then binds
 * the page and the manager, and only after that can Refresh run. The header calls Refresh when
 * progress or the view changes, and it reads everything again from the manager for the selected
 * biome, so no progress is cached here.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>The tab of a page. It shows how much of the page the player has in the selected biome.</summary>
public sealed class AdvancedGalleryHeaderButton : UIElementBase
{
    public const float Height = 76;

    private AdvancedGalleryManager _manager = null!;
    private GalleryPage _page;
    private Label _tabName = null!;
    private UiNode _backgroundEnabled = null!;
    private Image _progress = null!;
    private UiNode _completedCrown = null!;
    private UiNode _notificationIcon = null!;

    public bool IsCompleted => _manager.IsPageCompleted(_page, Biome);

    /// <summary>
    /// A completed page gives 1 without dividing. Otherwise the cast makes it a float division, so
    /// 3 of 12 gives 0.25; whole numbers would give 0.
    /// </summary>
    public float CompletionProgress =>
        IsCompleted ? 1 : (float)_manager.GetUnlockedItemsCount(_page, Biome) / _manager.GetTotalItemsCount(_page, Biome);

    private BiomeTypes Biome => _manager.Model.SelectedBiome.Value;

    private bool IsCurrent => _manager.Model.Page.Value == _page;

    /// <summary>
    /// Its length decides whether the dot shows, and Choose passes it on as the id to scroll to.
    /// </summary>
    private string FirstPendingReward => _manager.GetFirstPendingRewardsForPageAndBiome(_page, Biome);

    public void Init(GalleryPage page, AdvancedGalleryManager manager)
    {
        (_page, _manager) = (page, manager);
        Object.Name = $"{page} page";
        _tabName.Text = Localization.LocalizeCode(manager.Config.GetPageConfig(page)!.TabButtonLocalisationKey);
    }

    public void Refresh()
    {
        _backgroundEnabled.SetActive(IsCurrent);
        _tabName.Color = IsCurrent ? Theme.Current.Ink : Theme.Current.Body.Color;
        _completedCrown.SetActive(IsCompleted);
        // Hides the track, which is the parent of the fill, so that the crown and the bar take
        // turns at the foot of the tab.
        _progress.Object.Parent!.SetActive(!IsCompleted);
        _progress.Fill = CompletionProgress;
        // The open page shows no dot, even while a reward waits on it.
        _notificationIcon.SetActive(!IsCurrent && FirstPendingReward.Length > 0);
    }

    protected override void Build(UiNode root)
    {
        root.Add<Image>(GalleryLooks.Tab.ApplyTo);
        // With no preferred width and equal flexible widths, the tabs share the row evenly,
        // however long their names are.
        root.Add(new LayoutItem { MinWidth = 0, PreferredWidth = 0, FlexibleWidth = 1, MinHeight = Height });
        root.MakeButton(Choose);
        _backgroundEnabled = root.AddSelection();
        _tabName = root.AddFittedText(Theme.Current.Heading with { Size = 23 });
        _tabName.Node.AlongTop(32, below: 10, sides: 12);
        _progress = root.AddFill(height: 10);
        Image track = _progress.Object.Parent!.Require<Image>();
        track.Color = Theme.Current.Ink.WithAlpha(0.16f);
        track.Node.AlongBottom(10, above: 16, sides: 26);
        _completedCrown = root.AddIcon("crown", 28).Node.At(Align.Bottom, new Vector2(28), new Vector2(0, 7));
        _notificationIcon = root.AddNewsDot();
    }

    private void Choose()
    {
        // A click on the open page's tab does nothing, so it doesn't move the page's scroll
        // position.
        if (!IsCurrent)
            _manager.SwitchPageAndScrollToId(_page, FirstPendingReward);
    }
}
