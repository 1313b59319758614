using System.Globalization;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.Production;

/// <summary>When a production tile comes, and of which cover: of one that the board and the hand have enough of for another building.</summary>
public sealed partial class ProductionSimpleManager : IBuildingSource, ISavedWithLevel
{
    private readonly GenerationChanceAccumulator _generationChanceAccumulator;
    private readonly ReactiveValue<bool> _generationDisabled = new();
    private int _lastSpawnTurn;

    /// <summary>The feature is on, but the generator doesn't ask it for tiles. It stays so from level to level.</summary>
    public ReadOnlyReactiveValue<bool> GenerationDisabled => _generationDisabled;

    public bool IsGenerationDisabled => _generationDisabled.Value;

    /// <summary>Does nothing while the feature is switched off.</summary>
    public void SetGenerationDisable(bool isDisabled)
    {
        if (isDisabled == IsGenerationDisabled || !IsEnabled())
            return;

        GameDebug.Log($"Set Prod Enable: {isDisabled}");
        if (isDisabled)
            RemoveStage();
        else
            AddStage(_generationChanceAccumulator.IncreaseCharges);
        _generationDisabled.Value = isDisabled;
    }

    /// <summary>Whether the level has a building, or may yet get one.</summary>
    /// <param name="cover">Only buildings of this cover count; with CoverTypes.None all do.</param>
    public bool CanBuildingPay(CoverTypes cover) =>
        IsEnabled()
        && (_buildings.Any(building => cover == CoverTypes.None || building.CoverType == cover)
            || (AreTilesDealt
                && _gameManager.Session.Value is { IsComplete.Value: false } session
                && _buildings.Count < Config.GetMaxProductionsCount(session.LevelType, session.Id)
                && (cover == CoverTypes.None || _tileGenerator.Generator.IsCoverTypeCanSpawn(cover))));

    /// <summary>The generator's stage. Returns null when no production tile is due.</summary>
    /// <param name="force">Skips the limits and the chance. The board must still have a cover for the tile.</param>
    public HexCoverData? Generate(bool force)
    {
        bool canSpawn = CanSpawn(_tileGenerator.GenerationTurn, out CoverTypes coverType);
        if ((!canSpawn && !force) || Config.IsFeatureHibernated)
            return null;
        if ((!_generationChanceAccumulator.Check() && !force) || coverType == CoverTypes.None)
            return null;

        HexCoverData tile = GenerateForcedByCoverType(coverType);
        tile.Elements[0].Level = 1;
        tile.HexQuestData!.SetLevelProgression(DefaultLevelProgression);
        return tile;
    }

    /// <summary>A production tile of one of the level's covers, without any check; null outside a level.</summary>
    public HexCoverData? GenerateForced() => _gameManager.Session.Value?.GenerationRule.TypesWeights.RandomElementByWeight() is { } cover
        ? GenerateForcedByCoverType(cover.CoverType)
        : null;

    /// <summary>A production tile, without any check. The cooldown begins again.</summary>
    public HexCoverData GenerateForcedByCoverType(CoverTypes coverType)
    {
        Session? session = _gameManager.Session.Value;
        _lastSpawnTurn = session?.Turn.Value ?? 0;
        return BuildingRules.CreateTile(_coversManager, session?.Biome.Value ?? default, coverType);
    }

    /// <param name="turn">The turn in which the tile would be played.</param>
    /// <param name="coverType">Is drawn even when the answer is false; CoverTypes.None in a level that is won.</param>
    public bool CanSpawn(int turn, out CoverTypes coverType)
    {
        coverType = CoverTypes.None;
        return _gameManager.Session.Value is { IsComplete.Value: false } session
            && RandomizeCoverType(out coverType)
            && _buildings.Count < Config.GetMaxProductionsCount(session.LevelType, session.Id)
            && _lastSpawnTurn + Config.GetCooldown(_buildings.Count) < session.Turn.Value
            && turn >= Config.ProductionSpawnMinTurn;
    }

    /// <summary>Draws a cover that is due for a building. Where none is, returns false and draws any cover of the board.</summary>
    public bool RandomizeCoverType(out CoverTypes coverType)
    {
        List<CoverTypes> covers = [.. _gridBehaviour.CoverTypesTotalStats.Keys.Where(BuildingRules.HasBuilding)];
        List<CoverTypes> due = covers.FindAll(IsDue);
        coverType = (due.Count > 0 ? due : covers).RandomElement();
        if (due.Count == 0)
            GameDebug.Log($"RandomizeCoverType failed, using default: {coverType}");
        return due.Count > 0;

        bool IsDue(CoverTypes cover)
        {
            int need = GetTargetSectorsCount(GetProductionsCount(cover) + _tilesHand.GetQuestTypeCount(cover));
            return BuildingRules.HasEnoughSides(_gridBehaviour, _tilesHand, cover, need);
        }
    }

    public int GetTargetSectorsCount(int buildings) => BuildingRules.GetTargetSectorsCount(Config.GetSectorsForProdBuilding(), buildings);

    /// <summary>What a saved level keeps besides the tiles themselves.</summary>
    public Dictionary<string, string> ExportSaveData()
    {
        Dictionary<string, string> data = _generationChanceAccumulator.Export(
            GameKeys.ProductionSimple.GenRandom, GameKeys.ProductionSimple.GenCharge);
        data[GameKeys.ProductionSimple.LastSpawnedTurn] = _lastSpawnTurn.ToString(CultureInfo.InvariantCulture);
        return data;
    }

    public void Export(SessionData record) => record.SetCustomData(ExportSaveData());

    protected override void RestoreSpawnState(Session session)
    {
        IReadOnlyDictionary<string, string> data = session.GetCustomData();
        var saved = GenerationChanceAccumulatorSerializedData.Read(data, GameKeys.ProductionSimple.GenRandom, GameKeys.ProductionSimple.GenCharge);
        if (saved == null || !data.GetIntValue(GameKeys.ProductionSimple.LastSpawnedTurn, out _lastSpawnTurn))
            (saved, _lastSpawnTurn) = (null, 0);

        int seed = QuendleExt.GetQuendleGameConfig().random_global_seed;
        _generationChanceAccumulator.InitState(saved, seed, Config.GenBaseSpawnChance, Config.GenBaseSpawnCharge, Config.GenBaseStartSpawnCharge);
    }

    private void AddStage(Action? chargeFunc) =>
        _tileGenerator.AddStage(Generate, chargeFunc, TileGeneratorStageTypes.Features, FeatureTypes.ProductionSimple);

    private void RemoveStage() => _tileGenerator.RemoveStage(Generate, FeatureTypes.ProductionSimple);
}
