using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Production.Views;

/// <summary>Holds the item that says what the pending tile would add to a building's area. The item is hidden while that is nothing.</summary>
public sealed class ProductionBuildingAreaRewardIndicatorUI : Component
{
    private static readonly Vector2 Size = new(82, 36);

    public required ProductionBuildingAreaRewardIndicatorItem Item { get; init; }

    /// <param name="left">From the middle of the parent to the item's left end.</param>
    public static ProductionBuildingAreaRewardIndicatorUI AddTo(UiNode parent, float left)
    {
        var style = new PanelStyle(new PanelShape { Radius = Size.Y / 2, Shadow = 8, ShadowDrop = 3 }, Theme.Current.Panel.Color);
        UiNode pill = parent.AddBackground(style, "Gain").At(Align.Center, Size, new Vector2(left + 4 + Size.X / 2, 0));
        Label label = pill.AddNumber(left: 8, right: 34);
        label.FontSize = 24;
        Image icon = pill.AddIcon("cover_hidden", 26);
        icon.Node.At(Align.Right, new Vector2(26), new Vector2(-8, 0));
        var item = pill.Add(new ProductionBuildingAreaRewardIndicatorItem { ProgressLabel = label, CoverTypeImage = icon });
        pill.SetActive(false);
        return parent.Add(new ProductionBuildingAreaRewardIndicatorUI { Item = item });
    }

    public void Show(CoverTypes coverType, int amount)
    {
        Item.Object.SetActive(amount > 0);
        if (amount > 0)
            Item.SetData(coverType, amount);
    }
}
