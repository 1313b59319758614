/*
 * Checks when the loading screen covers the game, what it shows and when it leaves. Show passes on
 * to LoadingManager and hands back its task, and the tests play the game by exact spans to look
 * just before and just after a limit. Coverage is judged by whether the interface lies over an
 * arbitrary point. Further tests cover the bar, the support button, the wait for the player's
 * progress, and calls that overtake one another.
 */
using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Flow.Shell.LoadingScreens;

namespace Oskavel.Game.Tests.Flow.Shell;

public sealed class LoadingTests : IDisposable
{
    private static readonly Vector2 AnyPlace = new(200, 200);

    private readonly TestGame _game = new();
    /// <summary>
    /// Fields are set in the order in which they stand, so the instance is fetched once the test
    /// game exists.
    /// </summary>
    private readonly LoadingManager _loading = LoadingManager.Instance;
    private readonly ReactiveValue<float> _progress = new();

    public void Dispose() => _game.Dispose();

    private GameLoadingScreen Screen => _game.Runtime.World.Require<GameLoadingScreen>();

    private bool IsCovered => Interface.IsOver(AnyPlace);

    /// <summary>
    /// Progress is given only for showing. Some tests drop the task on purpose and just play on.
    /// </summary>
    private Task Show(bool show, CancellationToken token = default) =>
        _loading.ShowLoadingScreen(show, show ? _progress : null, token);

    [Fact]
    public void It_comes_in_a_second_and_stays_long_enough_to_be_seen_also_while_the_game_stands_still()
    {
        // Game time stands still from here on, so the fades have to run on a time of their own.
        _game.Runtime.Clock.Scale = 0;
        IsCovered.ShouldBeFalse();
        Task shown = Show(true);
        // The screen catches the pointer at once, although its coming in takes a second.
        IsCovered.ShouldBeTrue();
        _loading.InProgress.Value.ShouldBeTrue();
        _game.Play(0.9f);
        shown.IsCompleted.ShouldBeFalse();
        _game.Play(0.2f);
        shown.IsCompleted.ShouldBeTrue();
        _loading.InProgress.Value.ShouldBeFalse();

        // Asked for at about 1.1 seconds, so the end is due at 2.5: the checks fall at 2.4 and
        // 2.6.
        Task hidden = Show(false);
        _game.Play(1.3f); // Until 1.5 seconds it stays, and a second more it takes to go.
        hidden.IsCompleted.ShouldBeFalse();
        IsCovered.ShouldBeTrue();
        _game.Play(0.2f);
        hidden.IsCompleted.ShouldBeTrue();
        IsCovered.ShouldBeFalse();
        _loading.Camera.IsOn.ShouldBeFalse();
    }

    [Fact]
    public void The_bar_begins_at_nothing_and_never_goes_back()
    {
        // Left over from earlier loading; the bar must not start from it.
        _progress.Value = 0.7f;
        Show(true);
        Screen.ProgressText.Text.ShouldBe("0%");
        // Percentages are rounded up, so 0.001 shows 1% and 0.421 shows 43%. The fall to 0.2
        // leaves 43% standing.
        foreach ((float progress, string shown) in new[] { (0.001f, "1%"), (0.421f, "43%"), (0.2f, "43%"), (1f, "100%") })
        {
            _progress.Value = progress;
            Screen.ProgressText.Text.ShouldBe(shown);
        }

        Screen.ProgressFilling.AnchorMax.X.ShouldBe(1);
    }

    [Fact]
    public void The_support_button_comes_when_loading_is_slow_and_stays_until_the_screen_begins_to_go()
    {
        Show(true);
        // The button appears somewhere between 4 and 7 seconds.
        _game.Play(4);
        Screen.SupportButton.Object.IsActive.ShouldBeFalse();
        _game.Play(3);
        Screen.SupportButton.Object.IsActive.ShouldBeTrue();
        Screen.SupportPanel.IsActive.ShouldBeFalse();

        _game.Tap("Loading support");
        Screen.SupportPanel.IsActive.ShouldBeTrue("The publisher has no support page.");
        Screen.SupportNote.Text.ShouldStartWith("If something went wrong");
        Screen.SupportNote.Text.ShouldEndWith(_game.Runtime.PlayerData.PathOf("log.txt"));

        Show(false);
        // After 0.2 seconds the screen still covers the game, but its button and the open panel
        // have already gone.
        _game.Play(0.2f);
        IsCovered.ShouldBeTrue();
        (Screen.SupportButton.Object.IsActive, Screen.SupportPanel.IsActive).ShouldBe((false, false));
    }

    [Theory]
    [InlineData(false, "I'm waiting for the file with your progress.")]
    [InlineData(true, "I'm still saving your progress.")]
    public void It_says_when_the_start_or_the_end_waits_for_the_players_progress(bool isEnd, string text)
    {
        if (isEnd)
            OskavelGame.WaitToEnd(_game.Runtime);
        else
            OskavelGame.WaitToBegin(_game.Runtime);
        // Eight seconds is longer than the support button needs in the test above, so its absence
        // here isn't a matter of time.
        _game.Play(8);
        IsCovered.ShouldBeTrue();
        _game.Runtime.World.FindAll<Label>().ShouldContain(label => label.Text.StartsWith(text));
        _game.Runtime.World.FindAll<Button>().ShouldBeEmpty("nothing can be done here");
    }

    [Fact]
    public void Whoever_asks_last_decides()
    {
        Show(true);
        _game.Play(2);
        using var first = new CancellationTokenSource();
        // The screen has stood for 2 seconds, so it starts to leave at once and is caught halfway
        // by the cancellation.
        Task leaving = Show(false, first.Token);
        _game.Play(0.4f);
        first.Cancel();
        Show(true);
        _game.Play(3);
        // The cancelled call must still finish, or whoever awaits it would hang.
        leaving.IsCompleted.ShouldBeTrue();
        IsCovered.ShouldBeTrue();
        _loading.Camera.IsOn.ShouldBeTrue();
        _loading.InProgress.Value.ShouldBeFalse();

        Show(false, first.Token); // This call is no longer awaited.
        // The token was cancelled before the call, so the screen stays; the error line this leaves
        // has to be announced, and only the next call hides the screen.
        _game.ExpectErrors("cancellation handled");
        _game.Play(3);
        IsCovered.ShouldBeTrue();
        Show(false);
        _game.Play(3);
        IsCovered.ShouldBeFalse();
    }
}
