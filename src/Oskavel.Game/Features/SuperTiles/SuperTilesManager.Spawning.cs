using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>
/// When a super-part tile comes, and which blueprints it offers: the first that fit a cover drawn at random. One that the player has
/// won, and has not yet been able to choose, goes before all others.
/// </summary>
public sealed partial class SuperTilesManager
{
    /// <summary>The id of the blueprint of each super tile that was placed in this level.</summary>
    private readonly List<string> _usedKeys = [];
    private readonly Dictionary<CoverTypes, float> _coverTypesGenerationWeights = [];
    private bool _isSpawnConditionsPaused;

    public GenerationChanceAccumulator GenerationChanceAccumulator { get; } = new("SuperTiles");

    /// <summary>The player has come far enough for super tiles. It never becomes false again.</summary>
    private static ReadOnlyReactiveValue<bool> ConditionReached => GameModel.GetBoolParam(GameKeys.SuperTiles.SuperTilesConditionReached, false);

    /// <summary>While paused, the level's limits don't apply.</summary>
    public void SetSpawnConditionsState(bool isPaused) => _isSpawnConditionsPaused = isPaused;

    /// <summary>Adds to the weight with which a cover is drawn. It counts only where the remote settings enable weights.</summary>
    public void ModifyCoverTypeWeight(CoverTypes coverType, float weight)
    {
        float sum = _coverTypesGenerationWeights.GetValueOrDefault(coverType, 1) + weight;

        // An entry of 1 counts for more than no entry, so a change that is taken back must not leave one.
        if (MathF.Abs(sum - 1) < 1e-4f)
            _coverTypesGenerationWeights.Remove(coverType);
        else
            _coverTypesGenerationWeights[coverType] = sum;
    }

    public bool CanGenerate()
    {
        if (!ConditionReached.Value || _gameManager.Session.Value is not { } session)
            return false;
        if (SuperTileManagerConfig.CanIgnoreAllSpawnConditions || _isSpawnConditionsPaused)
            return true;

        int unfinished = _superTiles.Count(superTile => !superTile.Model.IsCompleted.Value);
        return Config.IsSuperTilesSpawnLimitConditionsSatisfied(_superTiles.Count, session.LevelType, session.Id, session.Turn.Value)
            && Config.IsSuperTilesInProgressLimitConditionsSatisfied(unfinished, session.LevelType, session.Id, session.Turn.Value)
            && Config.IsSuperTileLevelProgressLimitationConditionSatisfied(session);
    }

    /// <summary>Whether the level has a great building, finished or not, or may yet get one.</summary>
    public bool CanHaveBuilding() => _superTiles.Count > 0 || CanFinishAnother();

    /// <summary>Whether the level has a great building that is still to be finished, or may yet get one.</summary>
    public bool CanFinishAnother() =>
        IsEnabled()
        && (_superTiles.Any(static superTile => !superTile.Model.IsCompleted.Value)
            || GetHeldTiles().Any(static tile => tile.SuperTileHexData != null)
            || ((_gameManager.Session.Value?.LevelType == LevelTypes.Endless ? ConditionReached.Value : CanGenerate())
                && KeepOfferable(GetBlueprints(_gameManager.Session.Value?.GenerationRule.GetCoversList() ?? [])).Count > 0));

    /// <summary>The generator's stage. Returns null when no super-part tile is due.</summary>
    /// <param name="force">Skips the limits, and neither asks nor changes the chance.</param>
    public HexCoverData? GenerateSuperSchemeHolder(bool force) => (force || CanGenerate()) && _gameManager.Session.Value is { } session
        ? GenerateSuperSchemeHolder(session.GenerationRule.GetCoversList(), force)
        : null;

    /// <summary>The same for blueprints of the given covers, without the limits.</summary>
    public HexCoverData? GenerateSuperSchemeHolder(IReadOnlyCollection<CoverTypes> allowedCoverTypes, bool force)
    {
        if (!force && !GenerationChanceAccumulator.Check())
            return null;

        List<SuperTileConfig> candidates = KeepOfferable(GetBlueprints(allowedCoverTypes));
        SuperTileConfig? prize = FindNewPrize(candidates);
        if (DrawOriginCover(prize == null ? candidates : [prize]) is not { } cover)
            return null;

        IEnumerable<SuperTileConfig> offered = candidates.Where(config => config.GetOriginCoverTypes().Contains(cover)).OrderBy(config => config != prize);
        return CountSpawn(CreateSuperPart(Biome, cover, offered.Take(Math.Max(1, Config.SelectionOptionsCount))));
    }

    /// <summary>A tile that offers just this blueprint, locked or not. It opens the way for super tiles by chance.</summary>
    public HexCoverData GenerateSuperSchemeHolderByConfig(SuperTileConfig config, BiomeTypes biome) =>
        CountSpawn(CreateSuperPart(biome, config.GetOriginCoverTypes().RandomElement(), [config]));

    /// <summary>Whether a blueprint could be offered now, tried with one random cover: the answer may differ from call to call.</summary>
    public bool IsNexSuperTileCanBeSpawn()
    {
        List<SuperTileConfig> blueprints = GetBlueprints(_gameManager.Session.Value?.GenerationRule.GetCoversList() ?? []);
        CoverTypes cover = blueprints.SelectMany(config => config.GetOriginCoverTypes()).ToList().RandomElement();
        return KeepOfferable(blueprints.Where(config => config.GetOriginCoverTypes().Contains(cover))).Count > 0;
    }

    /// <summary>Gives the player a super-part tile as the next tile. Gives nothing when no blueprint can be offered.</summary>
    public void AddSuperTileToHand(string placement)
    {
        if (GenerateSuperSchemeHolder(force: true) is { } tile)
            _gameManager.GiveTileToHead(tile, placement);
    }

