/*
 * Checks the helpers for reactive collections, tasks and identifiers. The flow tests look at task
 * states straight after each call, so they also require that a freed place or a failure is passed
 * on synchronously. The TestGame collects what is logged.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using R3;

namespace Oskavel.Game.Tests.Core;

public sealed class FlowHelperTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void One_key_of_a_map_can_be_watched()
    {
        var map = new ReactiveMap<string, int> { ["a"] = 1 };
        var heard = new List<string>();
        // The value present at subscription is not sent. Removal is heard as the default 0, but
        // neither Clear nor Dispose is heard, so no "end" appears.
        map.ObserveKeyValue("a").Subscribe(value => heard.Add($"{value}"), _ => heard.Add("end"));
        map["a"] = 7;
        map["b"] = 8;
        map.Remove("a");
        map.Add("a", 5);
        map.Clear();
        map.Dispose();
        heard.ShouldBe(["7", "0", "5"]);
    }

    [Fact]
    public void A_list_is_refilled_also_from_itself()
    {
        var list = new ReactiveList<int> { 1, 2, 3 };
        // The source is a lazy query over the list itself, so it has to be read out before the
        // list is cleared. A null source just empties it.
        ReactiveHelper.SyncCollection(list, list.Where(x => x > 1));
        list.ShouldBe([2, 3]);
        ReactiveHelper.SyncCollection(list, null);
        list.ShouldBeEmpty();
    }

    [Fact]
    public async Task Modal_flows_pass_one_by_one_and_a_cancelled_one_holds_nothing()
    {
        var door = new AsyncSemaphore(1);
        using var stop = new CancellationTokenSource();
        Task<IDisposable> first = door.WaitAsyncModal();
        Task<IDisposable> cancelled = door.WaitAsyncModal(stop.Token);
        Task<IDisposable> second = door.WaitAsyncModal();
        first.IsCompletedSuccessfully.ShouldBeTrue();
        // A cancelled wait does not throw; it still yields something to dispose, which must free
        // no place, or the second flow would enter beside the first.
        stop.Cancel();
        (await cancelled).Dispose();
        second.IsCompleted.ShouldBeFalse();

        (await first).Dispose();
        // Disposing the first holder hands its place over at once. Disposing it again must change
        // nothing, since the place now belongs to the second flow.
        second.IsCompletedSuccessfully.ShouldBeTrue();
        (await first).Dispose();
        door.FreePlaces.ShouldBe(0);
        (await second).Dispose();
        door.FreePlaces.ShouldBe(1);
    }

    [Fact]
    public void A_cancelled_wait_ends_quietly_and_any_other_error_is_passed_on()
    {
        TaskUtils.SkipCancelException(Task.FromCanceled(new CancellationToken(true))).IsCompletedSuccessfully.ShouldBeTrue();
        Task failed = TaskUtils.SkipCancelException(Task.FromException(new ArgumentException()));
        failed.Exception!.InnerException.ShouldBeOfType<ArgumentException>();
    }

    [Fact]
    public void The_error_of_a_flow_that_nobody_awaits_is_logged()
    {
        var source = new TaskCompletionSource();
        TaskUtils.AvoidUnobserved(source.Task);
        // Cancellation is no error here: the single logged line comes from the failing source,
        // which was still pending when it was handed over.
        TaskUtils.AvoidUnobserved(Task.FromCanceled(new CancellationToken(true)));
        source.SetException(new ArgumentException("lost"));
        _game.Lines.ShouldHaveSingleItem().Level.ShouldBe(LogLevel.Exception);
        _game.TakeExceptions()[0].ShouldContain("lost");
    }

    /// <summary>
    /// Only the last capital of a row starts a word with what precedes it split off once: "ABC"
    /// gives "A BC". Digits stay together and an underscore becomes a space.
    /// </summary>
    [Theory]
    [InlineData("MyFeatureName_2", "My Feature Name 2")]
    [InlineData("ABC", "A BC")]
    [InlineData("Level10", "Level 10")]
    [InlineData("", "")]
    public void Identifiers_read_as_words(string identifier, string expected) => identifier.Camelback().ShouldBe(expected);
}
