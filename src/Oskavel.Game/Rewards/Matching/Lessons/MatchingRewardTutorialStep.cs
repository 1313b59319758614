/*
 * Waits for its turn, restricts the player to one slot and explains each pending tile once.
 * Initialising registers the triggers for start and completion. After the start, each connection
 * result goes to Explain, which locks confirming and turning, highlights the matching sides and
 * unlocks again when the text is done.
 */
using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.Rewards.Matching.Lessons;

/// <summary>At one turn of a level, leads the player to a slot between two plains and explains the match. The placement completes it.</summary>
public sealed class MatchingRewardTutorialStep : MatchingTutorialStep
{
    private static readonly TimeSpan StartDelay = TimeSpan.FromSeconds(0.5);

    private GameHex? _explainedHex;

    public int TurnToStartStep { get; init; }

    public string PopupText { get; init; } = "tutorial_matching_sides";

    public float BlackOutSize { get; init; } = 0.2f;

    public override bool CanStartStep() => IsPlaying && Turn == TurnToStartStep;

    protected override void OnInitializeStep()
    {
        // Debounce lets the start through only after half a second without another passing turn
        // change. The condition is checked at the change, before that wait.
        StartOn(_gameManager.OnTurnChangedAsObservable().Where(_ => CanStartStep()).Debounce(StartDelay));
        CompleteOn(_gridBehaviour.OnGameHexPlacedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        // The callback sets the reward to 0 for off and back to the config's amount for on.
        Switches.Set("Connection reward", false, isOn => _gameManager.SetConnectionResultReward(isOn ? _gameManager.Config.ConnectionResultReward : 0));
        OfferOnlySlotFacing(CoverTypes.Plain);
        _gridBehaviour.ConnectionResult.WhereNotNull().Subscribe(Explain).AddTo(_runDisposable);
    }

    private void Explain(ConnectionResult result)
    {
        // Each sextant of a turn brings a new result.
        if (_explainedHex == _gridBehaviour.CurrentGameHex.Value)
            return;

        _explainedHex = _gridBehaviour.CurrentGameHex.Value;
        // Without a matching side, the tile's own position stands in, so there is at least one
        // point and the average below can't divide by zero. Two sides at x 2 and 4 give a centre
        // at 3.
        Vector3[] points =
        [
            .. result.HexConnections
                .Where(static connection => connection.IsNeighbourHasSameCover)
                .Select(static connection => connection.WorldPos)
                .DefaultIfEmpty(result.OriginHexCoord.WorldPosition()),
        ];
        // Keeps the tile from being confirmed or turned while its sides are explained; the
        // callback below must undo both.
        Switches.SetConfirmBar(false);
        Switches.SetTileRotation(false);
        Highlight(OverWorld(points.Aggregate(Vector3.Add) / points.Length), BlackOutSize);
        Say(PopupText, then: () =>
        {
            Switches.SetConfirmBar(true);
            Switches.SetTileRotation(true);
            HideBlackout();
        });
    }
}
