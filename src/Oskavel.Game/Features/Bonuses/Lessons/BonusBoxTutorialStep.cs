using Oskavel.Engine.Numerics;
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
    /// <summary>Null while no choice is open.</summary>
    private BonusSelectionPopupBase? _choice;

    /// <summary>Lets a tap beside the gifts continue the text. The gifts themselves can be taken at any time.</summary>
    private Spotlights _tapCatcher = null!;

    protected override Type ExplainedPopup => typeof(BonusSelectionPopupBase);

    protected override bool ShowsOverPopups => true;

    protected override bool NeedsTiles => false;

    public override bool CanStartStep() => _choice != null;

    protected override void Build(UiNode visualRoot)
    {
        UiNode catcher = visualRoot.AddChild("Tap catcher").Fill();
        _tapCatcher = catcher.Add(new Spotlights { Color = Color.Clear, Smoothness = 0.5f }); // At 1 it would take no taps.
        catcher.Add<Button>().Clicked.Subscribe(_ => CurrentTextBox?.Continue());
    }

    protected override void OnInitializeStep()
    {
        On(PopupManager.OnPopupOpened.Where(ExplainedPopup.IsInstanceOfType), popup =>
        {
            _choice = (BonusSelectionPopupBase)popup;
            TryToStartStep();
        });
        On(PopupManager.OnPopupClosed.Where(ExplainedPopup.IsInstanceOfType), _ =>
        {
            _choice = null;
            TryToStopStep();
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.Set("Gallery", false, _uiManager.SetGalleryButtonIsVisible);
        Switches.Set("Bonus view", false, _uiManager.SetBonusViewIsVisible);
        Switches.Set("Claim all", false, _uiManager.SetBonusClaimAllIsVisible);
        _tapCatcher.Bright.Clear();
        _tapCatcher.Bright.AddRange(_choice!.Object.GetAllInChildren<Button>().Select(static gift => gift.Node));
        _choice!.OnTaken.Subscribe(_ => CompleteStep()).AddTo(_runDisposable);
        Say(DescribeKinds(_choice.GetCurrentBonuses()), TextBoxPosition.Bottom, then: () =>
            After(MessagePause, () => Say("tutorial_bonus_choice", TextBoxPosition.Bottom, CompleteStep)));
    }

    /// <summary>The code of the text that fits what is offered.</summary>
    private static string DescribeKinds(IReadOnlyList<Bonus> offer)
    {
        int lasting = offer.Count(static bonus => bonus is Booster);
        return lasting == offer.Count ? "tutorial_bonus_lasting" : lasting == 0 ? "tutorial_bonus_at_once" : "tutorial_bonus_kinds";
    }
}
