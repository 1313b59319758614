/*
 * Builds the card of a collection, whose reward is either a building or a creature. Build makes
 * the empty layout, Init fills the upper part with the reward's picture, name and progress, and
 * AddUniqueTile then appends one small card for each landmark. The reward's unlock state picks
 * between a completion note and a progress bar. The base card handles the badge and the tap for
 * the reward, while each landmark's card handles its own.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>The card of a collection: its reward and its progress above the landmarks that it needs.</summary>
public sealed class AdvancedGalleryCollectionView : AdvancedGalleryBaseItemView
{
    private const float Width = 440, Margin = 10, RewardSide = 176;

    private readonly List<AdvancedGalleryCollectionUniqueTileView> _entries = [];
    private Image _backdrop = null!;
    private UiNode _texts = null!;
    private UiNode _entriesRoot = null!;
    private CollectionsConfigs.CollectionConfigItem _collection = null!;
    /// <summary>
    /// Null means that the reward is a creature. Rarity, name, hint, gift, drawing and the tap all
    /// branch on this.
    /// </summary>
    private SuperTileConfig? _superTileReward;
    private BiomeTypes _biome;

    public IReadOnlyList<AdvancedGalleryCollectionUniqueTileView> Entries => _entries;

    /// <summary>
    /// Open needs a blueprint, so only an unlocked building can be opened. For a creature this
    /// stays false, and the base enables the button only while gems wait.
    /// </summary>
    protected override bool Opens => _superTileReward != null && GameModel.IsUnlocked(RewardId);

    /// <summary>
    /// A building is drawn once into each texture, whereas a creature's room stays visible and
    /// keeps drawing, locked or not.
    /// </summary>
    protected override bool IsStill => _superTileReward != null;

    private static TextStyle Hint => Theme.Current.Small with { Size = 18 };

    private string RewardId => _collection.Reward.RewardEntityId;

    /// <summary>
    /// Call it once for each card, after Build: the text lines are appended, not replaced, and the
    /// base subscribes anew on each call. The unlock state is read here for the colours and texts;
    /// later changes of the pending rewards refresh only the badge, the tint and the button.
    /// </summary>
    public void Init(CollectionsConfigs.CollectionConfigItem collection, BiomeTypes biome, AdvancedGalleryBaseRenderRoom rewardRoom)
    {
        (_collection, _biome) = (collection, biome);
        _superTileReward = collection.Reward.RewardType == CollectionRewardType.Super ? Gallery.GetSuperTileConfig(RewardId) : null;
        bool isBuilding = _superTileReward != null, isUnlocked = GameModel.IsUnlocked(RewardId);
        RarityType rarity = isBuilding ? Rarities.Config.GetSuperTileRarity(RewardId) : Rarities.Config.GetLifeRarity(RewardId);
        _backdrop.Color = CardLooks.BackdropColor(rarity, isUnlocked);
        _backdrop.Node.AddRarityMark(rarity);
        Picture.Material = isUnlocked ? null : CardLooks.Locked;

        AddLine(collection.LocalisationKey, Theme.Current.Small with { Font = Font.Bold });
        AddLine(_superTileReward?.GetNameKey() ?? AdvancedGalleryLifeView.RuleOf(RewardId).LocalisationKey, Theme.Current.Heading with { Size = 26 });
        if (isUnlocked)
            SetupUnlockedState();
        else
            SetupLockedState();
        // The gift is keyed by the reward's id, while the card itself goes by the collection's id
        // from GetItemId. The pending gems are therefore looked up and removed under the reward,
        // not the collection.
        Init(rewardRoom, isBuilding ? UnlockGift.ForSuperTile(RewardId) : UnlockGift.ForLife(RewardId));
    }

    public void AddUniqueTile(UniqueTile tile, AdvancedGalleryUniqueTileRenderRoom room)
    {
        AdvancedGalleryCollectionUniqueTileView entry = new UITemplate<AdvancedGalleryCollectionUniqueTileView>().Create(_entriesRoot);
        entry.Init(tile, room);
        _entries.Add(entry);
    }

    public override string GetItemId() => _collection.UniqueId;

    /// <summary>
    /// Adds the reward's own badge first and then those of the landmarks, in the order in which
    /// they were added.
    /// </summary>
    public override void CollectPendingRewards(List<AdvancedGalleryUnlockReward> badges)
    {
        base.CollectPendingRewards(badges);
        foreach (AdvancedGalleryCollectionUniqueTileView entry in _entries)
            entry.CollectPendingRewards(badges);
    }

    protected override void Build(UiNode root)
    {
        root.AddCardFace(new Vector2(Width, 0));
        root.Add<LayoutItem>(item => item.MinWidth = item.PreferredWidth = Width);
        root.Add(new ColumnLayout { Padding = new Insets(Margin), Spacing = Margin, FillsAcross = true });
        UiNode top = root.AddChild("Reward");
        top.SizeDelta = new Vector2(0, RewardSide);
        _backdrop = top.AddBackdrop();
        _backdrop.Node.At(Align.Left, new Vector2(RewardSide));
        // The root becomes the button, so a tap beside the picture counts too, but picture and
        // badge fill only the backdrop.
        BuildCard(root, _backdrop.Node.AddChild("Place").Fill());
        // The left inset clears the square backdrop and leaves a gap of 12, so the texts start at
        // 176 + 12 = 188.
        _texts = top.AddChild("Texts").Fill(new Insets(RewardSide + 12, 0, 2, 0));
        _texts.Add(new ColumnLayout { Spacing = 6, Align = Align.Center, FillsAcross = true });
        _entriesRoot = root.AddChild("Landmarks");
        _entriesRoot.Add(new GridLayout
        {
            CellSize = AdvancedGalleryCollectionUniqueTileView.Size,
            Spacing = new Vector2(6),
            Align = Align.Top,
        });
    }

    protected override void Open() => Enqueue<AdvancedGallerySuperTilePopup, AdvancedGallerySuperTilePopupArgs>(new(_superTileReward!, _biome));

    private void AddLine(string textCode, TextStyle style) => _texts.AddText(Localization.LocalizeCode(textCode), style);

    private void SetupUnlockedState()
    {
        UiNode done = _texts.AddRow("Complete", spacing: 8);
        done.AddIcon("check", 26, Theme.Current.Accent);
        done.AddText(Localization.LocalizeCode("gallery_collection_complete"), Theme.Current.Small with { Font = Font.Bold, Color = Theme.Current.Accent });
        if (_superTileReward != null)
            _texts.AddRow("Pays", spacing: 16).AddCompletionRewards(_superTileReward, "x", side: 32);
    }

    private void SetupLockedState()
    {
        AddLine(_superTileReward != null ? "contemporary_gallery_kit_reward_super_tile" : "contemporary_gallery_kit_reward_life", Hint);
        int found = _collection.RequiredUniqueIds.Count(GameModel.IsUnlocked), required = _collection.RequiredUniqueIds.Count;
        // With 3 of 4 landmarks found the bar is filled to 0.75. The test for zero also keeps an
        // empty list of requirements from dividing 0 by 0.
        UiNode filling = _texts.AddBar(found == 0 ? 0 : (float)found / required);
        // With nothing found the filling is hidden altogether instead of being drawn at zero
        // width.
        filling.SetActive(found > 0);
        // AddBar returns the filling, so the bar's outer node is reached two levels up. The count
        // is added there, where it spans the whole bar and stays visible when the filling is
        // hidden.
        var bar = (UiNode)filling.Parent!.Parent!;
        bar.Add<LayoutItem>(item => item.MinWidth = 0);
        Label progress = bar.AddText($"{found}/{required}", Theme.Current.Heading with { Size = 20 });
        progress.Node.Fill();
    }
}
