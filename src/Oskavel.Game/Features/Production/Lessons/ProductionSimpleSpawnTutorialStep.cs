using Oskavel.Engine.App;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.Production.Lessons;

/// <summary>
/// Keeps production tiles away until their level, and then deals the first one, with a plain tile of the same cover behind it. It shows
/// nothing. <see cref="ProductionSimplePlacementTutorialStep"/> lets the generator go on.
/// </summary>
public sealed class ProductionSimpleSpawnTutorialStep : TutorialStep
{
    private ProductionSimpleManager _productionSimpleManager = null!;
    private TilesHand _tilesHand = null!;
    private CoversManager _coversManager = null!;

    /// <summary>The id of the first level in which it starts, where no remote setting says otherwise.</summary>
    public int ProgressToSpawn { get; init; } = 2;

    public int ScoreToSpawn { get; init; } = 5;

    private int FirstLevelId => QuendleExt.IsQuendleEnabled
        ? QuendleExt.GetQuendleGameConfig().game_tutorial_production_simple_tile_spawn_progress
        : ProgressToSpawn;

    public override bool CanStartStep() =>
        IsPlaying
        && !_productionSimpleManager.Config.IsFeatureHibernated
        && _gameManager.Session.Value is { } session
        && session.Id >= FirstLevelId
        && session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Value >= ScoreToSpawn
        && _gridBehaviour.GetMostPopularCoverType() != CoverTypes.None;

    protected override void OnWake()
    {
        base.OnWake();
        _productionSimpleManager = Runtime.Current.World.Require<ProductionSimpleManager>();
        _tilesHand = Runtime.Current.World.Require<TilesHand>();
        _coversManager = Runtime.Current.World.Require<CoversManager>();
    }

    protected override void OnInitializeStep()
    {
        On(
            _tutorialController.IsEnabledReactiveProperty.CombineLatest(
                _productionSimpleManager.IsEnabledReactiveProperty, _gameManager.Session, static (areLessonsOn, _, _) => areLessonsOn),
            _productionSimpleManager.SetGenerationDisable);
        StartOn(_gameManager.GameState);
        StartOn(_gameManager.Session.WhereNotNull()
            .Select(static session => session.GetResourceReactiveProperty(SessionResourceTypes.Stars).AsObservable())
            .Switch());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HexCoverData production = _productionSimpleManager.GenerateForcedByCoverType(_gridBehaviour.GetMostPopularCoverType());
        var companion = new HexCoverData(production.Biome, CoverRarityTypes.Common, CoverShapeTypes.Solid, production.Elements);
        foreach (CoverElement piece in companion.Elements)
            piece.CoverName = _coversManager.GetCoverName(piece.BiomeType, piece.CoverType, 6, CoverRarityTypes.Common);

        _tilesHand.AddTileToTail(production);
        _tilesHand.AddTileToTail(companion);
        CompleteStep();
        if (!_tutorialController.Steps.Any(static step => step is ProductionSimplePlacementTutorialStep { Completed: false }))
            _productionSimpleManager.SetGenerationDisable(false);
    }
}
