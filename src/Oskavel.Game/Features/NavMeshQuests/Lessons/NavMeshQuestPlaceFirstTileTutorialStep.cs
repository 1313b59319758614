using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.NavMeshQuests.Lessons;

/// <summary>Leads a tile that is all water to the place beside the boat.</summary>
public sealed class NavMeshQuestPlaceFirstTileTutorialStep() : NavMeshQuestPlaceTileTutorialStep(lineIndex: 1)
{
    protected override void Speak() => Say("tutorial_boat_first_tile");

    protected override bool Suits(HexCoverData? tile) => tile?.Elements is [{ CoverType: CoverTypes.Water }];
}
