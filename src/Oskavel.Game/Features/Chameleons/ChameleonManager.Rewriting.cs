/*
 * Computes what the chameleon sides at and around one hex turn into, and writes the result to the
 * tiles as overrides. TryToProcessChameleons runs a pass in three steps: collect the chameleon
 * triangles that face another cover, rewrite their tiles, then fill the chameleon areas that are
 * closed. The two sets of affected hexes tell the rest of the class which overrides to undo or to
 * confirm. An earlier pass must therefore be cleaned up before a new one starts, because
 * collecting clears those records.
 */
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation;
using R3;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>One pass: which covers the chameleon sides at and around a hex take.</summary>
public sealed partial class ChameleonManager
{
    /// <summary>The cover that each chameleon triangle of the pass faces.</summary>
    private readonly Dictionary<TriTile, CoverTypes> _affectedTriTiles = [];

    /// <summary>The board's chameleon areas in the board's order, so that a pass need not look at all areas.</summary>
    private readonly OrderedMap<int, AreaData> _chameleonAreas = new();

    /// <summary>
    /// A side that faces None or Mystic still marks its hex as affected, but it keeps the cover it
    /// has.
    /// </summary>
    private static bool CanBeTaken(CoverTypes cover) => cover is not (CoverTypes.None or CoverTypes.Mystic or CoverTypes.Chameleon);

    private void FollowAreas()
    {
        IReadOnlyReactiveMap<int, AreaData> areas = _gridBehaviour.Areas;
        _chameleonAreas.Clear();
        // The sequence of existing areas ends after the last one, and Concat then goes on with
        // those added later.
        areas.ToObservable().Concat(areas.Added)
            .Where(static area => area.Value.CoverType == CoverTypes.Chameleon)
            .Subscribe(area => _chameleonAreas[area.Key] = area.Value)
            .AddTo(_toggleCompositeDisposable);
        areas.Removed.Subscribe(area => _chameleonAreas.Remove(area.Key)).AddTo(_toggleCompositeDisposable);
        areas.Cleared.Subscribe(_ => _chameleonAreas.Clear()).AddTo(_toggleCompositeDisposable);
    }

    private void TryToProcessChameleons(HexCoord hexCoord)
    {
        CollectChameleons(hexCoord);
        TransformChameleons();
        PostProcessAffectedHexes();
    }

    private void CollectChameleons(HexCoord hexCoord)
    {
        _affectedHexCoords.Clear();
        _affectedTriTiles.Clear();
        for (int side = 0; side < 6; side++)
        {
            // Goes on only if exactly one of the two triangles is a chameleon. Two chameleons
            // facing each other have no cover to copy and are left to the area step. The chameleon
            // may be the neighbour's, so a pass can affect the hex itself and the six around it.
            if (!_gridBehaviour.TryGetTriCell(hexCoord.GetTriGridPos(side), out TriCell own)
                || !_gridBehaviour.TryGetTriCell(hexCoord.GetOuterNeighborTriGridPos(side), out TriCell facing)
                || own.CoverType == CoverTypes.Chameleon == (facing.CoverType == CoverTypes.Chameleon))
                continue;

            (TriCell chameleon, TriCell model) = own.CoverType == CoverTypes.Chameleon ? (own, facing) : (facing, own);
            _affectedHexCoords.Add(chameleon.HexGridPos);
            _affectedTriTiles[chameleon.TriGridPos] = model.CoverType;
        }
    }

    private void TransformChameleons()
    {
        foreach (HexCoord hexCoord in _affectedHexCoords)
        {
            if (_gridBehaviour.GetGameHex(hexCoord) is not { HexCoverData: { } tile } hex)
                return;
            // One mystic side is enough to leave the whole tile as it is in this step.
            if (tile.CoverCount(CoverTypes.Mystic) > 0)
                continue;

            var covers = new TileCoverScheme();
            // The scheme counts the tile's own sides, while triangles are found by their place on
            // the board. With a rotation of 2, own side 0 is read from board side 2.
            for (int side = 0; side < 6; side++)
                covers[side] = CoverAfterPass(hexCoord.GetTriGridPos(side + tile.SextantRotation));
            CoverTypes center = tile.GetCenterCoverType();
            // Only an empty or chameleon centre is chosen anew from the sides; another centre
            // stays.
            Rewrite(hex, covers, center is CoverTypes.None or CoverTypes.Chameleon ? ChoseCentralCoverType(covers) : center);
        }
    }

    /// <summary>
    /// Tries the faced cover first, then what the board holds there now, and takes Chameleon if the
    /// board has no such triangle.
    /// </summary>
    private CoverTypes CoverAfterPass(TriTile triangle) =>
        _affectedTriTiles.TryGetValue(triangle, out CoverTypes faced) && CanBeTaken(faced) ? faced
        : _gridBehaviour.TryGetTriCell(triangle, out TriCell cell) ? cell.CoverType
        : CoverTypes.Chameleon;

