/*
 * Keeps the bonuses that can be used and a record of those taken in the running level. Switching
 * on fills the map of bonuses and then follows the session; each change of session empties the
 * records and refills them from the saved level or, without saved bonuses, from the level's rules.
 * Picks, rules and restored boosters all go through Use, which finds or creates the record and
 * runs a handler made for the kind. Only picks raise the count there, as the other two bring
 * theirs with them.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Bonuses.Balance;
using Oskavel.Game.Features.Bonuses.Handlers;
using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Features.Bonuses.Lessons;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Rules;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.MovingPoints;
using R3;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>Offers bonuses and applies those that are picked or that the level's rules give. What was taken is saved with the level.</summary>
public sealed partial class BonusManager : ToggleManagerBase<BonusManagerConfig>, ISavedWithLevel, IAnalyticsContextSource
{
    /// <summary>
    /// The records are live: Use raises their counts in place and booster handlers hold the same
    /// objects. Whatever leaves this list for a save, or enters it from one, is therefore copied.
    /// </summary>
    private readonly List<BonusInfo> _usedBonuses = [];
    /// <summary>
    /// Keyed by Bonus.Id and filled at each switch-on. It is not emptied at switch-off, where
    /// Withdraw still looks boosters up in it.
    /// </summary>
    private readonly OrderedMap<int, Bonus> _bonusesDict = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private BoosterManager _boosterManager = null!;
    [Peer] private UniqueTilesManager _uniqueTilesManager = null!;
    [Peer] private ScoreManager _scoreManager = null!;
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private MovingPointsController _movingPointsController = null!;

    /// <summary>The bonuses of the running level, in the order in which they were first taken.</summary>
    public IReadOnlyList<BonusInfo> UsedBonuses => _usedBonuses;

    private static World World => Runtime.Current.World;

    /// <summary>Null for a bonus that is not authored or has no balance record.</summary>
    public Bonus? GetBonus(int id) => _bonusesDict.TryGetValue(id, out Bonus? bonus) ? bonus : null;

    /// <param name="withUse">Whether it counts as a pick, which makes a booster stronger.</param>
    public void Use(Bonus bonus, bool withUse)
    {
        // A second pick of the same bonus finds the first record, so two picks leave one record
        // with a count of 2. The count is raised before the handler is created, so the handler
        // starts from the new value.
        if (FindUsed(bonus) is not { } info)
            _usedBonuses.Add(info = new BonusInfo { Id = bonus.Id });
        if (withUse)
            info.UsedCount++;

        if (CreateHandler(bonus, info) is { } handler)
            handler.Use();
        else
            Log.Error("Unhandled type");
    }

    public BonusSaveData GetSaveData() => new() { Bonuses = _usedBonuses.ConvertAll(Copy) };

    public void Export(SessionData record)
    {
        // While the feature is off, the bonus data already in the record is left as it is.
        if (IsEnabled())
            record.BonusSaveData = GetSaveData();
    }

    public void Describe(AnalyticsManager.Context context) => context.BonusesUsed = _usedBonuses.Count;

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_bonuses_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        RegisterBonuses();
        // Must follow RegisterBonuses: subscribing delivers the current session at once, and
        // FollowSession looks its boosters up in the map.
        _gameManager.Session.Subscribe(FollowSession).AddTo(_toggleCompositeDisposable);
        // With a start of 2, progress 1 is filtered out and 2 switches the reward on. A later drop
        // in progress does not switch it off; that happens in OnManagerDisabled.
        GameModel.GetIntParam(GameKeys.Progress, 0)
            .Where(progress => progress >= Config.GetStartBonusFromProgress())
            .Subscribe(_ => _scoreManager.SetRewardTypeState(ScoreRewardTypes.Bonus, true))
            .AddTo(_toggleCompositeDisposable);
        World.Require<TutorialController>()
            .AddSteps(StepTemplate.Of<BonusBoxTutorialStep>(), StepTemplate.Of<BonusViewTutorialStep>())
            .AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        // Has to come before the list is cleared, since Withdraw works on its records.
        if (!IsDestroyed)
            _usedBonuses.ForEach(Withdraw);
        _usedBonuses.Clear();
        _scoreManager.SetRewardTypeState(ScoreRewardTypes.Bonus, false);
        base.OnManagerDisabled();
    }

    /// <summary>Sets the uses to 0, because the booster keeps the record and would add it to the one made at the next switch-on.</summary>
    private void Withdraw(BonusInfo info)
    {
        info.UsedCount = 0;
        if (GetBonus(info.Id) is Booster booster)
            _boosterManager.AddBooster(booster, info);
    }

    /// <summary>
    /// A new property of BonusInfo must be added here too, or it is lost both on saving and on
    /// restoring.
    /// </summary>
    private static BonusInfo Copy(BonusInfo info) => new() { Id = info.Id, UsedCount = info.UsedCount, TurnCount = info.TurnCount };

    private BonusInfo? FindUsed(Bonus bonus) => _usedBonuses.Find(info => info.Id == bonus.Id);

    /// <summary>Of two balance records with the same id, the last counts.</summary>
    private void RegisterBonuses()
    {
        Dictionary<int, BonusBalanceBase> balances = [];
        foreach (BonusBalanceBase balance in Config.BalanceConfig.GetBonusBalances())
            balances[balance.GetId()] = balance;

        // A bonus and its balance record meet by id, which on both sides is the kind's number plus
        // the cover's for bonuses bound to a cover. A bonus without a record stays out of the map
        // and so out of random offers, but level rules and DevBonusSelection search the config and
        // can still use it.
        foreach (Bonus? bonus in Config.Bonuses)
        {
            if (bonus == null)
            {
                Log.Error("BonusManager bonus is NULL!!");
            }
            else if (balances.TryGetValue(bonus.Id, out BonusBalanceBase? balance))
            {
                // Writes into the shared authored bonus, which also replaces any weights set by
                // SetDebugNBonusWeights.
                bonus.ApplyBalance(balance);
                GameDebug.Log($"Bonus found in balance! id: {bonus.Id}");
                _bonusesDict[bonus.Id] = bonus;
            }
        }
    }

    private void FollowSession(Session? session)
    {
        // Records belong to one session, so they go first, and a null session leaves the list
        // empty. Saved bonuses take precedence over the rules, whose grants are already among
        // them; applying both would grant those twice.
        _usedBonuses.Clear();
        if (session?.Saved?.BonusSaveData is { } saved)
            Restore(saved);
        else if (session != null)
            CheckForPredefineBonuses(session.Id, session.LevelType);
    }

    /// <summary>Only boosters are applied again: what the other kinds gave is part of the saved level.</summary>
    private void Restore(BonusSaveData saved)
    {
        foreach (BonusInfo info in (saved.Bonuses ?? []).OfType<BonusInfo>().Select(Copy))
        {
            // Added before Use, so that FindUsed meets the saved record and the booster gets its
            // saved counts instead of a new record at 0. Records of other kinds, or of unknown
            // ids, are kept and saved again.
            _usedBonuses.Add(info);
            if (GetBonus(info.Id) is Booster booster)
                Use(booster, withUse: false);
        }
    }

    private void CheckForPredefineBonuses(int levelId, LevelTypes levelType)
    {
        foreach (LevelRulesData rule in World.Require<LevelsManager>().GetOrCreateLevel(levelType, levelId)?.Data.LevelRulesData ?? [])
        {
            if (ProcessLevelRulesData(rule) is { } bonus)
                Use(bonus, withUse: false);
        }
    }

    /// <summary>Records the counts of a rule and returns its bonus; null, with a logged error, when there is no such bonus.</summary>
    private Bonus? ProcessLevelRulesData(LevelRulesData rule)
    {
        // A missing or unknown cover name becomes None, for which GetBonusByType takes the first
        // authored bonus of the kind, whatever its cover.
        CoverTypes cover = Enum.TryParse(rule.TryGetCover(), ignoreCase: true, out CoverTypes named) ? named : CoverTypes.None;
        if (Config.GetBonusByType(rule.BonusType, cover) is not { } bonus)
        {
            Log.Error($"BonusManager bonus is NULL!! bonusType: {rule.BonusType}");
            return null;
        }

        // Stored before the caller runs Use, which then finds a record and adds nothing to it. A
        // rule with a used count of 3 thus starts at 3, which also counts towards the bonus's
        // limit; negative values become 0.
        _usedBonuses.Add(new BonusInfo
        {
            Id = bonus.Id,
            UsedCount = Math.Max(rule.TryGetUsedCount(), 0),
            TurnCount = Math.Max(rule.TryGetTurnCount(), 0),
        });
        return bonus;
    }

    /// <summary>
    /// Boosters share one handler class, so a new booster needs no arm here. Any other new kind
    /// does, or Use records it and then only logs an error.
    /// </summary>
    private BaseBonusHandler? CreateHandler(Bonus bonus, BonusInfo info) => bonus switch
    {
        Booster booster => new BoosterBonusHandler(_boosterManager, info, booster),
        GiveTilesBonus tiles => new GiveTilesBonusHandler(_gameManager, tiles),
        GiveSolidTilesBonus solid => new GiveSolidTilesBonusHandler(_gameManager, _tileGenerator, solid),
        GiveTilesOfTypeBonus ofType => new GiveTilesOfTypeBonusHandler(_gameManager, _tileGenerator, ofType),
        GiveScoreBonus score => new GiveScoreBonusHandler(_gameManager, score),
        GetFactoryBonus factory => new GetFactoryBonusHandler(_gameManager, World.Require<QuestManager>(), factory),
        UnlockFeatureBonus => new UnlockFeatureBonusHandler(_uniqueTilesManager),
        _ => null,
    };
}
