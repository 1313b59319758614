/*
 * Shows the manager's slots as cards in a popup and hands purchases back to the manager.
 * OnLateFrame drives it: it rebuilds the cards when the manager holds another list, closes the
 * popup when nothing is for sale or play has moved on, and then lends the pooled textures to the
 * cards in view. A click on a card leads to Buy, which closes the popup once the purchase
 * succeeds. The cards in _items keep the order of _slots.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Features.Construction;

/// <summary>The blueprints that are for sale, in a row that scrolls. Only the cards in view have a texture, and draw their building.</summary>
public sealed class ConstructionUI : Popup
{
    /// <summary>Narrow enough that no more cards are in view than there are textures.</summary>
    private const float ListWidth = 640;

    /// <summary>
    /// Cards are 236 wide and 14 apart, so a window of 640 touches at most four: (640 + 236) / 250
    /// is about 3.5. A wider list or narrower cards need a higher count.
    /// </summary>
    private readonly RenderTexturePool _renderTextures = new("Blueprint for sale", count: 4, ConfigAssets.Get<AdvancedGalleryConfig>().PreviewSize);
    private readonly List<ConstructionUIItem> _items = [];
    [Peer] private ConstructionManager _constructionManager = null!;
    [Peer] private GameManager _gameManager = null!;
    private ScrollView _list = null!;
    private IReadOnlyList<SuperTileSlot> _slots = [];
    private (int First, int Count) _visible;

    public ConstructionUI() => Prewarm = false;

    protected internal override bool KeepsStatusBar => true;

    protected internal override GameResourceTypes? PaysWith => GameResourceTypes.Soft;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("construction_title"), width: ListWidth + 80);
        card.AddText(Localization.LocalizeCode("construction_text"));
        UiNode window = card.AddChild(new UiNode("List") { SizeDelta = new Vector2(ListWidth, ConstructionUIItem.Size.Y) });
        window.Add<Image>(catcher => catcher.Alpha = 0); // Gaps between the cards can be pulled too.
        window.Add<Mask>();
        UiNode content = window.AddRow("Content", spacing: 14).At(Align.TopLeft, window.SizeDelta);
        content.Add<ContentFitter>();
        _list = window.Add(new ScrollView { Content = content, IsHorizontal = true, IsVertical = false });
    }

    protected override void OnLateFrame()
    {
        // Compares references, so a list that is changed in place does not rebuild the cards.
        if (_slots != _constructionManager.Slots.Value)
            Init(_constructionManager.Slots.Value);
        if (IsOpen && (_slots.Count == 0 || _gameManager.GameState.Value != GameStates.Game || _gameManager.CreateMode.Value != CreateModes.None))
            Close();
        LendTextures();
    }

    /// <summary>
    /// Resetting _visible to (0, 0) makes the next LendTextures act, because its result for no
    /// visible card is (-1, 0) and can never match.
    /// </summary>
    private void Init(IReadOnlyList<SuperTileSlot> slots)
    {
        (_slots, _visible) = (slots, default);
        UiNode content = _list.Content!;
        content.DestroyAllChildren(isImmediate: true);
        _items.Clear();
        BiomeTypes biome = Runtime.Current.World.Require<SuperTilesManager>().Biome;
        foreach (SuperTileSlot slot in slots)
        {
            _items.Add(new UITemplate<ConstructionUIItem>().Create(content));
            _items[^1].Init(slot, biome, () => Buy(slot));
        }

        // The new cards need their places now, as LendTextures tests them later in the same frame.
        RectTransform.LayOut();
        _list.NormalizedPosition = Vector2.UnitY;
    }

    private void Buy(SuperTileSlot slot)
    {
        // A click after closing buys nothing, and a refused purchase leaves the popup open.
        if (IsOpen && _constructionManager.TryBuy(slot))
            Close();
    }

    /// <summary>
    /// Finds the run of visible cards and numbers its textures from 0. With cards 2 to 4 in view
    /// the run is (2, 3), and card 4 gets texture 2.
    /// </summary>
    private void LendTextures()
    {
        (int First, int Count) visible = (-1, 0);
        for (int i = 0; i < _items.Count; i++)
        {
            if (_list.Shows((UiNode)_items[i].Object))
                visible = (visible.Count == 0 ? i : visible.First, visible.Count + 1);
        }

        if (visible == _visible)
            return;

        _visible = visible;
        for (int i = 0; i < _items.Count; i++)
        {
            if (i >= visible.First && i < visible.First + visible.Count)
                _items[i].Preview.Show(_renderTextures[i - visible.First]);
            else
                _items[i].Preview.Hide();
        }
    }
}
