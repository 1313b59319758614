using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Presents a skill's button in the first level that has it. The last of several messages is shown without the blackout.</summary>
public abstract class SkillIntroductionStep(SkillTypes skillType, float blackOutSize, params string[] messages) : SkillTutorialStep(skillType)
{
    /// <summary>Long enough for the HUD to appear.</summary>
    private static readonly TimeSpan StartDelay = TimeSpan.FromSeconds(0.5);

    public override bool CanStartStep() => IsButtonShown;

    protected override void OnInitializeStep() => StartOn(Observable.Merge(
            _gameManager.OnAfterGameStateChangedAsObservable().AsUnitObservable(),
            _skillsManager.Skills.Added.AsUnitObservable(),
            _gameManager.CreateMode.AsUnitObservable())
        .Where(_ => IsButtonShown)
        .Delay(StartDelay));

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.Set("Gallery", false, _uiManager.SetGalleryButtonIsVisible);
        Switches.Set("Bonus view", false, _uiManager.SetBonusViewIsVisible);
        SetUiElements(false);
        if (ButtonPlace is { } place)
            Highlight(place, blackOutSize);
        SayFrom(0);
    }

    private void SayFrom(int index)
    {
        bool isLast = index == messages.Length - 1;
        if (isLast && index > 0)
            HideBlackout();
        Say(messages[index], TextBoxPosition.Up, then: isLast ? CompleteStep : () => After(MessagePause, () => SayFrom(index + 1)));
    }
}
