/*
 * Marks a place with the number of tiles it gives. The Amount set here is what the label shows,
 * the indicator announces and the manager pays.
 */
using System.Globalization;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>Pays tiles.</summary>
public sealed class TilePoiHex : PoiHexBase
{
    public required Label AmountLabel { get; init; }
    public int Amount { get; private set; }

    public override PoiTypes GetPoiType() => PoiTypes.Tile;

    public void SetAmount(int amount)
    {
        Amount = amount;
        AmountLabel.Text = amount.ToString(CultureInfo.InvariantCulture);
    }
}
