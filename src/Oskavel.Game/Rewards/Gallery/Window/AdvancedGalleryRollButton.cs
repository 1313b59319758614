/*
 * Shows the price of a roll and, on a click, takes the gems and opens the gallery's chest. The
 * header calls Show on each progress or view change, which decides whether the button is visible
 * and keeps the price for the click. Roll holds the IsRolling flag of the gallery's model while
 * the chest opens, so that a second click can't pay again.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Monetization;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>Buys the chest of the selected biome for gems.</summary>
public sealed class AdvancedGalleryRollButton : UIElementBase
{
    public static readonly Vector2 Size = new(176, 56);

    private const string Place = "gallery";

    private Button _button = null!;
    private int _price;

    private static ChestManager Chests => Runtime.Current.World.Require<ChestManager>();

    private static bool IsForSale => QuendleExt.GetQuendleGameConfig().advanced_gallery_roll_enabled != 0 && Chests.IsChestExist(ChestPlacement.Gallery);

    /// <param name="isWanted">The page has a roll, and something is missing from it.</param>
    public void Show(bool isWanted, BiomeTypes biome, int price)
    {
        // Roll charges this amount, so the player pays the price that was last shown.
        _price = price;
        _button.ShowPrice($"{price}");
        _button.Object.SetActive(isWanted && IsForSale && Chests.DropGenerator.HasContentLeft(biome));
    }

    protected override void Build(UiNode root)
    {
        ButtonStyle style = Theme.Current.Button with { Size = Size, IconSize = 36, Padding = new Insets(14, 4) };
        _button = root.AddButton("", () => TaskUtils.AvoidUnobserved(Roll()), style with { Face = style.Face.WithRadius(22) }, "chest");
        _button.Object.Name = "Roll";
        var face = (UiNode)_button.Object.Children[0];
        face.AddText("", style.Text with { Size = 26 }).Wraps = false;
        face.AddIcon("gem", 28);
    }

    private async Task Roll()
    {
        ReactiveValue<bool> isRolling = Runtime.Current.World.Require<AdvancedGalleryManager>().Model.IsRolling;
        // The payment must stay the last condition, so that nothing is charged during a roll or
        // when the chest is not for sale. The sale is checked again because it may have ended
        // since Show.
        if (isRolling.Value || !IsForSale || !Runtime.Current.World.Require<MonetizationManager>().TryToPay(GameResourceTypes.HardCurrency, _price, Place))
            return;

        // Set before the await, so that clicks made during the opening stop at the check above.
        isRolling.Value = true;
        try
        {
            Task opening = Chests.OpenChest(ChestPlacement.Gallery);
            // Tracked once the opening has begun, so one that fails while it is awaited is counted
            // too.
            AnalyticsManager.Instance.TrackChestOpen(ChestPlacement.Gallery, ChestPurchaseSource.Hard);
            await opening;
        }
        finally
        {
            // Runs after a failure as well; otherwise the flag would block each later roll.
            isRolling.Value = false;
        }
    }
}
