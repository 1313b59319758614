using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Features.Talents.Kinds;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Features.Skills;

/// <summary>Creates the skills that the player has in a level, decides their charges, and saves them with the level.</summary>
public sealed partial class SkillsManager : ToggleManagerBase<SkillsManagerConfig>, ISavedWithLevel, IAnalyticsContextSource
{
    /// <summary>The source of <see cref="AddCharges"/> for charges that are bought in the shop.</summary>
    public const int ShopSource = 4;

    /// <summary>The source of <see cref="AddCharges"/> for charges that a lesson gives.</summary>
    public const int LessonSource = 7;

    private static readonly SkillTypes[] CreationOrder = [SkillTypes.Eraser, SkillTypes.Hint, SkillTypes.Stash, SkillTypes.Chameleon];

    private readonly ReactiveMap<SkillTypes, SkillBase> _skills = new();
    private readonly EventStream<SkillTypes> _onSkillUsed = new();
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private Session? _session;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private PerkManager _perkManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private ShopManager _shopManager = null!;

    /// <summary>Empty outside a level.</summary>
    public IReadOnlyReactiveMap<SkillTypes, SkillBase> Skills => _skills;

    /// <summary>The resource that holds a skill's global charges.</summary>
    public static GameResourceTypes GetSkillChargesKey(SkillTypes type) => type switch
    {
        SkillTypes.Eraser => GameResourceTypes.EraserBooster,
        SkillTypes.Stash => GameResourceTypes.StashBooster,
        SkillTypes.Hint => GameResourceTypes.HintBooster,
        SkillTypes.Chameleon => GameResourceTypes.ChameleonBooster,
        _ => GameResourceTypes.Soft,
    };

    /// <summary>A resource that belongs to no skill counts as the eraser's.</summary>
    public static SkillTypes GameToSkillType(GameResourceTypes resource) => Array.Find(CreationOrder, type => GetSkillChargesKey(type) == resource);

    public Observable<SkillTypes> OnSkillUsedAsObservable() => _onSkillUsed;

    /// <summary>Null while the player doesn't have it.</summary>
    public SkillBase? GetSkill(SkillTypes type) => _skills.GetValueOrDefault(type);

    public int GetSkillChargeMaxCount(SkillTypes type) =>
        Config.IsGlobal ? int.MaxValue : Config.BaseSkillCharges + (GetPerk(type)?.GetChargeCount() ?? 0);

    /// <summary>
    /// Adds charges to the stored amount, and to the skill of the running level. Those from the shop, from chests and from lessons are
    /// kept until they are used, and so are all for a skill that the player doesn't have yet.
    /// </summary>
    /// <param name="source">The publisher's number for where they come from.</param>
    public void AddCharges(GameResourceTypes skillResourceType, int amount, int source)
    {
        SkillTypes type = GameToSkillType(skillResourceType);
        ChangeStoredCharges(type, amount);
        if (!Config.IsGlobal)
        {
            bool isKept = source is ShopSource or LessonSource or (int)RewardSourceTypes.Chest;
            if (!isKept && GetSkill(type) is { } skill)
                skill.AddEarnedCharges(amount);
            else
                SpareCharges.Change(type, amount);
        }

        AnalyticsManager.Instance.TrackBoosterObtained(source, type.ToString());
    }

    /// <summary>The skill that a progress unlock opens. Returns false for a blocked skill, and while the feature is off.</summary>
    public bool TryGetSkillTypeByUnlockKey(string key, out SkillTypes type)
    {
        type = Array.Find(CreationOrder, skill => Config.GetSkillUnlockKey(skill) == key);
        return Config.GetSkillUnlockKey(type) == key && IsEnabled() && !Config.IsSkillBlocked(type);
    }

    public void Export(SessionData record)
    {
        if (IsEnabled())
            record.SkillsData = new SkillsSaveData { Skills = [.. _skills.Values.Select(static skill => skill.GetSkillSaveData())], SessionUsageCount = new(_paidRecharges) };
    }

