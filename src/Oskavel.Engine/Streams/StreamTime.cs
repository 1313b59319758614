using System.Runtime.CompilerServices;
using R3;

namespace Oskavel.Engine.Streams;

/// <summary>
/// The clocks of R3's timed operators. By default they run on game time and tick before the per-frame hooks, always on the main
/// thread: <c>value.Delay(span)</c>, or <c>value.Delay(span, StreamTime.Real)</c> to keep running while game time is stopped.
/// </summary>
public static class StreamTime
{
    public static TimeProvider Game { get; } = new StreamTimeProvider(isRealTime: false);
    public static TimeProvider Real { get; } = new StreamTimeProvider(isRealTime: true);
    public static FrameProvider BeforeHooks { get; } = new StreamFrameProvider(isAfterHooks: false);
    public static FrameProvider AfterHooks { get; } = new StreamFrameProvider(isAfterHooks: true);

    // R3 reads its settings on subscription, so ours must be set before the first subscription.
#pragma warning disable CA2255
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void SetUp()
    {
        ObservableSystem.RegisterUnhandledExceptionHandler(Notification.Collect);
        ObservableSystem.DefaultTimeProvider = Game;
        ObservableSystem.DefaultFrameProvider = BeforeHooks;
    }
}
