/*
 * Passes each wait to the FrameWaits of the Runtime that is current at the time of the call, whose
 * frame steps then complete the returned task.
 */
using Oskavel.Engine.App;

namespace Oskavel.Engine.Timing;

/// <summary>Waits of the running game, for flows: <c>await Wait.Seconds(2)</c>.</summary>
public static class Wait
{
    private static FrameWaits Waits => Runtime.Current.Waits;

    public static Task NextFrame(CancellationToken token = default) => Waits.NextFrame(token);
    public static Task Frames(int count, CancellationToken token = default) => Waits.Frames(count, token);
    public static Task EndOfFrame(CancellationToken token = default) => Waits.EndOfFrame(token);
    public static Task Until(Func<bool> condition, CancellationToken token = default) => Waits.Until(condition, token);
    /// <summary>
    /// Counts game time, so it stands still while the clock's scale is 0; RealSeconds goes on.
    /// </summary>
    public static Task Seconds(float seconds, CancellationToken token = default) => Waits.Seconds(seconds, false, token);
    public static Task RealSeconds(float seconds, CancellationToken token = default) => Waits.Seconds(seconds, true, token);
}
