using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Has the stashed tile taken back when a placement has made a good slot for it.</summary>
public sealed class UseStashTutorialStep() : SkillTutorialStep(SkillTypes.Stash)
{
    private const float StartPause = 0.5f;
    private const float HoleSize = 0.22f;

    /// <summary>The turns for which a tile that was put away is left there.</summary>
    private const int Rest = 2;

    /// <summary>In turns.</summary>
    private const int Patience = 6;

    /// <summary>Null when the last placement left no good slot for the stashed tile.</summary>
    private HexCoord? _goodSlot;

    private int _scoreWhenPutAway;
    private int _turnWhenPutAway;

    /// <summary>What a slot has to beat. Soon after the tile was put away, only a better one than it had then is worth a word.</summary>
    private int ScoreToBeat => Turn < _turnWhenPutAway + Patience ? _scoreWhenPutAway : StashAlterTutorialStep.FewStars;

    private StashSkill? FullStash => Skill is StashSkill { State.Value: StashStates.Full } stash ? stash : null;

    public override bool CanStartStep() => IsPlaying && _goodSlot != null && FullStash != null;

    protected override void OnInitializeStep()
    {
        On(_skillsManager.OnSkillUsedAsObservable().Where(static type => type == SkillTypes.Stash), _ => EndWithReturn());
        On(_skillsManager.Skills.Cleared, _ => _goodSlot = null);
        Observable<SkillBase> skills = _skillsManager.Skills.Added.Select(static added => added.Value).Prepend(_skillsManager.Skills.Values);
        On(skills.OfType<SkillBase, StashSkill>().Select(static Observable<HexCoverData?> (stash) => stash.StashHex).Switch(), tile =>
        {
            FindSlot(tile, out int score);
            (_scoreWhenPutAway, _turnWhenPutAway) = (Math.Max(StashAlterTutorialStep.FewStars, score), Turn);
        });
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
        FullStash is { } stash && Turn >= _turnWhenPutAway + Rest
        && FindSlot(stash.StashHex.Value, out int score) is { } slot && score > ScoreToBeat
            ? slot
            : null;

    private HexCoord? FindSlot(HexCoverData? tile, out int score) =>
        _gridBehaviour.GetBestBoundHexPositionForTile(tile, out HexCoord place, out score, out _, restrictedPositions: _gridBehaviour.GetClaimedSlots())
            ? place
            : null;

    private void EndWithReturn()
    {
        if (Started)
            CompleteAfterReturn((StashSkill)Skill!);
        else
            CompleteStep();
    }

    private void ShowSlot()
    {
        HexCoord place = _goodSlot!.Value;
        _gameManager.CancelGameHexManipulation();
        BringIntoView(place);
        SetUiElements(false);
        Switches.SetTileCreation(false); // The slot is meant for the stashed tile.
        _gridBehaviour.GetBoundHex(place)?.SetBoundOverrideState(BoundHex.States.Active);
        Highlight(OverWorld(place.WorldPosition()), HoleSize);
        ExplainAndAskToPress("tutorial_use_stash_1", "tutorial_use_stash_2");
    }
}
