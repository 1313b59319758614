/*
 * Fills a prepared label and icon with a cover and an amount.
 * ProductionBuildingAreaRewardIndicatorUI calls SetData only for amounts above zero, which is why
 * the plus sign can be fixed.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Production.Views;

/// <summary>A cover, and the triangles of it that an area gains.</summary>
public sealed class ProductionBuildingAreaRewardIndicatorItem : Component
{
    private readonly CoverTypesConfig _coverTypesConfig = ConfigAssets.Get<CoverTypesConfig>();

    public required Label ProgressLabel { get; init; }
    public required Image CoverTypeImage { get; init; }

    public void SetData(CoverTypes coverType, int amount)
    {
        Sprite sprite = CoverTypeImage.Sprite = _coverTypesConfig.GetDefaultSprite(coverType);
        // Only a plain sprite takes the cover's colour. The others need white, which also clears
        // the tint that an earlier plain sprite left.
        CoverTypeImage.Color = sprite.IsPlain ? _coverTypesConfig.GetDefaultColor(coverType) : Color.White;
        ProgressLabel.Text = $"+{amount}";
    }
}
