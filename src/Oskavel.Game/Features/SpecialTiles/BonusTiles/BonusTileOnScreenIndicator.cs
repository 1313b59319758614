/*
 * Build stores a picture node inside a pin of diameter 58, and SetData draws the booster's picture
 * for the given biome into that node, so SetData can only be called once Build has run.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>A pin over a placed bonus tile, with the picture of its booster.</summary>
public sealed class BonusTileOnScreenIndicator() : TargetPointerBase(DisplayTypes.OnScreen)
{
    private UiNode _picture = null!;

    public void SetData(IBonusInfo bonus, BiomeTypes biome) => _picture.ShowBonus(bonus, biome);

    protected override void Build(UiNode root) => _picture = AddPin(diameter: 58).Node.AddChild("Picture").At(Align.Center, new Vector2(40));
}
