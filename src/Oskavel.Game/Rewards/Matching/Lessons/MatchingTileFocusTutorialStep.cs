/*
 * Explains a matching tile when it is the hand's current one, and completes through the callback
 * of the text rather than through a placement.
 */
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Rewards.Matching.Lessons;

/// <summary>Explains the first matching tile that becomes the hand's current tile.</summary>
public sealed class MatchingTileFocusTutorialStep : MatchingTutorialStep
{
    /// <summary>Gets the base reward.</summary>
    public string MessageTextLocalizationKey { get; init; } = "tutorial_matching_tile";

    public override bool CanStartStep() => IsPlaying && Config.IsMatchingTileModeEnabled && IsMatchingTile(_tilesHand.GetCurrentTile());

    protected override void OnInitializeStep()
    {
        // A change in the number of tiles can bring up a matching one, and a change of game state
        // can begin play with one already in hand, so both are listened to.
        StartOn(_tilesHand.Tiles.CountChanged);
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        ExplainCurrentTile(Localization.Format(MessageTextLocalizationKey, Config.BaseMatchingReward), then: CompleteStep);
    }
}
