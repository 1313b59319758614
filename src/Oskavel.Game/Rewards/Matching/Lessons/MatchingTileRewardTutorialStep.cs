using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.Hud.Counters;
using R3;

namespace Oskavel.Game.Rewards.Matching.Lessons;

/// <summary>Explains the first pending tile that would pay tiles, and shows where they went once it is placed.</summary>
public sealed class MatchingTileRewardTutorialStep : MatchingTutorialStep
{
    /// <summary>How long a preview must stay, so that the step doesn't interrupt a tile that is still being turned.</summary>
    private static readonly TimeSpan StartDelay = TimeSpan.FromSeconds(0.4);

    /// <summary>Gets the fewest matching sides that pay.</summary>
    public string FirstMessageLocalizationKey { get; init; } = "tutorial_matching_reward";

    /// <summary>Gets the base reward, and the fewest matching sides that pay more.</summary>
    public string FirstMessageMatchingTileModeLocalizationKey { get; init; } = "tutorial_matching_reward_tile";

    /// <summary>Gets the fewest matching sides that pay.</summary>
    public string FirstMessageMatchingTileNoBaseRewardModeLocalizationKey { get; init; } = "tutorial_matching_reward_tile_no_base";

    public string SecondMessageLocalizationKey { get; init; } = "tutorial_matching_reward_paid";

    private bool IsRewardExist => _matchingRewardManager.RewardResult.Value is { RewardAmount: > 0 };

    public override bool CanStartStep() => IsRewardExist && _gridBehaviour.CurrentGameHex.Value != null;

    protected override void OnInitializeStep()
    {
        StartOn(_matchingRewardManager.RewardResult.Where(static result => result != null).Debounce(StartDelay));
        StartOn(_tutorialController.OnStepCompleteAsObservable());
        StopOn(_gameManager.OnCellPlacementCanceledAsObservable());
        On(_gridBehaviour.OnGameHexPlacedAsObservable().Where(_ => Started), _ => StartSecondPart());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        if (!Config.IsMatchingTileModeEnabled)
            Switches.SetTileRotation(false);
        Highlight(OverWorld(_gridBehaviour.GetCurrentCellPos()), 0.25f);
        GetTextBox().Show(GetFirstMessage(), TextBoxPosition.Down, HideBlackout);
        SetUiElements(false);
        Switches.SetCancelButton(false);
    }

    private string GetFirstMessage()
    {
        int sides = Config.GetRewards().Select(static row => row.Connections).DefaultIfEmpty(int.MaxValue).Min();
        if (!Config.IsMatchingTileModeEnabled)
            return Localization.Format(FirstMessageLocalizationKey, sides);

        return Config.BaseMatchingReward > 0
            ? Localization.Format(FirstMessageMatchingTileModeLocalizationKey, Config.BaseMatchingReward, sides)
            : Localization.Format(FirstMessageMatchingTileNoBaseRewardModeLocalizationKey, sides);
    }

    private void StartSecondPart()
    {
        // A matching tile may have been turned so that it pays nothing.
        if (!IsRewardExist)
        {
            StopStep();
            return;
        }

        World world = Runtime.Current.World;
        if ((world.Find<TurnsIndicatorContemporary>()?.TilesCounter ?? world.Find<TurnsIndicator>()?.Object) is UiNode counter)
            Highlight(counter);
        Say(SecondMessageLocalizationKey, then: CompleteStep);
    }
}
