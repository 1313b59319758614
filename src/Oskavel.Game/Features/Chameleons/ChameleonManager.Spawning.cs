using System.Globalization;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>How chameleons get into the hand, and what a saved level keeps of that.</summary>
public sealed partial class ChameleonManager : ISavedWithLevel, IAnalyticsContextSource
{
    private const string GeneratorSource = "generator";

    private readonly GenerationChanceAccumulator _generationChanceAccumulator = new(nameof(ChameleonManager));
    private readonly CompositeDisposable _sessionCreationDisposables = new();
    private int _chameleonInSessionSpawnedCount;

    /// <summary>The session that the accumulator and the counts belong to.</summary>
    private Session? _countedSession;

    public int PlacedSessionChameleonCount { get; private set; }

    /// <summary>The player has got the first chameleon, or is past its level.</summary>
    private static bool IsIntroduced
    {
        get => GameModel.GetBoolParam(GameKeys.Chameleon.ChameleonTileConditionReached, false).Value;
        set => GameModel.SetBoolParam(GameKeys.Chameleon.ChameleonTileConditionReached, value);
    }

    private bool IsCounting => _countedSession != null && _countedSession == _gameManager.Session.Value;

    /// <summary>A whole chameleon tile. It neither touches the spawn chance nor is reported.</summary>
    public static HexCoverData CreateTile(CoversManager covers, BiomeTypes biome) => HexCoverData.CreateSolid(
        biome, CoverRarityTypes.Common, CoverTypes.Chameleon, covers.GetCoverName(biome, CoverTypes.Chameleon, 6, unlockKey: ""));

    /// <summary>A chameleon for the running level; null without a level, or when it is not forced and its chance fails.</summary>
    /// <param name="force">The chance is still rolled, so a forced tile changes the charge too.</param>
    /// <param name="generationSource">Who asks for it, for analytics.</param>
    public HexCoverData? GenerateChameleon(bool force, string generationSource)
    {
        if (_gameManager.Session.Value is not { } session || !(_generationChanceAccumulator.Check() || force))
            return null;

        AnalyticsManager.Instance.TrackChameleonObtained(generationSource);
        return CreateTile(_coversManager, session.Biome.Value);
    }

    /// <summary>The stage of the tile generator. Only its tiles count against the level's limit.</summary>
    public HexCoverData? Generate(bool forced)
    {
        HexCoverData? tile = forced || CanGenerate() ? GenerateChameleon(forced, GeneratorSource) : null;
        if (tile != null)
            _chameleonInSessionSpawnedCount++;
        return tile;
    }

    public bool CanGenerate() =>
        _gameManager.Session.Value is { } session
        && Config.IsSpawnsLimitConditionsSatisfied(_chameleonInSessionSpawnedCount, session.LevelType, session.Id, session.Turn.Value)
        && session.Turn.Value >= Config.MinTurnForSpawn
        && IsIntroduced;

    public Dictionary<string, string> ExportSaveData()
    {
        Dictionary<string, string> data = _generationChanceAccumulator.Export(GameKeys.Chameleon.GenRandom, GameKeys.Chameleon.GenCharge);
        data[GameKeys.Chameleon.SpawnedCount] = _chameleonInSessionSpawnedCount.ToString(CultureInfo.InvariantCulture);
        data[GameKeys.Chameleon.PlacedInSessionCount] = PlacedSessionChameleonCount.ToString(CultureInfo.InvariantCulture);
        return data;
    }

    public void Export(SessionData record)
    {
        if (IsCounting)
            record.SetCustomData(ExportSaveData());
    }

    public void Describe(AnalyticsManager.Context context) => context.ChamsPlaced = IsCounting ? PlacedSessionChameleonCount : 0;

    private void FollowSession(Session? session)
    {
        _sessionCreationDisposables.Clear();
        // Switching the feature off and on again during a level keeps the counts.
        if (session != null && session != _countedSession)
            ProcessCustomData(session.GetCustomData(), session.LevelType, session.Id);
        _countedSession = session;
        if (session is not { LevelType: LevelTypes.Main } || !Config.SpawnFromGenerator || IsIntroduced)
            return;

        if (session.Id > Config.ProgressToSpawnFirstChameleon)
        {
            IsIntroduced = true;
        }
        else if (session.Id == Config.ProgressToSpawnFirstChameleon)
        {
            session.Turn.Where(turn => turn == Config.TurnToSpawnFirst)
                .Subscribe(_ => SpawnFirstChameleonTile())
                .AddTo(_sessionCreationDisposables);
        }
    }

    private void SpawnFirstChameleonTile()
    {
        IsIntroduced = true;
        _tilesHand.AddTileToTail(GenerateChameleon(force: true, GeneratorSource));
        _generationChanceAccumulator.ResetCharge();
    }

    private void ProcessCustomData(IReadOnlyDictionary<string, string> customData, LevelTypes levelType, int levelId)
    {
        var saved = GenerationChanceAccumulatorSerializedData.Read(customData, GameKeys.Chameleon.GenRandom, GameKeys.Chameleon.GenCharge);
        if (saved == null || !customData.GetIntValue(GameKeys.Chameleon.SpawnedCount, out _chameleonInSessionSpawnedCount))
            (saved, _chameleonInSessionSpawnedCount) = (null, 0);

        int seed = QuendleExt.GetQuendleGameConfig().random_global_seed;
        float chance = Config.GetBaseSpawnChance(levelType, levelId);
        _generationChanceAccumulator.InitState(saved, seed, chance, Config.GenBaseCharge, Config.GenBaseStartSpawnCharge);
        _generationChanceAccumulator.SetSpawnRange(Config.SpawnRange);
        PlacedSessionChameleonCount = customData.GetIntValue(GameKeys.Chameleon.PlacedInSessionCount, out int placed) ? placed : 0;
    }
}
