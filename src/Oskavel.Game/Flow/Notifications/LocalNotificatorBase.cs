namespace Oskavel.Game.Flow.Notifications;

/// <summary>Hands the game's reminders to one kind of system.</summary>
public abstract class LocalNotificatorBase
{
    public abstract void SendNotification(LocalNotificationData data, LocalNotificationsSettings.MessageData message);

    public abstract void ClearNotifications();

    public abstract void Init();

    public abstract bool IsOpenedByNotification();
}
