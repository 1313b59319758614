using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Shop.Ui.Items;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens;
using R3;

namespace Oskavel.Game.Monetization.Shop.Ui.Kits;

/// <summary>One section of the shop: its title over a grid with a view for each available product.</summary>
public class ShopKitUI : UIElementBase
{
    /// <summary>Between two kits that stand side by side.</summary>
    public const float KitGap = 36;

    protected const float HeaderHeight = 68, Gap = 14;

    /// <summary>From this width on a kit has its wide layout.</summary>
    protected const float WideWidth = 960;

    /// <summary>What a strip with three resources takes. One that stands alone gets it, however many columns there are.</summary>
    private const float LoneStripWidth = 600;

    /// <summary>Added to the rows of a kit that is sold for money, whose cards may show two ways to pay.</summary>
    private const float PayOptionsHeight = 72;

    private static readonly GridLayoutConfig[] GridLayoutConfigs =
    [
        new(ColumnsCount: 1, WideColumnsCount: 2, RowHeight: 190),
        new(ColumnsCount: 2, WideColumnsCount: 4, RowHeight: 280),
        new(ColumnsCount: 3, WideColumnsCount: 6, RowHeight: 280),
        new(ColumnsCount: 4, WideColumnsCount: 6, RowHeight: 260),
    ];

    protected UiNode _header = null!;
    protected Label _headerLabel = null!;
    protected GridLayout _gridLayoutGroup = null!;

    private readonly List<ShopItemUI> _shopUIItems = [];
    private readonly List<ShopProduct> _shopProducts = [];
    private Button? _hintButton;
    private ShopManager _shopManager = null!;
    private float _width;

    public ShopKit ShopKit { get; private set; } = null!;

    /// <summary>Every product that the view has shown so far.</summary>
    public IReadOnlyList<ShopProduct> ShopProducts => _shopProducts;

    public IReadOnlyList<ShopItemUI> Items => _shopUIItems;

    public ShopKitProductsTypes ShopKitProductsType => ShopKit.ShopKitProductsType;

    public UiNode Node => (UiNode)Object;

    protected string Description => Localize(ShopKit.DescriptionKey);

    public static GridLayoutConfig? GetGridLayoutConfig(int columnSize) => Array.Find(GridLayoutConfigs, config => config.ColumnsCount == columnSize);

    public virtual void Init(ShopKit kit, ShopManager shop)
    {
        (ShopKit, _shopManager) = (kit, shop);
        _headerLabel.Text = Localize(kit.NameKey);
        _header.SetActive(_headerLabel.Text.Length > 0);
        CreateItems();
        if (_shopProducts.Exists(static product => product is IStoreProduct))
            Node.AddTestStoreNote(Theme.Current.Body with { Size = 22 });
        _hintButton?.Object.SetActive(Description.Length > 0);
        _hintButton?.Clicked.Subscribe(_ => Explain()).AddTo(_compositeDisposable);
        kit.ProductBoughtAsObservable().Where(_shopProducts.Contains).Subscribe(_ => CreateItems()).AddTo(_compositeDisposable);
        // A chest may bring what an offer sells.
        GameModel.OnUnlockAsObservable()
            .Where(_ => !kit.GetAvailableProducts().SequenceEqual(_shopUIItems.Select(static item => item.ShopProduct)))
            .Subscribe(_ => CreateItems())
            .AddTo(_compositeDisposable);
    }

    /// <summary>Lays the kit out for the list's width. In a wide list a kit of one row takes half of it.</summary>
    public void FitTo(float width)
    {
        _width = width;
        bool isSmall = ShopKitProductsType != ShopKitProductsTypes.Chest && ShopKit.ColumnsCount > 1 && _shopUIItems.Count <= ShopKit.ColumnsCount;
        float own = isSmall && width >= WideWidth ? MathF.Floor((width - KitGap) / 2) : width;
        LayoutItem size = Require<LayoutItem>();
        size.MinWidth = size.PreferredWidth = own;
        UpdateGridLayout(own, _shopUIItems.Count);
    }

    protected override void Build(UiNode root)
    {
        root.Add<ColumnLayout>(column => (column.Spacing, column.FillsAcross) = (6, true));
        root.Add<LayoutItem>();
        _header = root.AddRow("Header", spacing: 16);
        _header.Add<LayoutItem>(item => item.PreferredHeight = HeaderHeight);
        AddLine();
        BuildTitle();
        AddLine();
        _gridLayoutGroup = root.AddChild("Items").Add<GridLayout>(static grid => (grid.Spacing, grid.Align) = (new Vector2(Gap), Align.Top));

        void AddLine() => _header.AddLine(new Vector2(20, 4)).Add<LayoutItem>(static item => item.FlexibleWidth = 1);
    }

    /// <summary>Adds the title, and what explains the kit, to the header.</summary>
    protected virtual void BuildTitle()
    {
        _headerLabel = _header.AddText("", Theme.Current.Heading);
        _headerLabel.Wraps = false;
        _hintButton = _header.AddInfoButton();
    }

    protected virtual void UpdateGridLayout(float width, int itemsCount)
    {
        GridLayoutConfig? config = GetGridLayoutConfig(ShopKit.ColumnsCount);
        _gridLayoutGroup.Object.SetActive(config != null);
        if (config == null)
            return;

        int columns = width < WideWidth ? config.ColumnsCount : config.WideColumnsCount;
        bool hasPayOptions = config.ColumnsCount > 1 && _shopProducts.Exists(static product => product is IStoreProduct);
        float cellWidth = (width + Gap) / columns - Gap;
        if (config.ColumnsCount == 1 && itemsCount == 1)
            cellWidth = MathF.Max(cellWidth, MathF.Min(width, LoneStripWidth));
        _gridLayoutGroup.Columns = columns;
        _gridLayoutGroup.CellSize = new Vector2(cellWidth, config.RowHeight - Gap + (hasPayOptions ? PayOptionsHeight : 0));
    }

    private static string Localize(string? code) => string.IsNullOrWhiteSpace(code) ? "" : Localization.LocalizeCode(code);

    private void CreateItems()
    {
        ClearShopUIItems();
        Object.SetActive(true);
        foreach (ShopProduct product in ShopKit.GetAvailableProducts())
        {
            if (!_shopProducts.Contains(product))
                _shopProducts.Add(product);
            if (_shopManager.Config.ShopResourceConfig.GetShopItemUI(product.ID)?.Create(_gridLayoutGroup.Node) is not { } item)
                continue;

            item.Init(product, _shopManager);
            _shopUIItems.Add(item);
        }

        if (_width > 0)
            FitTo(_width);
        Object.SetActive(_shopUIItems.Count > 0);
    }

    private void ClearShopUIItems()
    {
        foreach (ShopItemUI item in _shopUIItems)
            item.Object.Destroy();
        _shopUIItems.Clear();
    }

    private void Explain()
    {
        var args = new ConfirmPopupArgs { TittleText = _headerLabel.Text, MessageText = Description, OkButtonText = Localization.LocalizeCode("ok") };
        Runtime.Current.World.Require<PopupManager>().OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(args)?.AsOverlay();
    }

    /// <param name="ColumnsCount">The kit's own count, which holds in an upright window.</param>
    /// <param name="WideColumnsCount">The count in a wide window.</param>
    public sealed record GridLayoutConfig(int ColumnsCount, int WideColumnsCount, int RowHeight);
}
