using Oskavel.Engine.Scenes;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Features.Boosters;

/// <summary>
/// Explains the first tile that <see cref="UselessTileBoosterHandler"/> has mixed in, when it becomes the hand's current one and the board
/// still has no good slot for it.
/// </summary>
public sealed class OddTileTutorialStep : TutorialStep
{
    private const float HoleSize = 0.22f;

    /// <summary>Beside a chameleon, even an odd tile earns one.</summary>
    private const int FewStars = 1;

    private readonly HashSet<int> _oddTiles = [];
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private TilesHand _tilesHand = null!;

    public override bool CanStartStep() =>
        IsPlaying && _tilesHand.GetCurrentTile() is { } tile && _oddTiles.Contains(tile.UniqId)
        && _gridBehaviour.GetBestBoundHexPositionForTile(tile, out _, out int stars, out _) && stars <= FewStars;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _oddTiles.Clear());
        On(_tileGenerator.OnUselessTileGenerated, tile => _oddTiles.Add(tile.UniqId));
        StopOn(_tilesHand.CurrentTile); // A reward has put another tile in front.
        StartOn(_tilesHand.CurrentTile);
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HighlightCurrentTile(HoleSize);
        Say("tutorial_odd_tile", TextBoxPosition.Up, then: CompleteStep);
    }
}
