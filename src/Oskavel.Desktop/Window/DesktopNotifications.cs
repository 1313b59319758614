using System.Runtime.InteropServices;
using Oskavel.Engine.App;
using Oskavel.Engine.Notifications;
using SDL;
using static SDL.SDL3;

namespace Oskavel.Desktop.Window;

/// <summary>Shows a notification in the desktop's own way.</summary>
internal static class DesktopNotifications
{
    public static void Show(LocalNotification notification)
    {
        SDL_PropertiesID properties = SDL_CreateProperties();
        SDL_SetStringProperty(properties, "SDL.notification.title", notification.Title);
        SDL_SetStringProperty(properties, "SDL.notification.message", notification.Text);
        if (ShowWithProperties(properties) == 0)
            Log.Warning($"The desktop did not show a notification: {SDL_GetError()}");
        SDL_DestroyProperties(properties);
    }

    /// <summary>The native library has this function, but its C# binding doesn't. Returns 0 on failure.</summary>
    [DllImport("SDL3", EntryPoint = "SDL_ShowNotificationWithProperties")]
    private static extern uint ShowWithProperties(SDL_PropertiesID properties);
}
