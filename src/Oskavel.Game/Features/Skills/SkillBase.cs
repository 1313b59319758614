using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.Skills.Recharge;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Features.Skills;

/// <summary>One skill of the player in the running level, with its charges.</summary>
public abstract class SkillBase : Component
{
    /// <summary>Subscriptions that live as long as the skill.</summary>
    protected readonly CompositeDisposable _compositeDisposable = new();

    [Peer] protected GameManager _gameManager = null!;
    protected SkillsManager _skillsManager = null!;

    private readonly ReactiveValue<int> _usagesCount = new();
    private readonly ReactiveValue<int> _chargesCount = new();
    [Peer] private MonetizationManager _monetizationManager = null!;
    private int _chargesMaxCount;
    private bool _isGlobal;
    private bool _isWatchingAd;

    /// <summary>The uses in this level.</summary>
    public ReadOnlyReactiveValue<int> UsagesCount => _usagesCount;

    /// <summary>Includes the <see cref="SpareCharges"/>. Earned and bought charges may take it above the maximum.</summary>
    public ReadOnlyReactiveValue<int> ChargesCount => _chargesCount;

    /// <summary>The charges without the spare ones. They are saved with the level.</summary>
    protected int OwnCharges { get; private set; }

    /// <summary>Also true for a use that is paid for already.</summary>
    protected virtual bool HasUseLeft => _chargesCount.Value > 0;

    /// <summary>0 without a level. Tiles that still fly are counted.</summary>
    protected int TilesLeft => _gameManager.Session.Value?.GetResourceCount(SessionResourceTypes.Tiles) ?? 0;

    private GameResourceTypes ChargesKey => SkillsManager.GetSkillChargesKey(GetSkillType());

    public abstract SkillTypes GetSkillType();

    /// <summary>The place of the advertisement that recharges it.</summary>
    public abstract string GetEarnPlacementName();

    public abstract SkillSaveData GetSkillSaveData();

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(SkillsManager manager, SkillSaveData record, int chargeMaxCount)
    {
        (_skillsManager, _chargesMaxCount, _isGlobal) = (manager, chargeMaxCount, manager.Config.IsGlobal);
        OwnCharges = Math.Max(0, record.ChargesCount);
        _usagesCount.Value = record.UsagesCount;
        if (_isGlobal)
            GameModel.GetGameResourceParam(ChargesKey, 0).Subscribe(stored => _chargesCount.Value = OwnCharges = stored).AddTo(_compositeDisposable);
        else
            SpareCharges.Of(GetSkillType()).Subscribe(_ => CountCharges()).AddTo(_compositeDisposable);
    }

    /// <summary>Overrides add their own conditions to those of the base.</summary>
    public virtual bool CanActivate() => HasUseLeft && _gameManager.GameState.Value == GameStates.Game && TilesLeft > 0;

    /// <summary>Takes a pending tile back and uses the skill. Does nothing unless <see cref="CanActivate"/>.</summary>
    public virtual void Activate()
    {
        if (!CanActivate())
            return;

        _gameManager.CancelGameHexManipulation();
        OnActivate();
        SoundManager.Instance.PlaySound(_skillsManager.Config.GetSkillConfig(GetSkillType()).AbilityActivate);
    }

    /// <summary>Adds up to the maximum. Charges that are above it already are kept.</summary>
    public void AddCharges(int amount) =>
        SetCharges(Math.Min((long)OwnCharges + amount, Math.Max(_chargesMaxCount, OwnCharges)));

    public void SetChargeMaxCount(int max) => _chargesMaxCount = max;

    /// <summary>Global charges have no maximum, so an empty skill gets one.</summary>
    public void FullSkillRecharge() => SetCharges(Math.Max(OwnCharges, _isGlobal ? 1 : _chargesMaxCount));

    /// <summary>Counts a use, and takes a charge if one is left.</summary>
    public virtual void SpendSkill()
    {
        if (_isGlobal || OwnCharges > 0)
            SetCharges(OwnCharges - 1);
        else
            SpareCharges.Change(GetSkillType(), -1);
        GameModel.SetGameResourceParam(ChargesKey, _chargesCount.Value); // The conditions of offers and analytics read it.
        if (_chargesCount.Value < 1 && _monetizationManager.AdsMode == AdsModes.Off)
            FullSkillRecharge();
        OnSpentBooster();
        _usagesCount.Value++;
        AnalyticsManager.Instance.TrackPowerUpUsed(_usagesCount.Value, GetSkillType().ToString());
    }

    /// <summary>Recharges the skill if the player watches an advertisement.</summary>
    public void ShowAdForReward()
    {
        if (!_isWatchingAd)
            TaskUtils.AvoidUnobserved(WatchAdAsync());
    }

    /// <summary>Adds charges without regard to the maximum.</summary>
    internal void AddEarnedCharges(int amount) => SetCharges((long)OwnCharges + amount);

    protected abstract void OnActivate();

    protected virtual void OnSpentBooster()
    {
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void SetCharges(long amount)
    {
        int charges = (int)Math.Clamp(amount, 0, int.MaxValue);
        if (_isGlobal)
        {
            GameModel.SetGameResourceParam(ChargesKey, charges);
        }
        else
        {
            OwnCharges = charges;
            CountCharges();
        }
    }

    private void CountCharges() => _chargesCount.Value = (int)Math.Min((long)OwnCharges + SpareCharges.Of(GetSkillType()).Value, int.MaxValue);

    private async Task WatchAdAsync()
    {
        _isWatchingAd = true;
        try
        {
            if (!await _monetizationManager.GetRewardedAsync(GetEarnPlacementName()) || IsDestroyed)
                return;

            AnalyticsManager.Instance.TrackBoosterObtained((int)AddSkillResults.Watched, GetSkillType().ToString());
            FullSkillRecharge();
        }
        finally
        {
            _isWatchingAd = false;
        }
    }
}
