/*
 * Marks a place with the icon of one cover. SetCoverType changes the cover and the icon together,
 * so the sign shows the same cover whose sides are counted for the reward.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>Pays for the sides of one cover.</summary>
public sealed class CoverPoiHex : PoiHexBase
{
    public required Image Icon { get; init; }
    public float IconAlpha { get; init; } = 0.5f;
    public CoverTypes CoverType { get; private set; }

    public override PoiTypes GetPoiType() => PoiTypes.Cover;

    public void SetCoverType(CoverTypes coverType)
    {
        CoverType = coverType;
        Icon.Sprite = ConfigAssets.Get<CoverTypesConfig>().GetDefaultSprite(coverType);
        Icon.Color = Color.White.WithAlpha(IconAlpha); // The sprite already has the cover's colours.
    }
}
