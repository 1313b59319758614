using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Features.Skills;

/// <summary>Keeps the hand's current tile for later. The charge is spent when the tile is taken back, by <see cref="SpendSkill"/>.</summary>
public sealed class StashSkill : SkillBase
{
    private const string Placement = "stash_cancel";

    private readonly ReactiveValue<HexCoverData?> _stashHex = new();
    private readonly ReactiveValue<StashStates> _state = new();
    [Peer] private TilesHand _tilesHand = null!;
    private IDisposable? _changeStateDisposable;

    /// <summary>Puts a returning tile into the hand; null while no tile returns.</summary>
    private Action? _land;

    /// <summary>Null when nothing is put away. A returning tile stays here until it has reached the hand.</summary>
    public ReadOnlyReactiveValue<HexCoverData?> StashHex => _stashHex;

    public ReadOnlyReactiveValue<StashStates> State => _state;

    /// <summary>A lesson will give the charge back for the tile that is put away.</summary>
    public ReactiveValue<bool> IsFree { get; } = new();

    /// <summary>A tile is put away and not on its way back.</summary>
    public bool HasTile => _state.Value is StashStates.BeforeFull or StashStates.Full;

    public float TransitionTime => _skillsManager.Config.Stash.TransitionTime;

    private StashStates EmptyState => ChargesCount.Value < 1 ? StashStates.NotReady : StashStates.Ready;

    public override SkillTypes GetSkillType() => SkillTypes.Stash;

    public override string GetEarnPlacementName() => "ad_rewarded_stash";

    // A returning tile is saved with the hand.
    public override SkillSaveData GetSkillSaveData() => new StashSaveData(
        HasTile ? _stashHex.Value!.ToCoverData() : null, !HasTile && ChargesCount.Value < 1, UsagesCount.Value, OwnCharges);

    /// <summary>Whether the tile that is put away has a piece of a group of templates.</summary>
    public bool HasCoverName(string coverName) =>
        _stashHex.Value?.Elements.Any(element => element.CoverName == coverName) == true;

    public override void Init(SkillsManager manager, SkillSaveData record, int chargeMaxCount)
    {
        base.Init(manager, record, chargeMaxCount);
        _stashHex.Value = record is StashSaveData { CoverData: { } saved } ? HexCoverData.CreateFrom(saved) : null;
        _state.Value = _stashHex.Value != null ? StashStates.Full : EmptyState;
        ChargesCount.Where(charges => charges >= 1 && _state.Value == StashStates.NotReady)
            .Subscribe(_ => ChangeState(StashStates.BeforeReady, () => _state.Value = EmptyState))
            .AddTo(_compositeDisposable);
        _gameManager.OnBeforeGameStateChangedAsObservable().Subscribe(_ => FinishReturn()).AddTo(_compositeDisposable);
    }

    // The level's last tile would come straight back, and cost the charge.
    public override bool CanActivate() =>
        base.CanActivate() && _stashHex.Value == null && _tilesHand.GetCurrentTile() != null && TilesLeft > 1;

    /// <summary>Gives the tile back, also without a charge. Does nothing unless <see cref="HasTile"/>.</summary>
    public override void SpendSkill()
    {
        if (HasTile)
            base.SpendSkill();
    }

    /// <summary>Gives a tile back without a wait and without spending a charge.</summary>
    internal void ReturnAtOnce()
    {
        if (HasTile)
            OnSpentBooster();
        FinishReturn();
    }

    protected override void OnDestroy()
    {
        _changeStateDisposable?.Dispose();
        base.OnDestroy();
    }

    protected override void OnActivate()
    {
        HexCoverData tile = _tilesHand.GetCurrentTile()!;
        _stashHex.Value = tile;
        ChangeState(StashStates.BeforeFull, () => _state.Value = StashStates.Full);
        _tilesHand.RemoveCoverData(tile.UniqId);
        _gameManager.Session.Value!.ChangeResource(SessionResourceTypes.Tiles, -1);
        _gameManager.RequestTilesFill();
        _tilesHand.UpdateCurrentTile();
    }

    protected override void OnSpentBooster()
    {
        ChangeState(StashStates.Releasing, FinishReturn);
        _gameManager.BringTilesToHead([_stashHex.Value!], Placement, (collect, collectAll) => _land = () =>
        {
            collect(1);
            collectAll();
        });
    }

    private void FinishReturn()
    {
        if (_state.Value != StashStates.Releasing)
            return;

        Action? land = _land;
        _land = null;
        _stashHex.Value = null;
        _state.Value = EmptyState;
        land?.Invoke();
    }

    private void ChangeState(StashStates state, Action afterTransition)
    {
        _changeStateDisposable?.Dispose();
        _changeStateDisposable = Runtime.Current.Timers.After(TransitionTime, afterTransition);
        _state.Value = state;
    }
}
