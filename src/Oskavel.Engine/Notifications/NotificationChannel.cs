namespace Oskavel.Engine.Notifications;

/// <summary>A kind of notification that the player can switch off in the system's settings, where it shows under its name.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description)
{
    /// <summary>From 0, never shown, to 4, shown over other programs.</summary>
    public int Importance { get; init; } = 3;
}
