/*
 * Turns the number under "Type" in the saved JSON into an empty object of the matching class, so
 * that the members of that kind have somewhere to go.
 */
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>Reads each pickup as the kind that its "Type" names.</summary>
public sealed class PickUpDataConverter : KindConverter<PickupData>
{
    /// <summary>
    /// A missing or null Type counts as 0 and gives ScorePickupData; an unlisted number such as 7
    /// gives a plain PickupData.
    /// </summary>
    protected override PickupData Create(JObject members) => (PickUpTypes)((int?)members["Type"] ?? 0) switch
    {
        PickUpTypes.Score => new ScorePickupData(),
        PickUpTypes.Tile => new TilePickupData(),
        PickUpTypes.Upgrade => new UpgradePickupData(),
        _ => new PickupData(),
    };
}
