using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Has the stashed tile taken back when a placement has made a good slot for it.</summary>
public sealed class UseStashTutorialStep() : SkillTutorialStep(SkillTypes.Stash)
{
    private const float StartPause = 0.5f;

    /// <summary>Null when the last placement left no good slot for the stashed tile.</summary>
    private HexCoord? _goodSlot;

    private StashSkill? FullStash => Skill is StashSkill { State.Value: StashStates.Full } stash ? stash : null;

    public override bool CanStartStep() => IsPlaying && _goodSlot != null && FullStash != null;

    protected override void OnInitializeStep()
    {
        On(_skillsManager.OnSkillUsedAsObservable().Where(static type => type == SkillTypes.Stash), _ => CompleteStep());
        On(_skillsManager.Skills.Cleared, _ => _goodSlot = null);
        On(_gridBehaviour.OnAfterGameHexPlaced, _ =>
        {
            _goodSlot = FindGoodSlot();
            TryToStopStep();
            TryToStartStep();
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        After(StartPause, ShowSlot);
    }

    private HexCoord? FindGoodSlot() =>
        FullStash is { } stash
        && _gridBehaviour.GetBestBoundHexPositionForTile(
            stash.StashHex.Value, out HexCoord place, out int score, out _, restrictedPositions: _gridBehaviour.GetClaimedSlots())
        && score > 1
            ? place
            : null;

    private void ShowSlot()
    {
        HexCoord place = _goodSlot!.Value;
        _gameManager.CancelGameHexManipulation();
        _gameManager.SetFocusPosition(place.WorldPosition());
        SetUiElements(false);
        Switches.SetTileCreation(false); // The slot is meant for the stashed tile.
        _gridBehaviour.GetBoundHex(place)?.SetBoundOverrideState(BoundHex.States.Active);
        Say("tutorial_use_stash_1", TextBoxPosition.Up, then: () => After(MessagePause, () => AskToPress("tutorial_use_stash_2")));
    }
}
