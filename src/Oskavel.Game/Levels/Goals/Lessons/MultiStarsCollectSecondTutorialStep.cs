/*
 * Follows up the introduction of the multi-star goal with a real example on the board. It can
 * start once the first lesson is complete and the pending tile on the board earns enough.
 * Dismissing the message doesn't end the lesson: it clears the blackout and asks for confirmation,
 * and only placing a tile completes it.
 */
using System.Numerics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Levels.Goals.Lessons;

/// <summary>When the pending tile earns enough for the goal, says so and waits until it is placed.</summary>
public sealed class MultiStarsCollectSecondTutorialStep : GoalTutorialStep<MultiStarsCollectGoal>
{
    private const float HoleSize = 0.3f;

    private int Reward => _gameManager.Session.Value?.CurrentReward.Value ?? 0;

    /// <summary>
    /// With no such goal in the level the last comparison is against null, which is false, so the
    /// step can't start.
    /// </summary>
    public override bool CanStartStep() =>
        IsPlaying
        && _tutorialController.IsStepCompleted(nameof(MultiStarsCollectTutorialStep))
        && _gameManager.CreateMode.Value == CreateModes.Creating
        && _gridBehaviour.CurrentGameHex.Value != null
        && Reward >= Goal?.StarsPerTurn;

    protected override void OnInitializeStep()
    {
        // Switch follows the reward of whichever session is current and drops that of the one
        // before.
        StartOn(_gameManager.Session.Select(static session => session?.CurrentReward ?? Observable.Empty<int>()).Switch());
        StartOn(_gameManager.CreateMode);
        CompleteOn(_gridBehaviour.OnGameHexPlacedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.SetViewInput(false);
        // Turning the tile could change its reward, and the message below states that number.
        Switches.SetTileRotation(false);
        Switches.SetCancelButton(false);
        Vector3 tile = _gridBehaviour.CurrentGameHex.Value!.WorldPos;
        _gameManager.SetFocusPosition(tile);
        Highlight(OverWorld(tile), HoleSize);
        Explain("tutorial_goal_multi_stars_second", [$"{Reward}"], then: () =>
        {
            HideBlackout();
            Say("tutorial_confirm", TextBoxPosition.Up);
        });
    }
}
