/*
 * Turns placements on the board into the stage, progress and shield values that the meter
 * displays. While the manager is enabled, each connection result is counted as stars, and
 * CheckForCombo compares them with the stage's thresholds to run Succeed, Fail or neither. A new
 * session goes through Restore, which reads the same two keys that ExportData writes. The shield
 * is derived from the config instead: Set and Succeed refill it, and only Fail uses it up.
 */
using System.Globalization;
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>
/// Runs the combo meter of a level. A good placement fills it, and a full meter pays its stage's rewards and moves on to the next.
/// A poor placement costs a shield point, and without one a penalty.
/// </summary>
public sealed class ComboMatchingManager : ToggleManagerBase<ComboMatchingConfig>, ISavedWithLevel
{
    private const string Placement = "ComboMatching";
    private const int HardPointsCount = 10;

    private readonly ReactiveValue<int> _stage = new();
    private readonly ReactiveValue<int> _progress = new();
    private readonly ReactiveValue<int> _shield = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;

    /// <summary>Counts from 0.</summary>
    public ReadOnlyReactiveValue<int> Stage => _stage;

    /// <summary>Within the stage.</summary>
    public ReadOnlyReactiveValue<int> Progress => _progress;

    /// <summary>The fails that are still forgiven. It is not saved.</summary>
    public ReadOnlyReactiveValue<int> Shield => _shield;

    /// <summary>Where in the viewport the points of a reward start. The meter's view keeps it up to date.</summary>
    public Vector2 RewardVpPosition { get; set; } = new(0.5f);

    public Dictionary<string, string> ExportData() => new()
    {
        [GameKeys.ComboMatching.CurLevel] = _stage.Value.ToString(CultureInfo.InvariantCulture),
        [GameKeys.ComboMatching.CurProgression] = _progress.Value.ToString(CultureInfo.InvariantCulture),
    };

    public void Export(SessionData record) => record.SetCustomData(ExportData());

    /// <summary>Counts one placement.</summary>
    public void CheckForCombo(int starsAmount)
    {
        // A stage missing from the config and the top stage both ignore placements, so neither
        // progress nor shield moves there.
        if (Config.GetStageSettings(_stage.Value) is not { } stage || Config.IsMaxLevel(_stage.Value))
            return;

        // Success is tested first, so it wins if the two thresholds overlap.
        if (starsAmount >= stage.MatchThreshold.Success)
            Succeed(stage, starsAmount);
        else if (starsAmount <= stage.MatchThreshold.Fail)
            Fail();
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_combomatching_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gameManager.Session.WhereNotNull().Subscribe(Restore).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnConnectionResultsAsObservable().Subscribe(result =>
        {
            // Results that arrive while there is no session are dropped, because CountStars needs
            // its reward calculator.
            if (_gameManager.Session.Value is { } session)
                CheckForCombo(CountStars(session, result));
        }).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        // Switching the manager off clears the meter, so a later export writes zeros. During
        // destruction the values are left alone.
        if (!IsDestroyed)
            Set(stage: 0, progress: 0);
        base.OnManagerDisabled();
    }

    private void Restore(Session session)
    {
        IReadOnlyDictionary<string, string> saved = session.GetCustomData();
        // Both keys must be readable. With only one of them, the meter starts again from stage 0
        // instead of mixing saved and default values.
        if (saved.GetIntValue(GameKeys.ComboMatching.CurLevel, out int stage) && saved.GetIntValue(GameKeys.ComboMatching.CurProgression, out int progress))
            Set(stage, progress);
        else
            Set(stage: 0, progress: 0);
    }

    private void Set(int stage, int progress)
    {
        _stage.Value = stage;
        _progress.Value = progress;
        // Reads the allowance of the new stage, so a restored level starts with a full shield.
        _shield.Value = Config.GetShield(stage);
    }

    /// <summary>
    /// A connection without a calculated reward adds 0. An unknown mode gives 0 stars, which can
    /// still count as a fail if the threshold allows it.
    /// </summary>
    private int CountStars(Session session, ConnectionResult result) => Config.GetSettings().Mode switch
    {
        Modes.Matching => result.MatchingCount,
        Modes.Score => result.HexConnections.Sum(connection => session.ConnectionRewardCalculator.CalculateConnectionReward(connection)?.RewardCount ?? 0),
        _ => 0,
    };

    private void Succeed(StageSettings stage, int stars)
    {
        // Stars outside the conversion rows add 0, yet the placement still refills the shield
        // below.
        _progress.Value += Config.GetSettings().ProgressConversion.Convert(stars);
        if (_progress.Value >= stage.Size)
        {
            // Pays from the finished stage's settings before the stage number moves on. Surplus
            // progress is dropped: at 8 of 10, a gain of 5 reaches 13, and the next stage starts
            // at 0.
            HandleLevelUp(stage);
            _stage.Value++;
            _progress.Value = 0;
        }

        // Runs after the possible stage change, so the allowance is that of the stage now being
        // played.
        _shield.Value = Config.GetShield(_stage.Value);
    }

    private void Fail()
    {
        if (_shield.Value > 0)
        {
            _shield.Value--;
            return;
        }

        ComboSettings settings = Config.GetSettings();
        // Both values are read before either changes. With a Friendly penalty of 2, progress 5
        // becomes 3, and progress 1 becomes 0 without carrying the rest to the stage below. At
        // stage 1 with progress 0, a stage 0 of size 10 gives stage 0 with progress 8. At stage 0
        // with progress 0 nothing is lost. The shield is not refilled when a stage is lost.
        int stage = _stage.Value, progress = _progress.Value;
        (_progress.Value, _stage.Value) = settings.PenaltyType switch
        {
            PenaltyTypes.Fatal => (0, 0),
            PenaltyTypes.Level => (0, progress == 0 ? Math.Max(0, stage - 1) : stage),
            PenaltyTypes.Friendly when progress > 0 => (Math.Max(0, progress - settings.PenaltyValue), stage),
            PenaltyTypes.Friendly when stage > 0 => (Math.Max(0, Config.GetGoal(stage - 1) - settings.PenaltyValue), stage - 1),
            _ => (progress, stage),
        };
    }

    private void HandleLevelUp(StageSettings stage)
    {
        SoundManager.Instance.PlaySound(SoundPlacements.COMBO_STAGE_FINISHED);
        // Amounts of zero or less are skipped, and a type without a case below pays nothing.
        foreach ((RewardTypes type, int amount) in stage.Rewards.Where(static reward => reward.Amount > 0))
        {
            switch (type)
            {
                case RewardTypes.Score:
                    _gameManager.AddScoreInVpPos(RewardVpPosition, amount);
                    break;
                case RewardTypes.Tile:
                    _gameManager.AddTilesInViewportPos(RewardVpPosition, amount, Placement);
                    break;
                case RewardTypes.Soft:
                    _monetizationManager.AddResourceWithMovingPoints(GameResourceTypes.Soft, amount, RewardVpPosition, Placement);
                    break;
                case RewardTypes.Hard:
                    _monetizationManager.AddHardWithMovingPointsInVp(amount, RewardVpPosition, HardPointsCount);
                    break;
            }
        }
    }
}
