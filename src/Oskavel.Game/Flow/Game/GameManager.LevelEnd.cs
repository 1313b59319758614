using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Flow.Game;

/// <summary>How a level ends, and how the player comes back from it to the main menu.</summary>
public sealed partial class GameManager
{
    private IDisposable? _levelEnd;

    /// <summary>Ends the level, as lost unless it is won after all.</summary>
    public void TryLoseGame(Session session, Session.LoseReason loseReason)
    {
        if (!session.CheckCompletion())
        {
            session.SetFail(loseReason);
            _saveManager.SaveCurrentLocation(force: true); // The last save may still wait for the answer to the offer of more tiles.
        }

        GoToResults();
    }

    /// <summary>Stops play. The results show after the camera has gone round the board for a while.</summary>
    public void GoToResults()
    {
        StopPlacing();
        SetGameState(GameStates.LevelEnd);
    }

    private void FollowSessionState(Session session, Session.States state)
    {
        switch (state)
        {
            case Sessions.Session.States.Continued when _tilesHand.Tiles.Count > 0: // Otherwise the slots come with the next tile.
                _gridBehaviour.ChangeMode(GridModes.Creating);
                break;
            case Sessions.Session.States.Lose:
                UpdateBestScore(); // An endless land ends only this way, and its result shows the best score.
                AnalyticsManager.Instance.IncrRestartCount(session.Id, (int)session.LevelType);
                AnalyticsManager.Instance.TrackCityFailed(session.GetResourceCount(SessionResourceTypes.Stars));
                break;
        }
    }

    private void EndLevel(Session session)
    {
        StopPlacing();
        _movingPointsController.LandAll();
        _saveManager.SaveCurrentLocation(force: true);
        UpdateBestScore();
        SetGameState(GameStates.LevelEnd);
        _onLevelResults.Raise(session);
        AnalyticsManager.Instance.TrackCityCompleted(session.GetResourceCount(SessionResourceTypes.Stars));
    }

    /// <summary>The winning stars take a moment to land, in which the player may have put the next tile on a slot.</summary>
    private void StopPlacing()
    {
        CancelGameHexManipulation();
        SetCreateMode(CreateModes.None);
    }

    /// <summary>Some time after a level has ended, its results show, or the player stays and builds on.</summary>
    private void FinishLevelEnd()
    {
        if (_session.Value is { } session && session.IsStayOnLevelModeEnabled())
        {
            if (session.State.Value == Sessions.Session.States.Win)
            {
                SetGameState(GameStates.Game);
                session.SetState(Sessions.Session.States.Continued);
                return;
            }

            AnalyticsManager.Instance.TrackCityEnded();
        }

        SetGameState(GameStates.LevelResults);
    }
}
