namespace Oskavel.Engine.Notifications;

/// <param name="SmallIcon">The name of an icon that the system knows.</param>
/// <param name="FireTime">In UTC.</param>
public sealed record LocalNotification(string ChannelId, string Title, string Text, string SmallIcon, DateTime FireTime);
