/*
 * Builds a tag with a number and an icon beside it, which SetData then fills for one point of
 * interest.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>Shows what a point of interest would pay for the pending tile.</summary>
public sealed class PoiRewardIndicatorUI() : TargetPointerBase(DisplayTypes.OnScreen)
{
    /// <summary>
    /// Null until Build has run, so SetData must come after it.
    /// </summary>
    private PoiRewardIndicatorItem _item = null!;
    private Image _icon = null!;

    public void SetData(string icon, int amount)
    {
        _icon.Sprite = Sprites.Get(icon);
        _item.SetData(amount);
    }

    protected override void Build(UiNode root)
    {
        Label label = AddTag(Color.Parse("3F7F6B"), width: 100);
        // AddTag hands back only the label, so the tag is reached as its parent; the icon goes in
        // there as the label's sibling.
        var tag = (UiNode)label.Node.Parent!;
        label.Node.AnchoredPosition = new Vector2(-17, 0);
        _icon = tag.AddIcon("star", 32);
        _icon.Node.AnchoredPosition = new Vector2(22, 0);
        _item = tag.Add(new PoiRewardIndicatorItem { ProgressLabel = label });
    }
}
