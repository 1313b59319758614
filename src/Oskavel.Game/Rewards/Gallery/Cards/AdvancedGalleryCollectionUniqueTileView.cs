/*
 * Shows one landmark of a collection as a small card, its picture above its name. Build lays out
 * the parts, Init fills them and hands the room to the base card, and a tap then collects the
 * waiting gems or, when none wait, opens the landmark's popup.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>One of the landmarks on the card of a collection.</summary>
public sealed class AdvancedGalleryCollectionUniqueTileView : AdvancedGalleryBaseItemView
{
    public static readonly Vector2 Size = new(100, 144);

    private Label _textName = null!;
    private UniqueTile _uniqueTile = null!;
    private AdvancedGalleryUniqueTileRenderRoom? _room;

    /// <summary>
    /// A locked landmark is drawn once into each texture; an unlocked one keeps its room drawing.
    /// </summary>
    protected override bool IsStill => !GameModel.IsUnlocked(GetItemId());

    public void Init(UniqueTile tile, AdvancedGalleryUniqueTileRenderRoom room)
    {
        (_uniqueTile, _room) = (tile, room);
        _textName.Text = Localization.LocalizeCode(tile.Name);
        // Runs after the fields are set, because the base names the object through GetItemId,
        // which reads the tile.
        Init(room, UnlockGift.ForUniqueTile(tile.UnlockKey));
    }

    public override string GetItemId() => _uniqueTile.UnlockKey;

    protected override void Build(UiNode root)
    {
        root.Add<Image>(catcher => catcher.Alpha = 0);
        BuildCard(root, root.AddChild("Place").At(Align.Top, new Vector2(Size.X)));
        Picture.RoundCorners(CardLooks.FaceColor);
        UnlockReward.Object.LocalScale = new Vector3(0.75f);
        _textName = root.AddFittedText(Theme.Current.Body with { Size = 17 }, wraps: true);
        // The name gets the height that the square picture leaves: 144 - 100 - 2 = 42.
        _textName.Node.AlongBottom(Size.Y - Size.X - 2);
    }

    protected override void Open() =>
        Enqueue<AdvancedGalleryUniqueTilePopup, AdvancedGalleryUniqueTilePopupArgs>(new(_uniqueTile, _room!.GetUniqBiome()));
}