    private CoverTypes ChoseCentralCoverType(TileCoverScheme covers)
    {
        // The lowest priority number wins, and among equals the side with the lowest index. A best
        // value of int.MaxValue means that no side qualifies, and the centre becomes Chameleon.
        CoverTypes best = Enumerable.Range(0, 6).Select(side => covers[side]).MinBy(Config.GetCenterCoverPriority);
        return best == CoverTypes.None || Config.GetCenterCoverPriority(best) == int.MaxValue ? CoverTypes.Chameleon : best;
    }

    /// <summary>Chameleon sides that face each other, or a mystic tile, take the cover around them once they are shut in.</summary>
    private void PostProcessAffectedHexes()
    {
        _affectedClosedAreaHexCoords.Clear();
        // The board's triangles must show the rewritten sides before the areas are judged, or
        // those sides would still count as chameleon.
        foreach (HexCoord hexCoord in _affectedHexCoords)
            _gridBehaviour.UpdateTriInGridPos(hexCoord);

        // Filling an area changes the board's areas, so all are judged first.
        List<(CoverTypes Cover, HexCoord[] Hexes)> closed = [];
        foreach ((_, AreaData area) in _chameleonAreas)
        {
            // The hexes are copied into an array, since the area itself may change while others
            // are filled. Distinct keeps a hex with several triangles in the area from being
            // filled repeatedly.
            if (area.IsClosed && FindSurroundingCover(area) is { } cover)
                closed.Add((cover, [.. area.TriTiles.Select(static triangle => triangle.GetHexCoord()).Distinct()]));
        }

        foreach ((CoverTypes cover, HexCoord[] hexes) in closed)
            Fill(hexes, cover);
        foreach (GameHex hex in AffectedHexes)
            UpdateBorders(hex.GridPos, withTween: true);
    }

    /// <summary>The cover of most triangles beside an area, the first of equals; null when there is no cover to take.</summary>
    private CoverTypes? FindSurroundingCover(AreaData area)
    {
        // A neighbour can touch several triangles of the area but counts once. With three distinct
        // neighbours of one cover and two of another, the first cover is returned.
        HashSet<TriTile> counted = [];
        OrderedMap<CoverTypes, int> counts = new();
        foreach (TriTile triangle in area.TriTiles)
        {
            foreach (TriTile neighbour in triangle.GetNeighbours())
            {
                if (_gridBehaviour.TryGetTriCell(neighbour, out TriCell cell) && CanBeTaken(cell.CoverType) && counted.Add(neighbour))
                    counts[cell.CoverType] = counts.GetValueOrDefault(cell.CoverType) + 1;
            }
        }

        return counts.Count == 0 ? null : counts.MaxBy(static count => count.Value).Key;
    }

    private void Fill(HexCoord[] hexes, CoverTypes cover)
    {
        foreach (HexCoord hexCoord in hexes)
        {
            if (_gridBehaviour.GetGameHex(hexCoord) is not { HexCoverData: { } tile } hex)
                continue;

            // Starts from the tile as shown, so sides that took a cover earlier in the pass keep
            // it. The loop fills all chameleon sides of the hex, also any outside this area.
            TileCoverScheme covers = tile.ToCoverScheme();
            for (int side = 0; side < 6; side++)
            {
                if (covers[side] == CoverTypes.Chameleon)
                    covers[side] = cover;
            }

            Rewrite(hex, covers, tile.GetCenterCoverType());
            _affectedClosedAreaHexCoords.Add(hexCoord);
        }

        foreach (HexCoord hexCoord in hexes)
            _gridBehaviour.UpdateTriInGridPos(hexCoord);
    }

    /// <param name="covers">By the tile's own sides, before it is turned.</param>
    private void Rewrite(GameHex hex, TileCoverScheme covers, CoverTypes center)
    {
        HexCoverData shown = hex.HexCoverData!;
        var scheme = new TileCoverScheme(covers.Covers, center);
        // If the generator gives no tile for the scheme, the hex keeps what it shows.
        if (_tileGenerator.Generator.GenerateFromTileCoverScheme(shown.Biome, scheme, center, shown.UniqId) is not { } tile)
            return;

        // The scheme is in unturned sides, so the rotation has to be carried over for the covers
        // to land on the triangles they were computed for.
        tile.SextantRotation = shown.SextantRotation;
        tile.HexState = shown.HexState;
        // Only an override, so the tile's own covers can be restored until the placement is
        // confirmed.
        hex.SetCoverDataOverride(tile);
    }
}
