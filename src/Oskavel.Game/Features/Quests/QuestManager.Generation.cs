using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.Quests;

/// <summary>When a quest tile comes: by chance, once the board and the hand have enough of a cover for another quest.</summary>
public sealed partial class QuestManager : IBuildingSource, ISavedWithLevel
{
    private readonly GenerationChanceAccumulator _accumulator;
    private readonly ReactiveValue<bool> _isUnpaused = new();

    /// <summary>The generator asks it for tiles.</summary>
    public ReadOnlyReactiveValue<bool> IsUnpaused => _isUnpaused;

    public bool IsProductionBuildingsEnable => _isUnpaused.Value;

    /// <summary>Lets the generator ask for tiles, or keeps it from that. Does nothing while the feature is switched off.</summary>
    public void SetFactoriesEnable(bool isOn)
    {
        if (IsEnabled())
            SetStage(isOn);
    }

    void IBuildingSource.SetGenerationDisable(bool isDisabled) => SetFactoriesEnable(!isDisabled);

    /// <summary>The generator's stage. Returns null when no quest tile is due, also when one is forced.</summary>
    public HexCoverData? Generate(bool forced)
    {
        if (_tileGenerator.GenerationTurn < Config.QuestSpawnMinTurn || FindCandidates() is not { Count: > 0 } covers || !_accumulator.Check())
            return null;

        HexCoverData tile = GenerateForcedByCoverType(covers.RandomElement());
        tile.Elements[0].Level = _linearLevel.Value;
        tile.HexQuestData!.SetLevelProgression(DefaultLevelProgression);
        return tile;
    }

    /// <summary>A quest tile of a cover that is due for one, else of any of the level's covers; null outside a level.</summary>
    public HexCoverData? GenerateForced()
    {
        if (_gameManager.Session.Value is not { } session)
            return null;

        List<CoverTypes> covers = FindCandidates();
        if (covers.Count == 0)
            covers.AddRange(session.GenerationRule.TypesWeights.Select(static weighted => weighted.CoverType).Where(BuildingRules.HasBuilding));
        return covers.Count == 0 ? null : GenerateForcedByCoverType(covers.RandomElement());
    }

    /// <summary>A quest tile at level 0, which gets its targets when it is placed.</summary>
    public HexCoverData GenerateForcedByCoverType(CoverTypes coverType) =>
        BuildingRules.CreateTile(_coversManager, _gameManager.Session.Value?.Biome.Value ?? default, coverType);

    public int GetTargetSectorsCount(int quests) => BuildingRules.GetTargetSectorsCount(Config.GetSectorsForProdBuilding(), quests);

    public void Export(SessionData record)
    {
        if (IsEnabled())
            record.SetCustomData(_accumulator.Export(GameKeys.ProductionTiles.GenRandom, GameKeys.ProductionTiles.GenCharge));
    }

    protected override void RestoreSpawnState(Session session)
    {
        var saved = GenerationChanceAccumulatorSerializedData.Read(
            session.GetCustomData(), GameKeys.ProductionTiles.GenRandom, GameKeys.ProductionTiles.GenCharge);
        _accumulator.InitState(saved, session.SpawnSeed, QuestManagerConfig.GenBaseSpawnChance, QuestManagerConfig.GenBaseSpawnCharge);
    }

    private void SetStage(bool isAdded)
    {
        if (_isUnpaused.Value == isAdded)
            return;

        GameDebug.Log($"Set Prod Unpaused: {isAdded}");
        if (isAdded)
            _tileGenerator.AddStage(Generate, _accumulator.IncreaseCharges, TileGeneratorStageTypes.Features, FeatureTypes.None);
        else
            _tileGenerator.RemoveStage(Generate, FeatureTypes.None);
        _isUnpaused.Value = isAdded;
    }

    private List<CoverTypes> FindCandidates() => [.. _gridBehaviour.CoverTypesTotalStats.Keys.Where(BuildingRules.HasBuilding).Where(IsDue)];

    private bool IsDue(CoverTypes cover)
    {
        int need = GetTargetSectorsCount(_buildings.Count(quest => quest.CoverType == cover) + _tilesHand.GetQuestTypeCount(cover));
        return BuildingRules.HasEnoughSides(_gridBehaviour, _tilesHand, cover, need);
    }
}
