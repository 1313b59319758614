using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>When marked tiles come. The chance is saved with the level.</summary>
public sealed partial class CoverWaveManager
{
    private GenerationChanceAccumulator _generationChanceAccumulator = null!;

    /// <summary>True while the generator's stage is paused.</summary>
    public bool IsGenerationDisabled { get; private set; }

    public bool CanGenerate() =>
        _gameManager.Session.Value is { } session && !(Config.BlockCoverWavesAfterLevelComplete && session.IsComplete.Value);

    /// <summary>Whether the player holds a marked tile, or has enough tiles left for the next one to come.</summary>
    public bool CanWaveCome() =>
        IsEnabled()
        && (_tilesHand.Tiles.Any(static tile => tile.CoverWaveData != null)
            || (!IsGenerationDisabled && CanGenerate()
                && _gameManager.Session.Value!.GetResourceCount(SessionResourceTypes.Tiles) + _generationChanceAccumulator.Charge >= Config.SpawnRange.X));

    /// <summary>Marks a random piece of a tile. Returns null when the chance fails, or when the piece's cover is blocked.</summary>
    /// <param name="force">Leaves the chance out, and its charges unchanged.</param>
    /// <param name="tile">With null, a common tile is generated.</param>
    public HexCoverData? GenerateWave(bool force, HexCoverData? tile = null)
    {
        if (!force && !_generationChanceAccumulator.Check())
            return null;

        tile ??= _tileGenerator.GenerateCommon();
        if (tile?.Elements.RandomElement() is not { } element)
        {
            GameDebug.LogWarning("No cover wave: the tile to mark is null or has no pieces.");
            return null;
        }

        if (Config.CoverWaveBlockList.Contains(element.CoverType))
            return null;

        tile.CreateCoverWave(element.StartIndex);
        return tile;
    }

    /// <summary>While it is paused, marked tiles come neither by chance nor by pattern.</summary>
    public void Pause(bool pause)
    {
        if (pause == IsGenerationDisabled)
            return;

        IsGenerationDisabled = pause;
        if (pause)
            RemoveStage();
        else
            AddStage();
    }

    public Dictionary<string, string> ExportData() =>
        _generationChanceAccumulator.Export(GameKeys.CoverWave.GenRandom, GameKeys.CoverWave.GenCharge);

    public void Export(SessionData record)
    {
        // While it is off, the accumulator may be that of another level.
        if (IsEnabled())
            record.SetCustomData(ExportData());
    }

    private HexCoverData? Generate(bool force) => force || CanGenerate() ? GenerateWave(force) : null;

    private void AddStage() =>
        _tileGenerator.AddStage(Generate, _generationChanceAccumulator.IncreaseCharges, TileGeneratorStageTypes.Features, FeatureTypes.CoverWave);

    private void RemoveStage() => _tileGenerator.RemoveStage(Generate, FeatureTypes.CoverWave);

    private void RestoreChance(Session session)
    {
        var saved = GenerationChanceAccumulatorSerializedData.Read(
            session.GetCustomData(), GameKeys.CoverWave.GenRandom, GameKeys.CoverWave.GenCharge);
        _generationChanceAccumulator.InitState(saved, session.SpawnSeed, Config.GenBaseSpawnChance, Config.GenBaseSpawnCharge, Config.GenBaseStartSpawnCharge);
        _generationChanceAccumulator.SetSpawnRange(Config.SpawnRange);
    }
}
