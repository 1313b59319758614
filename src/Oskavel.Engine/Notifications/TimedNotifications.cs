namespace Oskavel.Engine.Notifications;

/// <summary>
/// For systems that have no channels and keep no schedule for a program. The program asks it regularly to show what is due, so
/// what is still pending when the program ends is never shown.
/// </summary>
public sealed class TimedNotifications(Action<LocalNotification> show) : INotificationService
{
    private readonly List<LocalNotification> _pending = [];

    public bool OpenedTheProgram => false;

    public void RegisterChannel(NotificationChannel channel)
    {
    }

    public void Schedule(LocalNotification notification) => _pending.Add(notification);

    public void CancelAll() => _pending.Clear();

    public void ShowDue(DateTime utcNow)
    {
        for (int i = 0; i < _pending.Count; i++)
        {
            if (_pending[i].FireTime > utcNow)
                continue;

            show(_pending[i]);
            _pending.RemoveAt(i--);
        }
    }
}
