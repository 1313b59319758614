using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Layouts;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>Hands the player a tile that wakes the stones beside the first slot, and two more that fit what they become.</summary>
public sealed class MysticLevelTutorialStep : LayoutTutorialStep
{
    /// <summary>The tile of the layout that gives the first cover of the prepared tiles.</summary>
    public HexCoord FirstCopyPos { get; init; } = new(-2, 0);

    /// <summary>The tile of the layout that gives their second cover.</summary>
    public HexCoord SecondCopyPos { get; init; } = new(2, 0);

    public override bool CanStartStep() =>
        IsValidSession
        && !_gridBehaviour.IsGameHexExists(_gridBehaviour.StartGridPosition)
        && _gridBehaviour.IsGameHexExists(FirstCopyPos)
        && _gridBehaviour.IsGameHexExists(SecondCopyPos);

    protected override void OnInitializeStep()
    {
        // Doesn't wait for the camera to zoom back in: the player could fill the first slot meanwhile.
        StartOn(_gameManager.OnSessionStartedAsObservable());
        StartOn(_tutorialController.OnStepCompleteAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        GiveTiles();
        Highlight(OverWorld(_gridBehaviour.StartGridPosition.WorldPosition()), new Vector2(0.7f, 0.3f));
        Say("tutorial_mystic_place");
    }

    protected override void OnTilePlaced()
    {
        HideBlackout();
        Say("tutorial_mystic_count", then: CompleteStep);
    }

    private void GiveTiles()
    {
        var generator = Runtime.Current.World.Require<TileGenerator>().Generator;
        var hand = Runtime.Current.World.Require<TilesHand>();
        CoverTypes first = CoverAt(FirstCopyPos), second = CoverAt(SecondCopyPos);
        hand.AddTileToHead(generator.GeneratePredefineTile([Piece("111111", first)]));
        hand.AddTileToHead(generator.GeneratePredefineTile([Piece("111111", second)]));
        hand.AddTileToHead(generator.GeneratePredefineTile([Piece("011100", first), Piece("100011", second)]));
        hand.TrimTiles();

        CoverTypes CoverAt(HexCoord place) => _gridBehaviour.GetGameHex(place)!.HexCoverData!.GetCoverTypes().RandomElement();

        static PredefinedHexData Piece(string pattern, CoverTypes cover) => new() { Pattern = pattern, CoverType = cover };
    }
}
