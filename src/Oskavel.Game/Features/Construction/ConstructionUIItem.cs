/*
 * Builds one card of the construction popup and fills it from a slot. Build creates the nodes and
 * the preview, and Init then needs them to show the name, covers and price. The card only forwards
 * clicks to the given action; the preview draws once its owner lends it a texture.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.Construction;

/// <summary>A card with a blueprint's name, its turning building, its covers, and its price on a button.</summary>
public sealed class ConstructionUIItem : UIElementBase
{
    public static readonly Vector2 Size = new(236, 372);

    private Label _title = null!;
    private UiNode _covers = null!;
    private Button _buttonBuy = null!;

    public SuperTilePreview Preview { get; private set; } = null!;

    /// <summary>
    /// Meant to run once per card: a second call would subscribe again, and one click would then
    /// buy twice.
    /// </summary>
    public void Init(SuperTileSlot slot, BiomeTypes biome, Action buy)
    {
        _title.Text = Localization.LocalizeCode(slot.Config.GetNameKey());
        Preview.Init(slot.Config, biome, static room => room.SetupForPopup());
        _covers.AddRequiredCovers(biome, slot.Config, side: 28);
        _buttonBuy.Object.Name = $"Buy {slot.Config.UniqId}";
        _buttonBuy.ShowPrice($"{slot.Cost}");
        _buttonBuy.Clicked.Subscribe(_ => buy()).AddTo(_compositeDisposable);
        // Follows the coin balance while the card lives: at a cost of 50, 49 coins disable the
        // button and 50 enable it.
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0)
            .Subscribe(coins => _buttonBuy.IsInteractable = coins >= slot.Cost)
            .AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root)
    {
        root.SizeDelta = Size;
        root.Add<Image>(Theme.Current.Card.ApplyTo);
        Preview = SuperTilePreview.AddTo(root, Size.X - 12, below: 32);
        _title = root.AddBlueprintName();
        _covers = root.AddRow("Covers", spacing: 3).AlongBottom(32, above: 88);
        ButtonStyle style = Theme.Current.Button with { Size = new Vector2(180, 64) };
        _buttonBuy = root.AddButton("-", style: style, icon: "coin");
        // The button takes the heights 16 to 80, which keeps it under the covers' row at 88.
        _buttonBuy.Node.At(Align.Bottom, style.Size, new Vector2(0, 16));
    }
}
