using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.ViewManager;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

// What the bot does with popups and lessons.
public sealed partial class AutoPlay
{
    /// <summary>A count, because finishing one step may start the next.</summary>
    private int _processingTutorials;

    /// <summary>The first one that fits a popup decides.</summary>
    private IEnumerable<PopupAnswer> Answers =>
    [
        .. _moves.SelectMany(moves => moves.Answers),
        PopupAnswer.For<LevelEndAdsPopup>(offer => Launch(TakeRevive(offer))),
        PopupAnswer.Choosing<ConfirmPopup>(() => Settings.AutoConfirm ? true : null),
        PopupAnswer.Choosing<TilesAddPopup>(() => true),
        PopupAnswer.Choosing<LevelCompletePopup>(() => Settings.AutoGetLevelReward switch { 1 => false, 2 => true, _ => null }),
        PopupAnswer.Closing<BiomeUnlockPopup>(),
    ];

    private void ProcessView(View view)
    {
        if (Answers.FirstOrDefault(answer => answer.PopupType.IsInstanceOfType(view)) is { } known)
        {
            known.Give(view);
            return;
        }

        // This also agrees to a purchase, which is harmless only because the store charges no money.
        GameDebug.Log("Unhandled popup opened");
        (view as IResultSender<bool>)?.CloseWithResult(true);
    }

    /// <summary>The revive is counted when its popup has closed. The count is reset after that, so that revives never run out.</summary>
    private async Task TakeRevive(LevelEndAdsPopup offer)
    {
        if (!Settings.AutoGetReviveTiles)
            return;

        Session? session = _gameManager.Session.Value;
        offer.CloseWithResult(true);
        await Wait.Until(() => !_gameManager.IsReviveInProcess, _cancellationTokenSource.Token);
        session?.DebugResetContinuesCount();
    }

    private async Task ProcessTutorialStep(TutorialStep step, CancellationToken token)
    {
        _processingTutorials++;
        try
        {
            await Wait.Seconds(MathF.Max(1, Config.ReadingTime), token);
            while (step.Alive() && !step.Completed)
            {
                if (step.CurrentTextBox is { IsHidden: false } textBox)
                    textBox.Hide();
                else
                    step.CompleteStep();
                await Wait.Seconds(Config.ReadingTime, token);
            }
        }
        finally
        {
            _processingTutorials--;
        }
    }
}
