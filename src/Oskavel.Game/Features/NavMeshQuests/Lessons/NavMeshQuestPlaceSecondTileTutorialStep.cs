using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Lessons;

/// <summary>Leads a tile that can carry the water on to the next place of the way, and turns it so that it does.</summary>
public sealed class NavMeshQuestPlaceSecondTileTutorialStep() : NavMeshQuestPlaceTileTutorialStep(lineIndex: 2)
{
    public override bool CanStartStep() =>
        base.CanStartStep()
        && _gridBehaviour.TryGetTriCell(FocusHex.GetOuterNeighborTriGridPos(SideTowards(Line[1])), out TriCell facing)
        && facing.CoverType == CoverTypes.Water;

    protected override void OnInitializeStep()
    {
        base.OnInitializeStep();
        CompleteOn(_gridBehaviour.OnGameHexRemovedAsObservable());
    }

    /// <summary>A tile that is all water needs no turn.</summary>
    protected override void Speak() => Say(_tilesHand.GetCurrentTile()?.Elements.Count > 1 ? "tutorial_boat_second_tile_turned" : "tutorial_boat_second_tile");

    protected override bool Suits(HexCoverData? tile) => tile != null && Line.Count > 3 && FindJoiningTurn(tile) != null;

    protected override void OnPutDown(GameHex hex)
    {
        _gameManager.SetCurrentTileSextantRotation(FindJoiningTurn(hex.HexCoverData!) ?? 0);
        base.OnPutDown(hex);
    }

    private int SideTowards(HexCoord neighbour) => Enumerable.Range(0, 6).First(side => FocusHex.Neighbor(side) == neighbour);

    /// <summary>The first turn in which one piece of water joins the way's last tile and its next place; null without one.</summary>
    private int? FindJoiningTurn(HexCoverData tile)
    {
        int way = 1 << SideTowards(Line[1]) | 1 << SideTowards(Line[3]);
        IEnumerable<CoverElement> water = tile.Elements.Where(static piece => piece.CoverType == CoverTypes.Water);
        return Enumerable.Range(0, 6)
            .Where(turn => water.Any(piece => (HexExt.RotatePattern(piece.Pattern, turn) & way) == way))
            .Cast<int?>()
            .FirstOrDefault();
    }
}
