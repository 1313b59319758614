using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Flow.Notifications;

public sealed class LocalNotificationConfig : ManagerConfigBase
{
    /// <summary>Counts only without the publisher SDK.</summary>
    public bool IsEnable { get; set; } = true;

    public string AndroidGameChannelID { get; set; } = "main";
    public string AndroidGameChannelName { get; set; } = "Game Channel";
    public string AndroidGameChannelDescription { get; set; } = "Main Game Notifications";
    public string IOSCategoryIdentifier { get; set; } = "main";
    public string IOSThreadIdentifier { get; set; } = "Game Thread";

    /// <summary>Counts only without the publisher SDK.</summary>
    public LocalNotificationsSettings Settings { get; set; } = new();

    public bool IsManagerEnable() => Remote?.game_local_notification_enable.IsOn() ?? IsEnable;

    /// <summary>With the publisher SDK in use, an empty or unreadable remote text returns null, not the authored settings.</summary>
    public LocalNotificationsSettings? GetConfig() => QuendleExt.IsQuendleEnabled
        ? RemoteRecords.Read<LocalNotificationsSettings>(QuendleExt.GetQuendleGameConfig().game_notification_config)
        : Settings;
}
