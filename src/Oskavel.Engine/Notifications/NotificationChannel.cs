namespace Oskavel.Engine.Notifications;

/// <summary>A kind of notification that the player can switch off in the system's settings, where it shows under its name.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description);
