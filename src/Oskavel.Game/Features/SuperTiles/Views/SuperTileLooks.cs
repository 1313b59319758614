using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>Small parts that the cards and texts of super tiles share.</summary>
public static class SuperTileLooks
{
    /// <summary>Adds a reward's icon and amount, side by side.</summary>
    public static void AddReward(this UiNode parent, SuperTileReward reward, float side, TextStyle style)
    {
        UiNode row = parent.AddRow($"{reward.RewardType}", spacing: side / 8);
        row.AddIcon(IconOf(reward.RewardType), side);
        row.AddText($"{reward.Amount}", style).Wraps = false;
    }

    /// <summary>Adds the icon of the cover of each of a blueprint's hexes to a row.</summary>
    public static void AddRequiredCovers(this UiNode row, BiomeTypes biome, SuperTileConfig blueprint, float side)
    {
        foreach (CoverTypes cover in blueprint.HexScheme.Select(hex => hex.CoverType).Order())
            row.AddIcon("cover_hidden", side).Sprite = ConfigAssets.Get<CoverTypesConfig>().GetSprite(biome, cover);
    }

    /// <summary>Adds the label for a name along the upper edge of a card.</summary>
    public static Label AddBlueprintName(this UiNode card)
    {
        Label label = card.AddText("", Theme.Current.Heading with { Size = 26 });
        label.Node.AlongTop(34, below: 12, sides: 10);
        (label.FitsRoom, label.Wraps) = (true, false);
        return label;
    }

    private static string IconOf(SuperTileRewardType type) => type switch
    {
        SuperTileRewardType.Score => "star",
        SuperTileRewardType.Soft => "coin",
        SuperTileRewardType.Hard => "gem",
        _ => "tile",
    };
}
