using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Features.Talents;

/// <summary>
/// Keeps the perks and sells their levels. It starts after the other managers, because their switches decide which perks exist.
/// </summary>
[Order(100)]
public sealed partial class PerkManager : ToggleManagerBase<PerkManagerConfig>
{
    private readonly ReactiveMap<PerkTypes, PerkBase> _perks = new();
    private readonly EventStream<PerkBase> _onPerkUpgraded = new();
    private readonly EventStream<Unit> _onPerkUnlocked = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private ProductionSimpleManager _productionSimpleManager = null!;
    [Peer] private QuestManager _questManager = null!;
    [Peer] private CoverWaveManager _coverWaveManager = null!;
    [Peer] private SkillsManager _skillsManager = null!;

    /// <summary>In the authored order. Empty while the feature is off.</summary>
    public IReadOnlyReactiveMap<PerkTypes, PerkBase> Perks => _perks;

    /// <summary>Raised after a level of a perk was paid for.</summary>
    public Observable<PerkBase> OnPerkUpgradedAsObservable() => _onPerkUpgraded;

    /// <summary>Publishes at once, and whenever <see cref="CanBeUpgradedCount"/> may have changed.</summary>
    public Observable<Unit> OnAvailabilityChangedAsObservable() => Observable.Merge(
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).AsUnitObservable(),
        IsEnabledReactiveProperty.Skip(1).AsUnitObservable(),
        _onPerkUpgraded.AsUnitObservable(),
        _onPerkUnlocked);

    /// <summary>Null for a perk that doesn't exist under the present settings.</summary>
    public PerkBase? GetPerk(PerkTypes type) => _perks.GetValueOrDefault(type);

    public int GetPerkLevel(PerkTypes type) => GetPerk(type)?.Level.Value ?? 0;

    /// <summary>0 for a perk that doesn't exist.</summary>
    public int GetUpgradePrice(PerkTypes type) => GetPerk(type) is { } perk ? Config.GetUpgradePrice(perk.Level.Value) : 0;

    public bool IsEnoughSoftToUpgrade(PerkTypes type) =>
        Config.HasPrices() && GameModel.AmountOf(GameResourceTypes.Soft) >= GetUpgradePrice(type);

    public bool CanBeUpgradedAndEnoughSoft(PerkTypes type) =>
        GetPerk(type) is { IsUnlocked: true } perk && perk.CanBeUpgraded() && IsEnoughSoftToUpgrade(type);

    public int CanBeUpgradedCount() => _perks.Keys.Count(CanBeUpgradedAndEnoughSoft);

    public int GetUnlockedPerksCount() => _perks.Values.Count(static perk => perk.IsUnlocked);

    /// <summary>Buys the next level; false when nothing was paid. The caller checks that the perk is unlocked.</summary>
    public bool UpgradePerk(PerkTypes type)
    {
        if (GetPerk(type) is not { } perk || !perk.CanBeUpgraded())
        {
            Log.Error("Unknown perk!");
            return false;
        }

        string place = $"{type.ToSaveKey()}, {perk.Level.Value}";
        if (!Config.HasPrices() || !_monetizationManager.TryToPay(GameResourceTypes.Soft, GetUpgradePrice(type), place))
            return false;

        perk.IncreaseLevel();
        _onPerkUpgraded.Raise(perk);
        return true;
    }

    /// <summary>The perk that a progress unlock opens. Returns false for every key while the feature is off.</summary>
    public bool TryGetPerkTypeByUnlockKey(string unlockKey, out PerkTypes type)
    {
        PerkBase? perk = _perks.Values.FirstOrDefault(perk => perk.Config.UnlockKey == unlockKey);
        type = perk?.GetPerkType() ?? default;
        return perk != null;
    }

    /// <summary>Returns false for a skill that has no perk.</summary>
    public bool GetPerkTypesBySkillType(SkillTypes skill, out PerkTypes type)
    {
        (bool hasPerk, type) = skill switch
        {
            SkillTypes.Eraser => (true, PerkTypes.Eraser),
            SkillTypes.Stash => (true, PerkTypes.Stash),
            SkillTypes.Hint => (true, PerkTypes.Hint),
            _ => (false, default(PerkTypes)),
        };
        return hasPerk;
    }

    /// <summary>Whether the game has what the perk improves.</summary>
    public bool IsPerkEnable(PerkTypes type) => type switch
    {
        PerkTypes.ProdBuildingProgressInc => _productionSimpleManager.IsEnabled() && !_productionSimpleManager.Config.IsFeatureHibernated,
        PerkTypes.Eraser => HasChargesPerLevel(SkillTypes.Eraser),
        PerkTypes.Stash => HasChargesPerLevel(SkillTypes.Stash),
        PerkTypes.Hint => HasChargesPerLevel(SkillTypes.Hint),
        _ => true,
    };

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_talents_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        foreach (PerkConfigBase config in Config.Perks)
            CreatePerk(config);
        SubscribeEffects();
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        if (IsDestroyed)
            return;

        PayWaveShare();
        SettlePayments();
        _perks.Clear();
    }

    private bool HasChargesPerLevel(SkillTypes skill) =>
        _skillsManager.IsEnabled() && !_skillsManager.Config.IsSkillBlocked(skill) && !_skillsManager.Config.IsGlobal;

    private void CreatePerk(PerkConfigBase config)
    {
        PerkTypes type = config.GetPerkType();
        if (_perks.ContainsKey(type))
        {
            Log.Error($"The perk {type} is listed twice.");
            return;
        }

        if (!IsPerkEnable(type))
            return;

        GameModel.GetUnlock(config.UnlockKey).Skip(1).Where(static state => state == UnlockState.Unlocked).Subscribe(_ =>
        {
            AnalyticsManager.Instance.TrackUnlock("talent", GetUnlockedPerksCount(), type.ToSaveKey());
            _onPerkUnlocked.Raise(Unit.Default);
        }).AddTo(_toggleCompositeDisposable);
        _perks[type] = config.CreatePerk();
    }
}
