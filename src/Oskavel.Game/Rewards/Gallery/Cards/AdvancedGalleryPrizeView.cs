/*
 * Lays out a card with a backdrop, a picture, a title and a details row, and settles where a tap
 * on a locked one leads. Build makes the nodes; the subclass then calls ShowThing, and for a
 * locked thing also ShowLocked, which sets the collection and the shop flag that Opens and Open
 * read. Both methods ask GetItemId, so the subclass must have stored its item first.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>The card of a building or a creature. A locked one is a silhouette, and leads to its collection or to the shop.</summary>
public abstract class AdvancedGalleryPrizeView : AdvancedGalleryBaseItemView
{
    private static readonly Vector2 Size = new(284, 320);

    private Image _backdrop = null!;
    private Label _title = null!;
    private bool _leadsToShop;

    /// <summary>The line below the title.</summary>
    protected UiNode Details { get; private set; } = null!;

    /// <summary>
    /// ShowLocked asks this just for a thing that chests hold; a subclass can widen the answer.
    /// </summary>
    protected virtual bool IsSold => GalleryFinder.AreChestsSold;

    protected override bool Opens => Collection != null || _leadsToShop;

    /// <summary>The collection that a locked card leads to.</summary>
    private CollectionsConfigs.CollectionConfigItem? Collection { get; set; }

    protected override void Build(UiNode root)
    {
        root.AddCardFace(Size);
        _backdrop = root.AddBackdrop();
        _backdrop.Node.AlongTop(232, below: 8, sides: 8);
        BuildCard(root, _backdrop.Node.AddChild("Place").At(Align.Center, new Vector2(244), new Vector2(0, 4)));
        _title = root.AddFittedText(Theme.Current.Heading with { Size = 26 });
        // Measured from the card's bottom edge, the details fill 10 to 42, the title 42 to 76, and
        // the backdrop starts at 320 - 8 - 232 = 80.
        _title.Node.AlongBottom(34, above: 42, sides: 10);
        Details = root.AddRow("Details", spacing: 10).AlongBottom(32, above: 10, sides: 10);
    }

    protected override void Open()
    {
        if (Collection != null)
            Gallery.SwitchPageAndScrollToId(GalleryPage.Collections, Collection.UniqueId);
        else
            FindInShop();
    }

    protected virtual void FindInShop() => GalleryFinder.ShowChests();

    /// <summary>
    /// Fill a card once: another call would add a second rarity mark, as ShowLocked would add a
    /// second hint.
    /// </summary>
    protected void ShowThing(string title, RarityType rarity)
    {
        bool isUnlocked = GameModel.IsUnlocked(GetItemId());
        _title.Text = title;
        _backdrop.Color = CardLooks.BackdropColor(rarity, isUnlocked);
        _backdrop.Node.AddRarityMark(rarity);
        Picture.Material = isUnlocked ? null : CardLooks.Locked;
    }

    /// <param name="paidAs">The kind of reward under which a collection lists the thing; null if no collection pays it.</param>
    protected void ShowLocked(string hint, bool isByLevel, bool isInChests, CollectionRewardType? paidAs)
    {
        // Settled here once, so a shop that opens later does not change a card that is already
        // filled.
        _leadsToShop = isInChests && IsSold;
        // If several collections pay the same thing, the last in the config wins. If none does,
        // Collection stays null.
        Collection = Runtime.Current.World.Require<CollectionsManager>().Config.GetCollections()
            .LastOrDefault(collection => collection.Reward.RewardType == paidAs && collection.Reward.RewardEntityId == GetItemId());
        TextStyle style = Theme.Current.Small;
        if (isByLevel)
            Details.AddIcon("lock", 22, style.Color);
        Details.AddFittedText(style).Text = hint;
        if (Collection != null || _leadsToShop)
            Details.AddDisc(_leadsToShop ? "To the shop" : "To the collection", diameter: 30, Theme.Current.BrightAccent).Node.AddIcon("arrow-right", 18);
    }
}
