/*
 * Drives R3's frame-based work items from the current Runtime's hooks. Each registered item gets
 * its own Tick, which runs once per hook call until MoveNext returns false. An exception is logged
 * and leaves the item registered.
 */
using Oskavel.Engine.App;
using R3;

namespace Oskavel.Engine.Streams;

/// <summary>Lets streams tick with the frames of the game that runs on their thread.</summary>
internal sealed class StreamFrameProvider(bool isAfterHooks) : FrameProvider
{
    public override long GetFrameCount() => Runtime.Current.Clock.Frame;

    public override void Register(IFrameRunnerWorkItem item)
    {
        Runtime runtime = Runtime.Current;
        if (isAfterHooks)
            runtime.AfterHooks += Tick;
        else
            runtime.BeforeHooks += Tick;

        void Tick()
        {
            try
            {
                using (new Notification())
                {
                    if (item.MoveNext(runtime.Clock.Frame))
                        return;
                }
            }
            catch (Exception error)
            {
                Log.Exception(error);
                return;
            }

            // Tick sits on only one of these hooks; removing it from the other changes nothing.
            runtime.BeforeHooks -= Tick;
            runtime.AfterHooks -= Tick;
        }
    }
}
