/*
 * Fills and runs the popup for a newly unlocked biome. Build makes the card with an empty column
 * for covers and has to come before SetData, which writes the name and picture, adds the cover
 * rows and keeps the chest manager and the callback. OnOpenStart then uses those two. Once closing
 * is complete the rows are destroyed, so that the next SetData doesn't add to old ones.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Levels;

/// <summary>Shows a biome that the player can build in from now on, with all the landscapes that its levels bring.</summary>
public sealed class BiomeUnlockPopup : PopupWithData<BiomeUnlockPopupArgs>
{
    private const int MostCoversInRow = 4;

    private readonly BiomesInfoConfig _biomesInfoConfig = ConfigAssets.Get<BiomesInfoConfig>();
    private readonly CoverTypesConfig _coverTypesConfig = ConfigAssets.Get<CoverTypesConfig>();
    private Label _biomeNameText = null!;
    private Image _biomeImage = null!;
    private UiNode _covers = null!;
    private Button _okButton = null!;
    private ChestManager? _chestManager;
    private Action? _granted;

    public BiomeUnlockPopup() => Prewarm = false;

    protected internal override Button? WayOut => _okButton;

    public override void SetData(BiomeUnlockPopupArgs data)
    {
        (_chestManager, _granted) = (data.ChestManager, data.Granted);
        _biomeNameText.Text = Localization.LocalizeCode(_biomesInfoConfig.GetNameKey(data.UnlockedBiome));
        _biomeImage.Sprite = _biomesInfoConfig.GetPreviewSprite(data.UnlockedBiome);
        CoverTypes[] covers = [.. ConfigAssets.Get<LevelsManagerConfig>().GetCoversOfBiome(data.UnlockedBiome)];
        // Rounds up to the fewest rows that hold four covers or fewer: 4 covers give 1 + 3 / 4 = 1
        // row, 5 give 1 + 4 / 4 = 2. For no covers, -1 / 4 is 0 in integer division, so the
        // divisor below is still 1.
        int rows = 1 + (covers.Length - 1) / MostCoversInRow;
        // Rounds up again to spread the covers evenly: 5 covers in 2 rows give (5 + 1) / 2 = 3, so
        // rows of 3 and 2 instead of 4 and 1. Math.Max matters for an empty list, because Chunk
        // throws on a size of 0.
        foreach (CoverTypes[] inRow in covers.Chunk(Math.Max(1, (covers.Length + rows - 1) / rows)))
        {
            UiNode row = _covers.AddRow("Row", spacing: 4);
            foreach (CoverTypes cover in inRow)
                AddCover(row, data.UnlockedBiome, cover);
        }
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("biome_unlocked"), closes: false);
        _biomeImage = card.AddBiomeImage(new Vector2(520, 170));
        _biomeNameText = card.AddText("", Theme.Current.Heading);
        _covers = card.AddChild("Covers");
        _covers.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (10, Align.Top));
        _okButton = card.AddButton(Localization.LocalizeCode("ok"), Close);
    }

    /// <summary>The biome's chest is granted now. Its popup waits in the queue until this one has closed.</summary>
    protected override void OnOpenStart()
    {
        if (_chestManager?.IsChestExist(ChestPlacement.Biome) == true)
        {
            // Not awaited, so the popup goes on opening while the chest is being handled.
            TaskUtils.AvoidUnobserved(_chestManager.OpenChest(ChestPlacement.Biome));
            AnalyticsManager.Instance.TrackChestOpen(ChestPlacement.Biome, ChestPurchaseSource.Free);
        }

        // Outside the condition above, so the callback runs even when there is no chest.
        _granted?.Invoke();
        base.OnOpenStart();
    }

    protected override void OnCloseComplete()
    {
        _covers.DestroyAllChildren(isImmediate: false);
        base.OnCloseComplete();
    }

    private void AddCover(UiNode row, BiomeTypes biome, CoverTypes cover)
    {
        // Four items of 127 and three gaps of 4 make 520, the width of the biome picture. A wider
        // item or a longer row would outgrow it.
        UiNode item = row.AddChild(new UiNode("Cover") { SizeDelta = new Vector2(127, 92) });
        Image icon = item.AddIcon("cover_hidden", 0);
        icon.Node.At(Align.Top, new Vector2(64));
        icon.Sprite = _coverTypesConfig.GetSprite(biome, cover);
        Label name = item.AddFittedText(Theme.Current.Small);
        name.Node.AlongBottom(28);
        name.Text = Localization.LocalizeCode(_coverTypesConfig.GetNameKey(biome, cover));
    }
}
