/*
 * Keeps one tooltip button in step with each place in the hand. AddTo lays the buttons over the
 * tiles; from OnStart on, a change in the hand's count, a replaced tile or a new session runs
 * OnTilesHandChanged, which goes through all buttons again. Describe then picks a text key for
 * special tiles, cover icons for common ones, or an empty text.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Ui.Framework.Tooltips;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Explains a tile of the hand when it is tapped: a common one by its covers, a special one in words.</summary>
public sealed class TileHandTooltips(params TooltipButton[] tooltipButtons) : Component
{
    private const int ExpectedButtons = 3;

    private static readonly TooltipSettings CommonTilesSettings = new() { FontSize = 44, Border = 12, PreferredWidth = 400 };

    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private TooltipManager _tooltipManager = null!;
    [Peer] private GameManager _gameManager = null!;
    private IDisposable? _changes;

    /// <summary>Lays an invisible button over each tile of the hand. The parent fills the safe area.</summary>
    public static void AddTo(UiNode parent) => parent.Add(new TileHandTooltips(
        [.. Enumerable.Range(0, ExpectedButtons).Select(i => TilesHandRoom.CoverTile(parent.AddChild($"Hand tile {i + 1}"), i).AddTooltipButton())]));

    protected override void OnWake()
    {
        // Only reports a wrong number; the loop below goes by the array's real length.
        if (tooltipButtons.Length != ExpectedButtons)
            GameDebug.LogError($"Expected tooltips count is {ExpectedButtons}. Given {tooltipButtons.Length}");
    }

    /// <summary>
    /// The session counts as a change because the icons of common tiles depend on its biome.
    /// </summary>
    protected override void OnStart() => _changes = Observable
        .Merge(_tilesHand.Tiles.ObservedCount.AsUnitObservable(), _tilesHand.Tiles.Replaced.AsUnitObservable(), _gameManager.Session.AsUnitObservable())
        .Subscribe(_ => OnTilesHandChanged());

    protected override void OnDestroy() => _changes?.Dispose();

    private void OnTilesHandChanged()
    {
        for (int i = 0; i < tooltipButtons.Length; i++)
        {
            // Buttons past the end of the hand are switched off and keep their old text until a
            // tile takes that place.
            tooltipButtons[i].SetEnabled(i < _tilesHand.Tiles.Count);
            if (i < _tilesHand.Tiles.Count)
                Describe(_tilesHand.Tiles[i], tooltipButtons[i]);
        }
    }

    private void Describe(HexCoverData tile, TooltipButton button)
    {
        // A common tile without a chameleon cover and a super part that is not special both come
        // out as None; the branches below part them again by tile type.
        TooltipType type = tile.TileType switch
        {
            CoverRarityTypes.Common when tile.GetCoverTypes().Contains(CoverTypes.Chameleon) => TooltipType.Chameleon,
            CoverRarityTypes.SuperPart when tile.IsSpecial => TooltipType.SuperTileFinished,
            CoverRarityTypes.Unique => TooltipType.Unique,
            CoverRarityTypes.Production => TooltipType.Production,
            CoverRarityTypes.Bonus => TooltipType.BonusTile,
            _ => TooltipType.None,
        };
        // Comes first, or a special tile would keep the settings of the common tile that stood
        // here before.
        button.UseDefaultSettings();
        if (type != TooltipType.None)
        {
            button.SetTextKey(_tooltipManager.Config.GetTileHandTextKey(type));
        }
        else if (tile.TileType == CoverRarityTypes.Common)
        {
            // The session's biome goes before the tile's own, which serves only when no session
            // runs.
            BiomeTypes biome = _gameManager.Session.Value?.Biome.Value ?? tile.Biome;
            button.SetPlainText(string.Concat(tile.GetCoverTypes().Select(cover => CoversManager.GetCoverTextSprite(biome, cover))));
            button.UseSettings(CommonTilesSettings);
        }
        else
        {
            button.SetPlainText("");
        }
    }
}
