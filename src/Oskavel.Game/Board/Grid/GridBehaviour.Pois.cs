/*
 * Keeps points of interest in one map keyed by place, which code outside the class gets as
 * read-only. The public create methods all go through CreatePoiHex, each passing its kind and a
 * callback that sets the value of that kind. Removing destroys the object and also drops its
 * entry, so the two must stay paired.
 */
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// Points of interest: marked empty places. Each place has one at most, and a place with a tile has no point of interest.
/// </summary>
public sealed partial class GridBehaviour
{
    private readonly ReactiveMap<HexCoord, PoiHexBase> _poiHexes = new();

    public IReadOnlyReactiveMap<HexCoord, PoiHexBase> PoiHexes => _poiHexes;

    public void CreateCoverPoiHex(HexCoord hexCoord, CoverTypes coverType) =>
        CreatePoiHex<CoverPoiHex>(hexCoord, PoiTypes.Cover, poi => poi.SetCoverType(coverType));

    public void CreateTilePoiHex(HexCoord hexCoord, int tilesAmount) =>
        CreatePoiHex<TilePoiHex>(hexCoord, PoiTypes.Tile, poi => poi.SetAmount(tilesAmount));

    public void CreateScoreMultPoiHex(HexCoord hexCoord, int mult) =>
        CreatePoiHex<ScoreMultPoiHex>(hexCoord, PoiTypes.ScoreMult, poi => poi.SetMult(mult));

    public PoiHexBase? GetPoiHex(HexCoord gridPos) => _poiHexes.GetValueOrDefault(gridPos);

    public void RemovePoi(HexCoord gridPos)
    {
        DestroyHex(GetPoiHex(gridPos));
        _poiHexes.Remove(gridPos);
    }

    private void CreatePoiHex<T>(HexCoord hexCoord, PoiTypes poiType, Action<T> setValue)
        where T : PoiHexBase
    {
        // The request is dropped without telling the caller when the place is taken or the config
        // has no template for this kind.
        if (_poiHexes.ContainsKey(hexCoord) || IsGameHexExists(hexCoord) || Config.GetPoiPrefab(poiType) is not { } template)
            return;

        PoiHexBase poi = template.Create(setUp: poi => poi.Object.Position = hexCoord.WorldPosition());
        poi.Init(hexCoord, this);
        if (poi is T expected)
            setValue(expected);
        // Stored only after Init and the value callback, so a reader of the map does not meet a
        // half-prepared one.
        _poiHexes[hexCoord] = poi;
    }

    private void CleanPoi()
    {
        foreach ((_, PoiHexBase poi) in _poiHexes)
            DestroyHex(poi);
        _poiHexes.Clear();
    }
}
