/*
 * Marks a place with a label such as "x2". SetMult keeps the number and its label in step; the
 * number is for show, since the manager pays its own constant.
 */
using System.Globalization;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>Pays stars.</summary>
public sealed class ScoreMultPoiHex : PoiHexBase
{
    public required Label MultLabel { get; init; }
    public int Mult { get; private set; }

    public override PoiTypes GetPoiType() => PoiTypes.ScoreMult;

    public void SetMult(int mult)
    {
        Mult = mult;
        MultLabel.Text = string.Create(CultureInfo.InvariantCulture, $"x{mult}");
    }
}