    public void Describe(AnalyticsManager.Context context)
    {
        (context.EraserChargesCount, context.EraserUsagesCount) = CountsOf(SkillTypes.Eraser);
        (context.HintChargesCount, context.HintUsagesCount) = CountsOf(SkillTypes.Hint);
        (context.StashChargesCount, context.StashUsagesCount) = CountsOf(SkillTypes.Stash);
        (context.ChamChargesCount, context.ChamUsagesCount) = CountsOf(SkillTypes.Chameleon);

        (int, int) CountsOf(SkillTypes type) => (GetStoredCharges(type), GetSkill(type)?.UsagesCount.Value ?? 0);
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_skills_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        foreach (SkillTypes type in CreationOrder)
        {
            GameModel.GetUnlock(Config.GetSkillUnlockKey(type)).Pairwise()
                .Where(states => states is (UnlockState.Locked, UnlockState.Unlocked) && Config.IsGlobal)
                .Subscribe(_ => ChangeStoredCharges(type, 1))
                .AddTo(_toggleCompositeDisposable);
        }

        _gameManager.OnAfterGameStateChangedAsObservable()
            .Where(static state => state == GameStates.MainMenu)
            .Subscribe(_ => ClearSkills(isLevelOver: _session?.State.Value is Session.States.Lose or Session.States.Win))
            .AddTo(_toggleCompositeDisposable);
        _gameManager.OnSessionPreparingAsObservable().Subscribe(CreateSkills).AddTo(_toggleCompositeDisposable);
        _perkManager.OnPerkUpgradedAsObservable().Subscribe(FollowUpgrade).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        if (IsDestroyed)
            return;

        if (_gameManager.CreateMode.Value == CreateModes.Removing)
            _gameManager.CancelGameHexManipulation();
        (GetSkill(SkillTypes.Stash) as StashSkill)?.ReturnAtOnce();
        ClearSkills(isLevelOver: false);
    }

    private static int GetStoredCharges(SkillTypes type) => GameModel.AmountOf(GetSkillChargesKey(type));

    private static void ChangeStoredCharges(SkillTypes type, int delta) =>
        GameModel.SetGameResourceParam(GetSkillChargesKey(type), (int)Math.Clamp((long)GetStoredCharges(type) + delta, 0, int.MaxValue));

    private SkillPerkBase? GetPerk(SkillTypes type) =>
        _perkManager.GetPerkTypesBySkillType(type, out PerkTypes perk) ? _perkManager.GetPerk(perk) as SkillPerkBase : null;

    /// <summary>A resumed level gets exactly the skills that it saved.</summary>
    private void CreateSkills(Session session)
    {
        ClearSkills(isLevelOver: true);
        _session = session;
        SkillsSaveData? saved = session.Saved?.SkillsData;
        _paidRecharges = new(saved?.SessionUsageCount ?? []);
        foreach (SkillTypes type in CreationOrder)
            TryToCreateSkill(type, saved == null ? GetStartRecord(type) : saved.Skills?.Find(record => record?.SkillType == type));
    }

    /// <summary>Null for a skill that the player doesn't have in a new level.</summary>
    private SkillSaveData? GetStartRecord(SkillTypes type)
    {
        SkillPerkBase? perk = GetPerk(type);
        bool isUnlocked = GameModel.IsUnlocked(Config.GetSkillUnlockKey(type));
        bool hasCharges = Config.IsGlobal || perk != null || type == SkillTypes.Chameleon;
        if (perk is not { Level.Value: > 0 } && !(isUnlocked && hasCharges))
            return null;

        int charges = Config.IsGlobal ? GetStoredCharges(type) : GetSkillChargeMaxCount(type);
        return type switch
        {
            SkillTypes.Eraser => new EraserSaveData(0, charges),
            SkillTypes.Stash => new StashSaveData(null, isSpent: false, 0, charges),
            SkillTypes.Hint => new HintSaveData(0, charges),
            _ => new ChameleonSkillSaveData(0, charges),
        };
    }

    private void TryToCreateSkill(SkillTypes type, SkillSaveData? record)
    {
        if (record == null || Config.IsSkillBlocked(type))
            return;

        SkillBase skill = Object.AddChild(type.ToString()).Add<SkillBase>(type switch
        {
            SkillTypes.Eraser => new EraserSkill(),
            SkillTypes.Stash => new StashSkill(),
            SkillTypes.Hint => new HintSkill(),
            _ => new ChameleonSkill(),
        });
        skill.Init(this, record, GetSkillChargeMaxCount(type));
        skill.UsagesCount.Skip(1).Subscribe(_ => _onSkillUsed.Raise(type)).AddTo(_sessionCompositeDisposable);
        _skills.Add(type, skill);
    }

    private void FollowUpgrade(PerkBase perk)
    {
        if (perk is not SkillPerkBase skillPerk || _gameManager.Session.Value == null)
            return;

        SkillTypes type = skillPerk.GetSkillType();
        if (GetSkill(type) is { } skill)
        {
            skill.SetChargeMaxCount(GetSkillChargeMaxCount(type));
            skill.AddCharges(1);
        }
        else
        {
            TryToCreateSkill(type, GetStartRecord(type));
        }
    }

    /// <param name="isLevelOver">False for a level that the player can resume.</param>
    private void ClearSkills(bool isLevelOver)
    {
        // The stash is paid when its tile returns, so a tile that is lost with its level would be free.
        if (isLevelOver && Config.IsGlobal && GetSkill(SkillTypes.Stash) is StashSkill { HasTile: true })
            ChangeStoredCharges(SkillTypes.Stash, -1);
        foreach (SkillBase skill in _skills.Values)
            skill.Object.Destroy();
        _paidRecharges.Clear();
        _sessionCompositeDisposable.Clear();
        _skills.Clear();
    }
}
