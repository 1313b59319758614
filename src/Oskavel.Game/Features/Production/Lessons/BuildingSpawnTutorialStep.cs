using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.Production.Lessons;

/// <summary>
/// Keeps building tiles away until their level, and then deals the first one, with a plain tile of the same cover behind it. It shows
/// nothing. <typeparamref name="TPlacementStep"/> lets the generator go on.
/// </summary>
public abstract class BuildingSpawnTutorialStep<TPlacementStep> : TutorialStep
    where TPlacementStep : TutorialStep
{
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private CoversManager _coversManager = null!;

    public int ScoreToSpawn { get; init; } = 5;

    protected abstract IBuildingSource Source { get; }

    /// <summary>The id of the first level in which it starts.</summary>
    protected abstract int FirstLevelId { get; }

    public override bool CanStartStep() =>
        IsPlaying
        && _gameManager.Session.Value?.Id >= FirstLevelId
        && Stars >= ScoreToSpawn
        && BuildingRules.HasBuilding(_gridBehaviour.GetMostPopularCoverType());

    protected override void OnInitializeStep()
    {
        On(
            _tutorialController.IsEnabledReactiveProperty.CombineLatest(
                Source.IsEnabledReactiveProperty, _gameManager.Session, static (areLessonsOn, _, _) => areLessonsOn),
            Source.SetGenerationDisable);
        StartOn(_gameManager.GameState);
        StartOn(StarsChanged);
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HexCoverData production = Source.GenerateForcedByCoverType(_gridBehaviour.GetMostPopularCoverType());
        var companion = new HexCoverData(production.Biome, CoverRarityTypes.Common, CoverShapeTypes.Solid, production.Elements);
        foreach (CoverElement piece in companion.Elements)
            piece.CoverName = _coversManager.GetCoverName(piece.BiomeType, piece.CoverType, 6, CoverRarityTypes.Common);

        _tilesHand.AddTileToTail(production);
        _tilesHand.AddTileToTail(companion);
        CompleteStep();
        if (!_tutorialController.Steps.Any(static step => step is TPlacementStep { Completed: false }))
            Source.SetGenerationDisable(false);
    }
}
