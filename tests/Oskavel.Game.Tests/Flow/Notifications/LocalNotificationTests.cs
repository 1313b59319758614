/*
 * Checks which reminders are scheduled when the player leaves the game and which are cancelled
 * when they return. The constructor puts a notification service into the runtime that collects
 * what it shows in a list, and Start launches the game with a remote configuration. Tests then
 * raise focus and quit events and ask the service what is due at a later time, without moving the
 * game's clock.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Notifications;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Flow.Notifications;

public sealed class LocalNotificationTests : IDisposable
{
    /// <summary>
    /// The entry with 0 seconds yields no reminder, so only two of the three are expected, after
    /// 3600 and 86400 seconds.
    /// </summary>
    private const string ThreeReminders = """
        {
          "Notifications": [{ "SecondsFromAppClosed": 3600 }, { "SecondsFromAppClosed": 0 }, { "SecondsFromAppClosed": 86400 }],
          "MessageDatas": [{ "Title": "Come back", "MessageText": "The land is waiting." }]
        }
        """;

    private readonly TestGame _game = new();
    private readonly List<LocalNotification> _shown = [];
    private readonly TimedNotifications _service;

    public LocalNotificationTests() => _game.Runtime.Notifications = _service = new TimedNotifications(_shown.Add);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_reminder_shows_once_at_its_time_however_the_player_left()
    {
        Start(ThreeReminders);
        // Losing focus and quitting both happen here, and together they must not schedule a
        // reminder twice.
        _game.Runtime.Events.Focus(false);
        _game.Runtime.Events.Quit();

        ShownAfter(3599).ShouldBe(0);
        ShownAfter(3600).ShouldBe(1);
        ShownAfter(1_000_000).ShouldBe(2);
        _shown.ShouldAllBe(shown => shown.Title == "Come back" && shown.Text == "The land is waiting." && shown.ChannelId == "main");
    }

    [Fact]
    public void Coming_back_cancels_the_reminders_also_those_of_an_earlier_run()
    {
        // Scheduled before the game starts, so only the start itself can have cancelled it.
        _service.Schedule(new LocalNotification("main", "Of an earlier run", "", "", _game.Runtime.Clock.UtcNow.AddHours(1)));
        Start(ThreeReminders);
        ShownAfter(1_000_000).ShouldBe(0);

        _game.Runtime.Events.Focus(false);
        _game.Runtime.Events.Focus(true);
        ShownAfter(1_000_000).ShouldBe(0);
    }

    [Theory]
    [InlineData(ThreeReminders, 0, false)]
    [InlineData("", 1, false)]
    [InlineData("""{ "Notifications": [{ "SecondsFromAppClosed": 60 }], "MessageDatas": [] }""", 1, false)]
    [InlineData("{ broken", 1, true)]
    public void Switched_off_or_without_a_usable_remote_text_nothing_is_scheduled(string remoteText, int enabled, bool isLogged)
    {
        Start(remoteText, enabled);
        _game.Runtime.Events.Focus(false);

        ShownAfter(1_000_000).ShouldBe(0);
        _game.TakeErrors().Any().ShouldBe(isLogged);
    }

    /// <summary>
    /// ToString quotes and escapes the remote text, because the configuration is a JSON text inside
    /// a JSON setting. Even broken text thus arrives unchanged.
    /// </summary>
    private void Start(string remoteText, int enabled = 1) => _game.StartGame(new StartConditions
    {
        Settings = $"\"game_local_notification_enable\": {enabled}, \"game_notification_config\": {JsonConvert.ToString(remoteText)}",
    });

    /// <summary>
    /// The count is cumulative, as the list is never cleared: 0, 1 and then 2 for growing times.
    /// </summary>
    private int ShownAfter(int seconds)
    {
        _service.ShowDue(_game.Runtime.Clock.UtcNow.AddSeconds(seconds));
        return _shown.Count;
    }
}
