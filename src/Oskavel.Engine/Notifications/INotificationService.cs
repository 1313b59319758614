namespace Oskavel.Engine.Notifications;

/// <summary>Shows messages outside the game's window at a later time.</summary>
public interface INotificationService
{
    /// <summary>Whether the player started the program by tapping a notification.</summary>
    bool OpenedTheProgram { get; }

    void RegisterChannel(NotificationChannel channel);

    void Schedule(LocalNotification notification);

    /// <summary>Cancels all that have not been shown, also those that an earlier run has scheduled.</summary>
    void CancelAll();
}
