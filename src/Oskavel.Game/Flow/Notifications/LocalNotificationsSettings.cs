namespace Oskavel.Game.Flow.Notifications;

/// <summary>When the player is reminded, and with which texts. The remote setting <c>game_notification_config</c> has this form.</summary>
public sealed class LocalNotificationsSettings
{
    public List<LocalNotificationData> Notifications { get; set; } = [];

    /// <summary>Each reminder takes one of these at random.</summary>
    public List<MessageData> MessageDatas { get; set; } = [];

    /// <summary>Shown as it stands, without localisation.</summary>
    public sealed class MessageData
    {
        public string Title { get; set; } = "";
        public string MessageText { get; set; } = "";
    }
}
