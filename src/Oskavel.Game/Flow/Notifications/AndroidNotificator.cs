/*
 * Turns a reminder and its message into a notification on the given channel and passes it to the
 * service. Init registers the channel whose id the notifications carry, so it belongs before the
 * first SendNotification.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Notifications;

namespace Oskavel.Game.Flow.Notifications;

/// <summary>Schedules reminders on one notification channel. A desktop's service ignores the channel.</summary>
public sealed class AndroidNotificator(INotificationService service, NotificationChannel channel) : LocalNotificatorBase
{
    public override void SendNotification(LocalNotificationData data, LocalNotificationsSettings.MessageData message)
    {
        // The delay counts from this call: 3600 seconds sent at 10:00 UTC fires at 11:00.
        DateTime fireTime = Runtime.Current.Clock.UtcNow.AddSeconds(data.SecondsFromAppClosed);
        service.Schedule(new LocalNotification(channel.Id, message.Title, message.MessageText, data.SmallIconName, fireTime));
    }

    public override void ClearNotifications() => service.CancelAll();

    public override void Init() => service.RegisterChannel(channel);

    public override bool IsOpenedByNotification() => service.OpenedTheProgram;
}
