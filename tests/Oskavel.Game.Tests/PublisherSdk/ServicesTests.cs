/*
 * Checks the SDK's helper services against a test game: web requests, component search, file
 * storage, event tracking, logging and the exchange of values with the publisher. Most results are
 * read back from files in the player's folder, above all analytics.jsonl, where tracked events and
 * caught exceptions end up. Web requests are answered in memory, without a network.
 */
using System.Net;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.Services;

namespace Oskavel.Game.Tests.PublisherSdk;

public sealed class ServicesTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Answers requests through the given function. The yield makes each answer arrive
    /// asynchronously, as from a real server, and an exception in the function becomes a failed
    /// request.
    /// </summary>
    private sealed class Server(Func<HttpRequestMessage, HttpResponseMessage> answer) : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
        {
            await Task.Yield();
            return answer(request);
        }
    }

    [Fact]
    public void Requests_call_back_once_with_an_answer_or_an_error()
    {
        using var network = new NetworkService(new Server(request => request.RequestUri!.AbsolutePath switch
        {
            "/echo" => new HttpResponseMessage
            {
                Content = new StringContent($"{request.Content!.Headers.ContentType} {request.Content.ReadAsStringAsync().Result}"),
            },
            "/down" => throw new HttpRequestException("Nobody is there."),
            _ => new HttpResponseMessage(HttpStatusCode.NotFound),
        }));
        const int Patience = 3600; // A busy machine may respond slowly.
        List<(string?, string)> answers = [];
        Task[] requests =
        [
            network.Post("http://publisher/echo", Patience, "[1]", (text, error) => answers.Add((text, error))),
            network.GetAsString("http://publisher/none", Patience, (text, error) => answers.Add((text, error))),
            network.GetAsByteArray("http://publisher/down", Patience, (bytes, error) => answers.Add((bytes?.ToString(), error))),
            network.GetAsString("no address", Patience, (text, error) => answers.Add((text, error))),
        ];
        // The answers arrive on real time, so the game is stepped until all four tasks have ended.
        _game.StepUntilInRealTime(() => requests.All(request => request.IsCompleted));

        // Four entries for four requests show that each callback ran once. The malformed address
        // is covered by this count alone, since the wording of its error is not checked.
        answers.Count.ShouldBe(4);
        answers.ShouldContain(("application/json; charset=utf-8 [1]", ""));
        answers.ShouldContain((null, "Request failed. Error status code: 404."));
        answers.ShouldContain((null, "Request failed. Nobody is there."));
    }

    [Fact]
    public void A_component_is_found_on_whatever_hangs_below_nothing_also_when_it_outlives_the_scene()
    {
        SceneObject root = _game.Runtime.World.Scene.Add("root");
        // This canvas has a parent, and the search looks only at top-level objects, so it must not
        // be found.
        root.AddChild(new UiNode("below")).Add<Canvas>();
        QNUtils.FindComponentOnRootObjects<Canvas>().ShouldBeNull();

        // Kept objects lie outside the scene and survive its change; the search has to include
        // them.
        Canvas kept = _game.Runtime.World.Kept.Add(new UiNode("kept")).Add<Canvas>();
        QNUtils.FindComponentOnRootObjects<Canvas>().ShouldBe(kept);
        QNUtils.SetupCanvas(kept);
        kept.Order.ShouldBe(10000);
    }

    [Fact]
    public void Files_stay_in_the_players_folder()
    {
        new FileSystemService("crosspromo_1.mp4").SaveFile([1, 2]);
        File.ReadAllBytes(_game.Runtime.PlayerData.PathOf("crosspromo_1.mp4")).ShouldBe([1, 2]);

        // The path leads out of the player's folder. SaveFile writes nothing and does not throw;
        // the exception is only recorded in the analytics file.
        new FileSystemService("../elsewhere.mp4").SaveFile([1, 2]);
        File.Exists(Path.Combine(_game.Runtime.PlayerData.Folder, "../elsewhere.mp4")).ShouldBeFalse();
        _game.Runtime.PlayerData.ReadText("analytics.jsonl")!.ShouldContain("[FileSystemService][SaveFile] exception: ");
    }

    [Fact]
    public void What_a_worker_tells_the_publisher_is_written_on_the_main_thread()
    {
        QNBridgeManager bridge = QNManager.Instance.Bridge;
        var worker = new Thread(() => bridge.TrackEvent("from_afar", 0, 0, 0, 0, "", "", "", null));
        worker.Start();
        // Joining first makes the next check meaningful: the event has been handed over for
        // certain, yet nothing is written until the main thread takes a step.
        worker.Join();
        _game.Runtime.PlayerData.ReadText("analytics.jsonl").ShouldBeNull();
        _game.Step();
        _game.Runtime.PlayerData.ReadText("analytics.jsonl")!.ShouldContain("from_afar");
    }

    [Fact]
    public void The_sdks_log_speaks_in_developer_mode_only_and_also_into_a_file_when_asked()
    {
        // Outside developer mode even errors are dropped.
        QuendleApp.init();
        QuendleDebug.LogError("lost");
        _game.Lines.ShouldBeEmpty();

        using var developer = new TestGame(new LaunchOptions { IsDeveloperMode = true });
        // The debug setting asks for the log file and must be written before init reads it.
        developer.Runtime.PlayerData.Write("remote-config.json", """{ "runtime": { "debug": 1 } }""");
        QuendleApp.init();
        developer.Step();
        QuendleDebug.LogError("found");
        developer.Lines.ShouldHaveSingleItem().Text.ShouldEndWith("[Error]: found");
        developer.Runtime.PlayerData.ReadText("publisher-sdk.log")!.Trim().ShouldEndWith("[Error]: found");

        // The switch works at once, without another init, so the count of lines stays at one.
        QuendleDebug.disableQuendleLogs = true;
        QuendleDebug.Log("silenced");
        developer.Lines.Count.ShouldBe(1);
    }

    [Fact]
    public void Values_go_to_the_publisher_as_json_and_come_back_from_it()
    {
        // A null id is tracked as empty text, and the object becomes JSON inside a JSON string,
        // hence the escaped quotes.
        Quendle.QVXBridge.SetExternalData(null, new { Level = 1.5f });
        _game.Runtime.PlayerData.ReadText("analytics.jsonl")!.ShouldContain("""extra1":"","extra2":"{\"Level\":1.5}""");
        QVXBridge.DeserializeData("qvx_id", "[1,2]")!.ToString()!.ShouldContain("2");
        // Text that is not JSON comes back unchanged instead of raising an error.
        QVXBridge.DeserializeData("qvx_id", "plain words").ShouldBe("plain words");
        QVXBridge.DeserializeData("qvx_id", "").ShouldBeNull();
    }
}
