using System.Numerics;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Lessons;

/// <summary>Leads a tile with much water to the next place of the way, and turns it so that its water goes on towards the target.</summary>
public sealed class NavMeshQuestPlaceSecondTileTutorialStep() : NavMeshQuestPlaceTileTutorialStep(lineIndex: 2, "tutorial_boat_second_tile")
{
    /// <summary>From the middle of a tile to a point within the triangle behind a side, as a share of the way to the next tile's middle.</summary>
    private const float IntoTriangle = 0.25f;

    public override bool CanStartStep() => base.CanStartStep() && Line.Count > 3 && _gridBehaviour.IsGameHexExists(Line[1]);

    protected override void OnInitializeStep()
    {
        base.OnInitializeStep();
        CompleteOn(_gridBehaviour.OnGameHexRemovedAsObservable());
    }

    protected override bool Suits(HexCoverData? tile) => tile?.Elements.Any(static piece => piece is { CoverType: CoverTypes.Water, Size: > 2 }) == true;

    protected override void OnPutDown(GameHex hex)
    {
        _gameManager.SetCurrentTileSextantRotation(FindBestRotation(hex));
        base.OnPutDown(hex);
    }

    private static Vector3 PointTowards(HexCoord from, HexCoord to) => Vector3.Lerp(from.WorldPosition(), to.WorldPosition(), IntoTriangle);

    /// <summary>Of the turns that match the way's first tile, the one that brings the matching cover nearest to the target; else 0.</summary>
    private int FindBestRotation(GameHex hex)
    {
        HexCoord place = hex.GridPos;
        int backwards = Enumerable.Range(0, 6).FirstOrDefault(side => place.Neighbor(side) == Line[1], -1);
        Vector3 probe = PointTowards(Line[1], place), target = Line[^1].WorldPosition();
        if (backwards < 0 || !_gridBehaviour.TryGetTriCellInPosition(new Vector2(probe.X, probe.Z), out TriCell facing))
            return 0;

        TileCoverScheme scheme = hex.HexCoverData!.ToCoverScheme();
        return Enumerable.Range(0, 6).Where(turn => scheme.Rotate(turn)[backwards] == facing.CoverType).OrderBy(DistanceAt).FirstOrDefault();

        float DistanceAt(int turn) => Enumerable.Range(0, 6)
            .Where(side => scheme.Rotate(turn)[side] == facing.CoverType)
            .Min(side => Vector3.DistanceSquared(PointTowards(place, place.Neighbor(side)), target));
    }
}
