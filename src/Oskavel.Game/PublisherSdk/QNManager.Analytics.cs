namespace Oskavel.Game.PublisherSdk;

public sealed partial class QNManager
{
    public void TrackEvent(
        string eventName, string? tag, long param1, long param2, long param3, string? extra1, string? extra2, string? context = null) =>
        Bridge.TrackEvent(eventName, param1, param2, param3, 0, extra1, extra2, tag, context);

    /// <summary>
    /// Handles every error inside the SDK: logs it and reports it to the publisher, and never passes it to the game.
    /// </summary>
    public void HandleError(string message, string extra)
    {
        QuendleDebug.LogError(message);
        TrackEvent("qn_exception", "", 0, 0, 0, message, extra);
    }
}
