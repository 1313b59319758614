using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>Holds marked tiles back until the player is far enough, and then hands out the first. It shows nothing.</summary>
public sealed class CoverWaveSpawnTutorialStep : TutorialStep
{
    [Peer] private CoverWaveManager _coverWaveManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private TilesHand _tilesHand = null!;

    /// <summary>The lowest level id at which it runs. The remote setting wins.</summary>
    public int ProgressToSpawn { get => QuendleExt.Remote?.game_tutorial_cover_wave_spawn_progress ?? field; init; } = 1;

    /// <summary>The stars that the level must have, so that there is an area for the wave to run over.</summary>
    public int ScoreToSpawn { get; init; } = 50;

    public override bool CanStartStep() => IsPlaying && _gameManager.Session.Value?.Id >= ProgressToSpawn && Stars >= ScoreToSpawn;

    public override void StopStep()
    {
        _coverWaveManager.Pause(false);
        base.StopStep();
    }

    protected override void OnInitializeStep()
    {
        // With the lessons off this step never runs, so it must not hold the tiles back.
        On(_gameManager.Session.CombineLatest(_tutorialController.IsEnabledReactiveProperty, static (_, isOn) => isOn), _coverWaveManager.Pause);
        StartOn(StarsChanged);
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        BiomeTypes biome = _gameManager.Session.Value!.Biome.Value;
        CoverTypes cover = _gridBehaviour.GetMostPopularBoundCoverType();
        string? name = _coversManager.GetCoverName(biome, cover, 6, CoverRarityTypes.Common);
        if (_coverWaveManager.GenerateWave(force: true, HexCoverData.CreateSolid(biome, CoverRarityTypes.Common, cover, name)) is { } tile)
            _tilesHand.AddTileToTail(tile);
        CompleteStep();
    }
}
