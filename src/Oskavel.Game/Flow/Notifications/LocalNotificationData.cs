namespace Oskavel.Game.Flow.Notifications;

/// <summary>One reminder to come back.</summary>
public sealed class LocalNotificationData
{
    /// <summary>The delay after the player has left. With 0 or less the reminder is skipped.</summary>
    public int SecondsFromAppClosed { get; set; }

    public string SmallIconName { get; set; } = "";

    /// <summary>Part of the settings' form; not shown.</summary>
    public string LargeIconName { get; set; } = "";
}
