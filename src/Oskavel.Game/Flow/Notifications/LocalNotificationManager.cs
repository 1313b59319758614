using Oskavel.Engine.App;
using Oskavel.Engine.Notifications;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Flow.Notifications;

/// <summary>Schedules reminders when the player leaves, and cancels them when the player comes back.</summary>
public sealed class LocalNotificationManager : ManagerBase<LocalNotificationConfig>
{
    /// <summary>Null while notifications are switched off.</summary>
    private LocalNotificatorBase? _notificator;

    protected override void OnWake()
    {
        base.OnWake();
        if (!Config.IsManagerEnable() || Runtime.Current.Notifications is not { } service)
            return;

        _notificator = new AndroidNotificator(
            service, new NotificationChannel(Config.AndroidGameChannelID, Config.AndroidGameChannelName, Config.AndroidGameChannelDescription));
        Runtime.Current.Events.Focused += OnFocused;
        Runtime.Current.Events.Quitting += SetNotification;
    }

    protected override void OnStart()
    {
        if (_notificator == null)
            return;

        _notificator.Init();
        _notificator.ClearNotifications(); // A start is a return too, and raises no focus event.
        if (_notificator.IsOpenedByNotification())
            AnalyticsManager.Instance.TrackOpenedByNotification();
    }

    protected override void OnDestroy()
    {
        Runtime.Current.Events.Focused -= OnFocused;
        Runtime.Current.Events.Quitting -= SetNotification;
        base.OnDestroy();
    }

    private void OnFocused(bool isFocused)
    {
        if (isFocused)
            _notificator!.ClearNotifications();
        else
            SetNotification();
    }

    /// <summary>Replaces the scheduled reminders, so that losing the focus and then quitting doesn't double them.</summary>
    private void SetNotification()
    {
        _notificator!.ClearNotifications();
        if (Config.GetConfig() is not { MessageDatas.Count: > 0 } settings)
            return;

        foreach (LocalNotificationData data in settings.Notifications.Where(data => data.SecondsFromAppClosed > 0))
            _notificator.SendNotification(data, settings.MessageDatas.RandomElement()!);
    }
}
