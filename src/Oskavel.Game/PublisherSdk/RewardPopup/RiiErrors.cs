namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>Failures of the offer are logged and reported to the publisher, and never reach the game.</summary>
internal static class RiiErrors
{
    public static void Report(string logLine, string subject, string details)
    {
        QuendleDebug.LogError(logLine);
        QNManager.Instance.TrackEvent("qn_rii_error", "", 0, 0, 0, subject, details);
    }
}
