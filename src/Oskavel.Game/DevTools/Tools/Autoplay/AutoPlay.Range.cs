using Oskavel.Engine.App;
using Oskavel.Engine.Timing;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

// A range of main levels. It wipes the saved levels. A level that is lost holds it up until the bot is stopped.
public sealed partial class AutoPlay
{
    private AutoPlayReporter? _reporter;

    /// <summary>However the range ends, the bot stops and shows what it has recorded.</summary>
    private async Task AutoPlayLevelRangeRoutine(CancellationToken token)
    {
        try
        {
            await PlayRange(token);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error); // Here, so that it is still in the report.
        }
        finally
        {
            Stop();
            await ShowReport();
        }
    }

    private async Task PlayRange(CancellationToken token)
    {
        if (Settings.FindRangeFault() is { } fault)
        {
            Log.Warning(fault);
            return;
        }

        await GoToMainMenu(token);
        _levelsManager.UnlockLevelsUpTo(Settings.StartLevel - 1);
        _reporter = Object.Add(new AutoPlayReporter(_moves));
        for (int level = Settings.StartLevel; Settings.EndLevel < 1 || level <= Settings.EndLevel; level++)
            await PlayLevel(level - 1, token);
    }

    private async Task PlayLevel(int id, CancellationToken token)
    {
        Session? before = _gameManager.Session.Value;
        _gameManager.StartLevel(LevelTypes.Main, id, "");
        await Wait.Until(() => _gameManager.Session.Value is { State.Value: not Session.States.Starting } now && now != before, token);
        Session session = _gameManager.Session.Value!;
        _sessionCompositeDisposable.Clear();
        StartLevelRoutine();
        await Wait.Until(() => session.IsComplete.Value, token);

        await Wait.Seconds(0.5f, token);
        if (session == _gameManager.Session.Value)
            _gameManager.SetGameState(GameStates.LevelEnd);
        await Wait.Seconds(1, token);
        _gameManager.ReceiveSessionReward(session.RewardData, session.LevelType, session.Id, rewardIncreased: false);
        await Wait.Seconds(2, token);
        await GoToMainMenu(token);
        await Wait.Seconds(1, token);
    }

    private async Task GoToMainMenu(CancellationToken token)
    {
        if (_gameManager.GameState.Value == GameStates.MainMenu)
            return;

        _gameManager.ExitToMainMenu("");
        await Wait.Until(() => _gameManager.GameState.Value == GameStates.MainMenu, token);
    }

    /// <summary>A bot that is destroyed with its scene has nowhere to show it.</summary>
    private async Task ShowReport()
    {
        if (_reporter is { IsDestroyed: false } && !IsDestroyed)
            AutoPlayReportWindow.Open(await _reporter.PublishReport());
    }
}
