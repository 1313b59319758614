/*
 * Checks waits on Signal, AsyncSemaphore and frames, and how a token ends them. The flows are
 * started without being awaited and run up to their first wait. Raise, Release and Cancel then
 * resume them inside the call, so the tests can check _heard right away without stepping the game.
 */
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;

namespace Oskavel.Engine.Tests.Streams;

public sealed class WaitingTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];
    private readonly CancellationTokenSource _stop = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A flow that waits again while Raise is waking it is left for the next Raise. The third Raise
    /// finds nobody waiting and changes nothing.
    /// </summary>
    [Fact]
    public void A_signal_wakes_its_waiters_inside_the_call_in_the_order_in_which_they_came()
    {
        var signal = new Signal();
        foreach (string name in (string[])["a", "b", "c"])
            _ = Flow(name);
        signal.Raise();
        _heard.ShouldBe(["a", "b", "c"]);
        signal.Raise();
        signal.Raise();
        _heard.ShouldBe(["a", "b", "c", "a again", "b again", "c again"]);

        async Task Flow(string name)
        {
            await signal.WaitAsync();
            _heard.Add(name);
            await signal.WaitAsync(_stop.Token);
            _heard.Add($"{name} again");
        }
    }

    [Fact]
    public void A_cancelled_token_ends_every_kind_of_wait_in_the_order_in_which_they_began()
    {
        var signal = new Signal();
        var taken = new AsyncSemaphore(0);
        _ = Flow("signal", signal.WaitAsync);
        _ = Flow("frame", Wait.NextFrame);
        _ = Flow("lock", taken.WaitAsync);
        _ = Flow("signal 2", signal.WaitAsync);
        // This wait has a token of its own, so cancelling _stop must leave it in the queue until
        // the signal is raised.
        Task other = signal.WaitAsync(new CancellationTokenSource().Token);

        _stop.Cancel();
        _heard.ShouldBe(["signal", "frame", "lock", "signal 2"]);
        // The cancelled waiter no longer stands in line, so the released place stays free instead
        // of going to it.
        taken.Release();
        taken.FreePlaces.ShouldBe(1);
        other.IsCompleted.ShouldBeFalse();
        signal.Raise();
        other.IsCompletedSuccessfully.ShouldBeTrue();

        async Task Flow(string name, Func<CancellationToken, Task> wait)
        {
            try
            {
                await wait(_stop.Token);
            }
            catch (OperationCanceledException)
            {
                _heard.Add(name);
                // With a token that is already cancelled, the wait comes back cancelled at once.
                wait(_stop.Token).IsCanceled.ShouldBeTrue();
            }
        }
    }

    /// <summary>
    /// A release hands the place to the next waiter. The third has been cancelled, so the second
    /// release lets the fourth in; the last finds nobody and leaves one place free.
    /// </summary>
    [Fact]
    public void A_lock_lets_flows_in_one_by_one_inside_the_call_that_releases_it()
    {
        var door = new AsyncSemaphore(1);
        Task[] flows = [door.WaitAsync(), door.WaitAsync(), door.WaitAsync(_stop.Token), door.WaitAsync()];
        Entered().ShouldBe([true, false, false, false]);
        door.Release();
        Entered().ShouldBe([true, true, false, false]);
        _stop.Cancel();
        door.Release();
        Entered().ShouldBe([true, true, false, true]);
        door.Release();
        door.FreePlaces.ShouldBe(1);

        bool[] Entered() => [.. flows.Select(flow => flow.IsCompletedSuccessfully)];
    }
}
