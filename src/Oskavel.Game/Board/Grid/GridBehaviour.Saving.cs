/*
 * Turns the live board into one GridData. ExportGridData fills the record from the tiles, slots,
 * points of interest, pickups and largest-area statistics, then hands it to the grid layers, which
 * can add their own data. The Save overloads convert one entry each and are chosen by its type.
 * Kinds that they don't know are left out instead of failing the export.
 */
using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Board.Grid;

/// <summary>The board as a record. Writing it changes nothing on the board, and a tile that is still being placed is not in it.</summary>
public sealed partial class GridBehaviour
{
    public GridData ExportGridData()
    {
        // The filter on Placed applies to tiles alone: every slot is written, also the one below a
        // pending tile. Uncounted land and pickups become null, not an empty list, when there are
        // none.
        var saved = new GridData
        {
            Cells = [.. _gameHexes.Values.Where(hex => hex.MovingState.Value == HexCellMovingStates.Placed).Select(Save)],
            Bounds = [.. _boundHexes.Values.Select(slot => new BoundHexData(slot.GridPos, slot.LifeTime, slot.Charge))],
            Pois = [.. _poiHexes.Select(Save).OfType<PoiData>()],
            UncountedLand = _untoldLand.Count == 0 ? null : [.. _untoldLand.Select(static hex => hex.GridPos)],
            PickupsData = _activePickUps.Count == 0 ? null : new PickupsData { Pickups = [.. _activePickUps.SelectMany(Save)] },
            GrassMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Plain),
            TownMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Town),
            ForestMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Forest),
            FieldMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Field),
            WaterMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Water),
            MountainMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Mountain),
            PlantationMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Plantation),
            SandMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Sand),
            SwampMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Swamp),
            CrystalMaxArea = GetCoverTypeMaxAreaStats(CoverTypes.Crystal),
        };
        // Runs last, so that each layer receives a record whose board fields are already filled.
        foreach (IGridLayer layer in _gridLayers)
            layer.ExportGrid(saved);
        return saved;
    }

    /// <summary>An override is never saved: it is a super tile's blueprint, or what a pending tile would make of a chameleon.</summary>
    private static GameHexData Save(GameHex hex) => new(
        hex.GridPos, (int)MathF.Round(hex.CellRotation), hex.OriginalHexCoverData?.ToCoverData(), hex.HexState.Value, hex.VisibilityDistance);

    /// <summary>
    /// Null marks a kind without a record; OfType in ExportGridData filters it out.
    /// </summary>
    private static PoiData? Save(KeyValuePair<HexCoord, PoiHexBase> poi) => poi.Value switch
    {
        CoverPoiHex cover => new CoverPoiData(poi.Key, cover.CoverType),
        TilePoiHex tile => new TilePoiData(poi.Key, tile.Amount),
        ScoreMultPoiHex scoreMult => new ScoreMultPoiData(poi.Key, scoreMult.Mult),
        _ => null,
    };

    /// <summary>
    /// One place can hold several pickups, so this yields a record for each and SelectMany joins
    /// them into one flat list.
    /// </summary>
    private static IEnumerable<PickupData> Save(KeyValuePair<HexCoord, List<PickUp>> here)
    {
        foreach (PickUp pickUp in here.Value)
        {
            PickupData? saved = pickUp switch
            {
                ScorePickUp score => new ScorePickupData { CoverType = score.CoverType, RewardAmount = score.RewardAmount },
                TilePickUp tile => new TilePickupData { Amount = tile.Amount },
                UpgradePickUp => new UpgradePickupData(),
                _ => null,
            };
            if (saved == null)
                continue;

            // The exact point is saved beside the grid place. PosY takes the world Z and the
            // height is dropped: a pickup at (3, 0.5, -2) is saved as PosX 3, PosY -2.
            Vector3 place = pickUp.Object.Position;
            saved.Type = pickUp.GetPickupType();
            saved.TimeCreated = pickUp.BornGameTime;
            saved.GridPos = here.Key.ToVec2Int();
            (saved.PosX, saved.PosY) = (place.X, place.Z);
            yield return saved;
        }
    }
}
