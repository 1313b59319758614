/*
 * Waits for the button that leads on from a won level, then lights it and explains it. Each change
 * of session forgets the old button and listens to those of the new one; a button that reports
 * itself shown is kept in _shownButton and prompts an attempt to start. The step completes when
 * its text is done or the game reaches LevelEnd.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Shows the way on when the player stays in a level that they have just won.</summary>
public sealed class NextLevelTutorialStep : TutorialStep
{
    private readonly SerialDisposable _buttonSubscription = new();

    /// <summary>Null until the button has arrived in the present session.</summary>
    private NextLevelComponent? _shownButton;

    public string NextLevelTutorialLocalizationCode { get; init; } = "tutorial_next_level";

    protected override bool NeedsTiles => false;

    protected override bool IsLightForUse => true;

    /// <summary>
    /// The session must exist and must not have been complete before.
    /// </summary>
    public override bool CanStartStep() => IsPlaying && _shownButton != null && _gameManager.Session.Value is { WasComplete: false };

    protected override void OnInitializeStep()
    {
        _buttonSubscription.AddTo(_compositeDisposable);
        CompleteOn(_gameManager.GameState.Where(static state => state == GameStates.LevelEnd)); // The lit button was pressed.
        On(_gameManager.Session, session =>
        {
            // A button of the former session must not satisfy CanStartStep.
            _shownButton = null;
            List<NextLevelComponent> buttons = session == null ? [] : Runtime.Current.World.FindAll<NextLevelComponent>(includeInactive: true);
            // The assignment also ends the subscriptions to the former buttons. With no session
            // the list is empty, so nothing is raised.
            _buttonSubscription.Disposable = buttons.Select(button => button.ButtonShown.Select(_ => button)).Merge().Subscribe(button =>
            {
                _shownButton = button;
                TryToStartStep();
            });
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Highlight(_shownButton!.Center);
        Say(NextLevelTutorialLocalizationCode, then: CompleteStep);
    }
}
