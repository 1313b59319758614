/*
 * Keeps the active generator of common tiles, the boosters' chances and the counts of special
 * tiles in step with the current session. OnStart creates the generator before it subscribes to
 * anything, since the handlers work on Generator. On a session change, FollowSession clears the
 * old state, prepares the generator, restores saved counts and applies the boosters anew. Generate
 * reads and raises the counts while it chooses tiles, and ExportSaveData writes them under the
 * keys that Restore reads.
 */
using System.Globalization;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// Decides which tile comes next: a special one from a feature, or a common one, which the active generator makes.
/// </summary>
public sealed partial class TileGenerator : ManagerBase<TileGeneratorConfig>
{
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    /// <summary>
    /// The chance last passed on for each booster. It is valid only for the present generator, so
    /// it is cleared together with the generator's own chances.
    /// </summary>
    private readonly Dictionary<BaseBoosterHandler, float> _boosterChances = [];
    /// <summary>
    /// Only tiles made by pattern are counted here; asking the features in order leaves it alone.
    /// </summary>
    private readonly Dictionary<FeatureTypes, int> _sessionFeatureSpawnCount = [];
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private BoosterManager _boosterManager = null!;
    /// <summary>
    /// Picks the entry in the delays and patterns. By pattern it also rises when no feature had a
    /// tile.
    /// </summary>
    private int _specialTilesSpawned;

    /// <summary>The active generator of common tiles.</summary>
    public GeneratorBase Generator { get; private set; } = null!;

    /// <summary>The turn in which the tile that is made now will be placed.</summary>
    public int GenerationTurn => _gameManager.GetSessionTurnCount() + _tilesHand.Tiles.Count;

    /// <summary>Puts another generator in the place of the active one, also during a level.</summary>
    public void ActivateGenerator(GeneratorTypes generatorType)
    {
        ITemplate<GeneratorBase> template = Config.GetGenerator(generatorType);
        Generator?.Object.Destroy();
        Generator = template.Create(Object);
        // The new generator has neither rule nor biome yet. Without a session, FollowSession
        // supplies them later.
        if (_gameManager.Session.Value is { } session)
            PrepareGenerator(session);
        FillBoosters();
        GameDebug.Log($"Generator changed to {generatorType}");
    }

    /// <summary>Makes a cover more likely, or with a negative chance less.</summary>
    public void AddChanceToGenerator(CoverTypes coverType, float chance) => Generator.AddChanceToCoverType(coverType, chance);

    /// <summary>What a saved level keeps of the generator.</summary>
    public Dictionary<string, string> ExportSaveData()
    {
        var data = new Dictionary<string, string> { [GameKeys.TileGenerator.SpecialTilesSpawned] = ToText(_specialTilesSpawned) };
        foreach ((FeatureTypes feature, int count) in _sessionFeatureSpawnCount)
            data[GetSpawnKeyForFeature(feature)] = ToText(count);
        return data;

        static string ToText(int number) => number.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnStart()
    {
        ActivateGenerator(Config.CurrentGenerator);
        // Unless the order settings list None, this stage gets int.MaxValue and so stands behind
        // the features, which go first among equals.
        AddStage(_ => GenerateCommon(), null, TileGeneratorStageTypes.Common, FeatureTypes.None);
        _boosterManager.OnBoosterAdded().Subscribe(ProcessBoosterAdd).AddTo(_compositeDisposable);
        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _sessionCompositeDisposable.Dispose();
        base.OnDestroy();
    }

    /// <summary>
    /// The key holds the enum member's name, so renaming a member orphans its saved count.
    /// </summary>
    private static string GetSpawnKeyForFeature(FeatureTypes featureType) => $"{featureType}_spawn_count";

    private void FollowSession(Session? session)
    {
        // Clear drops the old biome subscription but leaves the container usable for the next
        // session, which Dispose would not.
        _sessionCompositeDisposable.Clear();
        _uniqQueue.Clear();
        _sessionFeatureSpawnCount.Clear();
        _specialTilesSpawned = 0;
        if (session != null)
        {
            PrepareGenerator(session);
            // The lambda reads Generator at each biome change, so a generator activated during the
            // level is reached too.
            session.Biome.Subscribe(biome => Generator.SetBiome(biome)).AddTo(_sessionCompositeDisposable);
            Restore(session.GetCustomData());
        }

        FillBoosters();
    }

    private void PrepareGenerator(Session session)
    {
        Generator.SetGenRule(new GenerationRule(session.GenerationRule));
        Generator.SetBiome(session.Biome.Value);
    }

    private void Restore(IReadOnlyDictionary<string, string> customData)
    {
        customData.GetIntValue(GameKeys.TileGenerator.SpecialTilesSpawned, out _specialTilesSpawned);
        foreach (FeatureTypes feature in Enum.GetValues<FeatureTypes>())
        {
            if (customData.GetIntValue(GetSpawnKeyForFeature(feature), out int count))
                _sessionFeatureSpawnCount[feature] = count;
        }
    }

    private void FillBoosters()
    {
        Generator.ClearChances();
        _boosterChances.Clear();
        foreach (BaseBoosterHandler booster in _boosterManager.ActiveBoosters.Values)
            ProcessBoosterAdd(booster);
    }

    private void ProcessBoosterAdd(BaseBoosterHandler booster)
    {
        if (booster is not RollChanceBoosterHandler rollChance)
            return;

        // A booster that was already active reports its whole new value, not the difference.
        float chance = rollChance.GetValue();
        // For example, a booster that goes from 0.2 to 0.5 adds only 0.3; a new one counts from 0
        // and adds all.
        AddChanceToGenerator(booster.CoverType, chance - _boosterChances.GetValueOrDefault(booster));
        _boosterChances[booster] = chance;
    }
}
