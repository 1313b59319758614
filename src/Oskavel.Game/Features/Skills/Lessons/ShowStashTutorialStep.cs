/*
 * Checks after each completed turn whether the current tile can match anywhere, and starts when it
 * can't. The step lights that tile, explains it and, after a pause, asks for a press on the
 * button. It completes when StashHex receives a tile, not when the messages end.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Hides the stash until the current tile fits nowhere, and then has that tile put away.</summary>
public sealed class ShowStashTutorialStep() : SkillTutorialStep(SkillTypes.Stash)
{
    public int TurnToDetectNoScoreTile { get; init; } = 7;

    public float FocusSize { get; init; } = 0.3f;

    /// <summary>
    /// With the default, a tile that fits nowhere on turn 6 doesn't start the lesson; on turn 7 it
    /// can.
    /// </summary>
    public override bool CanStartStep() => IsButtonShown && Turn >= TurnToDetectNoScoreTile && Skill!.CanActivate()
        && !_gridBehaviour.IsCanMatch(Runtime.Current.World.Require<TilesHand>().GetCurrentTile()!);

    protected override void OnInitializeStep()
    {
        SetButtonVisible(false);
        StartOn(_gameManager.OnTurnCompleteAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        SetUiElements(false);
        HighlightCurrentTile(FocusSize);
        Say("tutorial_show_stash_1", TextBoxPosition.Down, then: () => After(MessagePause, () =>
        {
            // The highlight lies on the tile, so it has to go before the player is sent to the
            // button.
            HideBlackout();
            AskToPress("tutorial_show_stash_2");
        }));
        ((StashSkill)Skill!).StashHex.WhereNotNull().Subscribe(_ => CompleteStep()).AddTo(_runDisposable);
    }
}
