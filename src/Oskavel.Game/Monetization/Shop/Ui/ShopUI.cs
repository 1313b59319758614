/*
 * Shows the shop's kits in a scrolling list, behind a loading panel until ShopManager is
 * initialized. FollowKits matches the views to the manager's kits at the start and whenever their
 * number changes, and FitKits sets their width and the margins. A scroll to a type is only noted
 * and carried out in OnLateFrame, after any refit, while a scroll to a view acts at once. While
 * scrolling is locked, a refit returns to the last view scrolled to.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Ui.Kits;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>The content of the shop, in its window and in its popup: a list with one view for each kit.</summary>
public sealed class ShopUI : UIElementBase
{
    private const float MaxWidth = 1200, MinMargin = 20, TopPadding = 12;

    private readonly List<ShopKitUI> _shopKitUIs = [];
    private ScrollView _scrollRect = null!;
    private UiNode _itemsRoot = null!;
    private UiNode _kitsRoot = null!;
    private UiNode _loadingRoot = null!;
    [Peer] private ShopManager _shopManager = null!;
    /// <summary>
    /// Also tells OnStart whether a section was asked for before the content started.
    /// </summary>
    private ShopKitProductsTypes _cachedShopKitProductsTypesScroll;
    private bool _isScrollPending;
    private ShopKitUI? _scrolledTo;
    /// <summary>
    /// The viewport size at the last FitKits. A difference in OnLateFrame means that the window has
    /// changed.
    /// </summary>
    private Vector2 _fittedSize;

    public bool IsScrollLocked => !_scrollRect.Enabled;

    /// <summary>
    /// A viewport of 1000 gives 960, with margins of 20. One of 1400 is capped at 1200, with
    /// margins of 100.
    /// </summary>
    private float KitWidth => MathF.Min(MaxWidth, _scrollRect.Node.Size.X - 2 * MinMargin);

    /// <summary>The kit that is scrolled to stays in sight when the window or the list changes, since the player can't look for it.</summary>
    public void LockScroll() => _scrollRect.Enabled = false;

    public void UnlockScroll() => _scrollRect.Enabled = true;

    public ShopKitUI? GetShopKitUIByType(ShopKitProductsTypes type) => _shopKitUIs.Find(view => view.ShopKitProductsType == type);

    public ShopKitUI? GetKitUI(ShopKit kit) => _shopKitUIs.Find(view => view.ShopKit == kit);

    /// <summary>Scrolls to the first kit of a type at the end of the frame, or as soon as the content is shown.</summary>
    public void ScrollTo(ShopKitProductsTypes type) => (_cachedShopKitProductsTypesScroll, _isScrollPending) = (type, true);

    /// <summary>Brings a kit to the top of the list, as far as the list's end allows.</summary>
    public void ScrollTo(ShopKitUI view)
    {
        (_scrolledTo, _isScrollPending) = (view, false);
        // The positions read below are only right after a layout, since kits may just have been
        // added or resized.
        _itemsRoot.LayOut();
        // Offsets grow negative downwards, so both are negated. Kits that start 80 down the
        // content and a view 300 down in them give 380, and the list moves to 368.
        float top = -_kitsRoot.OffsetMax.Y - view.Node.OffsetMax.Y;
        // Zero when the list is shorter than the viewport. A negative end would make Math.Clamp
        // throw.
        float end = MathF.Max(0, _itemsRoot.Size.Y - _scrollRect.Node.Size.Y);
        _scrollRect.Stop();
        _itemsRoot.AnchoredPosition = new Vector2(0, Math.Clamp(top - TopPadding, 0, end));
    }

    public void ScrollToFirstProductWithNotification()
    {
        if (_shopKitUIs.Find(static view => view.ShopKit.GetAvailableProducts().Any(static product => product.HasNotification())) is { } marked)
            ScrollTo(marked.ShopKitProductsType);
    }

    protected override void Build(UiNode root)
    {
        root.Fill();
        _scrollRect = root.AddList(spacing: 18);
        _scrollRect.Node.Fill();
        _itemsRoot = _scrollRect.Content!;
        new UITemplate<GoldenCouponShopHeader>().Create(_itemsRoot);
        _kitsRoot = _itemsRoot.AddChild("Kits");
        _kitsRoot.Add<FlowLayout>(static flow => (flow.Spacing, flow.Align) = (new Vector2(ShopKitUI.KitGap, 18), Align.Top));

        _loadingRoot = root.AddPanel(Theme.Current.Card with { Color = Color.Parse("F3EADB") }, "Loading").Node.Fill();
        _loadingRoot.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (8, Align.Center));
        _loadingRoot.AddIcon("shop/bundle", 200);
        _loadingRoot.AddText(Localization.LocalizeCode("shop_loading"));
    }

    protected override void OnWake()
    {
        base.OnWake();
        _shopManager.OnShowKitAsObservable().Subscribe(ScrollTo).AddTo(_compositeDisposable);
        _shopManager.IsInitialized.Subscribe(isReady => _loadingRoot.SetActive(!isReady)).AddTo(_compositeDisposable);
    }

    protected override void OnStart()
    {
        FollowKits();
        _shopManager.Kits.CountChanged.Subscribe(_ => FollowKits()).AddTo(_compositeDisposable);
        // Running short of gems leads to the gem kits, but not while the content is inactive or
        // its scrolling is locked, as in the tutorial.
        Runtime.Current.World.Require<MonetizationManager>().GetResourceNotEnoughObservable(GameResourceTypes.HardCurrency)
            .Where(_ => Object.IsActive && !IsScrollLocked)
            .Subscribe(_ => ScrollTo(ShopKitProductsTypes.Hard))
            .AddTo(_compositeDisposable);
        // A section that was asked for goes before a product with a notification.
        if (_cachedShopKitProductsTypesScroll == ShopKitProductsTypes.None)
            ScrollToFirstProductWithNotification();
        _shopManager.OpenedAndCreated();
    }

    protected override void OnLateFrame()
    {
        // Refitting can change the height of the kits, so it has to come before the scroll that
        // measures them.
        if (_fittedSize != _scrollRect.Node.Size)
            FitKits();
        if (_isScrollPending && GetShopKitUIByType(_cachedShopKitProductsTypesScroll) is { } view)
            ScrollTo(view);
        // Cleared even if no view has the wanted type, so an unmet request can't move the list
        // later.
        _isScrollPending = false;
    }

    /// <summary>Gives each kit of the shop a view, in the shop's order. The popup outlives the unlocking of a kit.</summary>
    private void FollowKits()
    {
        // Known kits keep their views. If the kits go from A, B to B, C, then B's view is reused,
        // C's is created and A's is destroyed. The removed ones must be found before the old list
        // is cleared.
        List<ShopKitUI> views = [.. _shopManager.Kits.Select(kit => GetKitUI(kit) ?? CreateKit(kit))];
        foreach (ShopKitUI removed in _shopKitUIs.Except(views))
            removed.Object.Destroy();
        _shopKitUIs.Clear();
        _shopKitUIs.AddRange(views);
        // New views are created behind the kept ones. Moving each in turn puts them all into the
        // shop's order.
        foreach (ShopKitUI view in views)
            view.Object.MoveToFront();
        (GetShopKitUIByType(ShopKitProductsTypes.Chest) as ShopKitUIChestContemporary)?.SetAsMainKit();
        FitKits();
    }

    private ShopKitUI CreateKit(ShopKit kit)
    {
        // Chest kits have the same view in both skins; the skin only decides for the others.
        ITemplate<ShopKitUI> template = kit.ShopKitProductsType == ShopKitProductsTypes.Chest ? new UITemplate<ShopKitUIChestContemporary>()
            : _uiManager!.Config.GetUISetType() == UISetTypes.Classic ? new UITemplate<ShopKitUI>()
            : new UITemplate<ShopKitUIContemporary>();
        ShopKitUI view = template.Create(_kitsRoot);
        view.Init(kit, _shopManager);
        return view;
    }

    private void FitKits()
    {
        _fittedSize = _scrollRect.Node.Size;
        float margin = (_fittedSize.X - KitWidth) / 2;
        _itemsRoot.Require<ColumnLayout>().Padding = new Insets(margin, 24, margin, TopPadding);
        foreach (ShopKitUI view in _shopKitUIs)
            view.FitTo(KitWidth);
        // The new sizes have shifted the locked view, so it is brought back. A pending request
        // goes first, and a view destroyed by FollowKits is left alone.
        if (IsScrollLocked && !_isScrollPending && _scrolledTo.Alive())
            ScrollTo(_scrolledTo);
    }
}
