/*
 * Shows one blueprint as a card. Build lays out the empty nodes and keeps them in fields; Init
 * then fills them from the manager's config and biome, so it needs Build to have run. The panel
 * and the popup both create these cards and pass in what a tap does.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Selection;

/// <summary>A card with a blueprint's name, picture, difficulty, covers and rewards. The whole card is its button.</summary>
public sealed class SuperTileSelectionPanelItem : UIElementBase
{
    private const float Width = 236;

    private Button _selectButton = null!;
    private Label _nameLabel = null!;
    private Label _difficultyLabel = null!;
    private TextureImage _iconImage = null!;
    private UiNode _covers = null!;
    private UiNode _rewardContainer = null!;

    /// <summary>An unknown key leaves the card blank.</summary>
    public void Init(string key, SuperTilesManager manager, Action onClick, bool isInteractable)
    {
        // Set before the lookup, so a card whose key has no config still reacts to taps.
        _selectButton.IsInteractable = isInteractable;
        // Adds a subscription at each call: after a second Init on the same card, one tap would
        // run both callbacks.
        _selectButton.Clicked.Subscribe(_ => onClick());
        if (manager.GetSuperTileConfig(key) is not { } config)
            return;

        _nameLabel.Text = Localization.LocalizeCode(config.GetNameKey());
        _difficultyLabel.Text = manager.GetDifficultyForSuperTile(key) ?? "";
        _iconImage.Texture = SuperTilePictures.Of(manager.Biome, config);
        // Up to five hexes give covers of side 38; from six on they shrink to 28.
        _covers.AddRequiredCovers(manager.Biome, config, side: config.HexScheme.Count > 5 ? 28 : 38);
        foreach (SuperTileReward reward in manager.CalculateSuperTileRewards(config.UniqId, config.HexScheme.Count))
            _rewardContainer.AddReward(reward, side: 34, Theme.Current.Body with { Font = Font.Bold, Color = Theme.Current.Ink });
    }

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(Width, 350);
        // The with expressions work on copies, so the lip of 6 stays out of the shared theme.
        root.Add<Image>((Theme.Current.Card with { Shape = Theme.Current.Card.Shape with { Lip = 6 } }).ApplyTo);
        _selectButton = root.Add<Button>();
        Theme.Current.ButtonMade?.Invoke(_selectButton);

        _iconImage = root.AddChild("Picture").At(Align.Top, new Vector2(Width - 8), new Vector2(0, -44)).Add<TextureImage>();
        // The picture lies over the button and would otherwise catch the taps meant for it.
        _iconImage.TakesHits = false;
        _nameLabel = root.AddBlueprintName();
        _difficultyLabel = root.AddText("", Theme.Current.Small);
        _difficultyLabel.Node.AlongTop(24, below: 44);
        _covers = root.AddRow("Covers", spacing: 3).AlongBottom(40, above: 60);
        // Fills 16 to 56 from the bottom, which leaves 4 below the covers that start at 60.
        _rewardContainer = root.AddRow("Rewards", spacing: 18).AlongBottom(40, above: 16);
    }
}
