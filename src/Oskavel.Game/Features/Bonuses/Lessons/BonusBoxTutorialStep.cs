using Oskavel.Engine.Ui;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Features.Bonuses.Lessons;

/// <summary>Explains the first choice of gifts while it is open.</summary>
public sealed class BonusBoxTutorialStep : TutorialStep
{
    private const float PauseBetweenTexts = 0.3f;

    private bool _validPopupIsOpened;

    public string FirstMessageText { get; init; } = "tutorial_bonus_choice";

    public string SecondMessageText { get; init; } = "tutorial_bonus_kinds";

    protected override Type ExplainedPopup => typeof(BonusSelectionPopupBase);

    protected override bool ShowsOverPopups => true;

    public override bool CanStartStep() => _validPopupIsOpened;

    /// <summary>A tap anywhere continues the text, so that no gift is picked by mistake.</summary>
    protected override void Build(UiNode visualRoot)
    {
        UiNode catcher = visualRoot.AddChild("Tap catcher").Fill();
        catcher.Add<Image>(static image => image.Alpha = 0);
        catcher.Add<Button>().Clicked.Subscribe(_ => CurrentTextBox?.Continue());
    }

    protected override void OnInitializeStep()
    {
        On(PopupManager.OnPopupOpened.Where(ExplainedPopup.IsInstanceOfType), _ =>
        {
            _validPopupIsOpened = true;
            TryToStartStep();
        });
        On(PopupManager.OnPopupClosed.Where(ExplainedPopup.IsInstanceOfType), _ => _validPopupIsOpened = false);
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.Set("Gallery", false, _uiManager.SetGalleryButtonIsVisible);
        Switches.Set("Bonus view", false, _uiManager.SetBonusViewIsVisible);
        Switches.Set("Claim all", false, _uiManager.SetBonusClaimAllIsVisible);
        Say(FirstMessageText, TextBoxPosition.Bottom, then: () =>
            After(PauseBetweenTexts, () => Say(SecondMessageText, TextBoxPosition.Bottom, CompleteStep)));
    }
}