    /// <summary>Gives the player a tile that offers just this blueprint as the next tile.</summary>
    public void AddSuperTileToHand(SuperTileConfig config, string placement) =>
        _gameManager.GiveTileToHead(CreateSuperPart(Biome, config.GetOriginCoverTypes().FirstOrDefault(), [config]), placement);

    private static HexCoverData CountSpawn(HexCoverData tile)
    {
        GameModel.CountUp(GameKeys.SuperTiles.SuperTilesSpawnCount);
        SetConditionReached();
        return tile;
    }

    private static void SetConditionReached() => GameModel.SetBoolParam(GameKeys.SuperTiles.SuperTilesConditionReached, true);

    private void BeginSpawning(Session session)
    {
        SuperTileSpawnSaveData? older = session.Saved?.SuperTileSpawnSaveData;
        GenerationChanceAccumulator.InitState(
            older?.GenAccumData, session.SpawnSeed, Config.GenBaseSpawnChance, Config.GenBaseSpawnCharges,
            older == null ? Config.GenBaseStartSpawnCharge : 0);
        GenerationChanceAccumulator.SetSpawnRange(Config.SpawnRange);

        if (session.Id > Config.ProgressToSpawnFirstSuperTile)
            SetConditionReached();
        if (session.LevelType != LevelTypes.Main || session.Id != Config.ProgressToSpawnFirstSuperTile)
            return;

        // Only during play: while the level is built, the hand is still to be filled.
        session.GetResourceReactiveProperty(SessionResourceTypes.Stars)
            .CombineLatest(_gameManager.GameState, (stars, state) => state == GameStates.Game && stars >= Config.ScoreToSpawn)
            .Where(isDue => isDue && !ConditionReached.Value && session.State.Value != Session.States.Starting)
            .Subscribe(_ => SpawnFirstSuperTiles())
            .AddTo(_sessionCompositeDisposable);
    }

    private void SpawnFirstSuperTiles()
    {
        SetConditionReached();
        List<SuperTileSelectionOption> options =
        [
            .. (_coversManager.GetSuperTilesConfig(Biome)?.SuperTileConfigs ?? [])
                .Where(config => config.IsTutorial)
                .Select(config => new SuperTileSelectionOption { Name = config.UniqId }),
        ];
        if (options.Count == 0)
            return;

        _tilesHand.AddTileToTail(CountSpawn(CreateSuperPart(Biome, CoverTypes.Town, options)));
        _gameManager.RunAfterPlacement(_saveManager.SaveInBackground); // The condition is stored now, so a kill must not lose the tile.
    }

    private List<SuperTileConfig> GetBlueprints(IReadOnlyCollection<CoverTypes> coverTypes) =>
        _coversManager.GetSuperTilesConfig(Biome)?.GetSuperTileByCoverTypes(coverTypes) ?? [];

    /// <summary>Keeps those that are unlocked, have a size for this level, and pass the rule about duplicates.</summary>
    private List<SuperTileConfig> KeepOfferable(IEnumerable<SuperTileConfig> blueprints)
    {
        LevelTypes levelType = _gameManager.Session.Value?.LevelType ?? LevelTypes.Main;
        List<SuperTileConfig> valid =
        [
            .. blueprints.Where(config => config.GetOriginCoverTypes().Count > 0 && IsUnlocked(config)
                && Config.IsValidForThisSession(levelType, GameModel.Progress, config.HexScheme.Count)),
        ];
        if (Config.IsDuplicateEnable)
            return valid;

        List<SuperTileConfig> unused = valid.FindAll(config => !_usedKeys.Contains(config.UniqId));
        return unused.Count == 0 && Config.IsDuplicatableSuperTilesEnable ? valid.FindAll(config => config.Duplicatable) : unused;
    }

    /// <summary>One that the player has won but never been able to choose: a level's before a collection's, and that before a chest's.</summary>
    private SuperTileConfig? FindNewPrize(List<SuperTileConfig> blueprints) => blueprints
        .Where(config => Config.GetUnlockConfigs().ContainsKey(config.UniqId) && !GameModel.GetBoolParam(GameKeys.SuperTiles.OfferedKey(config.UniqId), false).Value)
        .MinBy(config => Config.GetUnlockConfigs()[config.UniqId].UnlockType);

    private CoverTypes? DrawOriginCover(List<SuperTileConfig> blueprints)
    {
        bool hasWeights = QuendleExt.GetQuendleGameConfig().IsSuperTileSelectionWeightsEnabled;
        return blueprints.SelectMany(config => config.GetOriginCoverTypes()).Distinct()
            .Select(cover => new CoverTypeWeighted(cover, 1 + (hasWeights ? _coverTypesGenerationWeights.GetValueOrDefault(cover) : 0)))
            .ToList()
            .RandomElementByWeight()?.CoverType;
    }

    /// <summary>Each blueprint is anchored on one of its rotation points of the tile's cover.</summary>
    private HexCoverData CreateSuperPart(BiomeTypes biome, CoverTypes cover, IEnumerable<SuperTileConfig> blueprints) =>
        CreateSuperPart(biome, cover, blueprints.Select(config =>
            new SuperTileSelectionOption { Name = config.UniqId, RotationOrigin = config.GetRotationPointsOfCoverType(cover).RandomElement() }));

    private HexCoverData CreateSuperPart(BiomeTypes biome, CoverTypes cover, IEnumerable<SuperTileSelectionOption> options)
    {
        var tile = HexCoverData.CreateSolid(
            biome, CoverRarityTypes.SuperPart, cover, _coversManager.GetCoverName(biome, cover, 6, CoverRarityTypes.SuperPart));
        tile.CreateSuperTile(options);
        return tile;
    }
}
