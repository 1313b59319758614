using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Tests.Core;

public sealed class JsonExtTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_broken_text_throws_and_a_value_that_does_not_fit_gives_the_default_with_a_line()
    {
        Should.Throw<JsonReaderException>(() => JsonExt.DeserializeJson<Vec2Int>("{"));
        JsonExt.DeserializeJson<string>("").ShouldBeNull();
        _game.Lines.ShouldBeEmpty();

        JsonExt.DeserializeJson<Vec2Int>("""{"X": "word"}""").ShouldBe(default);
        _game.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("Can't deserialize Json file from config: ");
    }

    [Fact]
    public void What_refers_to_itself_is_not_written()
    {
        GameDebug.LogsEnabled = false; // A record that is lost is logged in a player's game too.
        var loop = new List<object>();
        loop.Add(loop);
        JsonExt.SerializeObject(loop).ShouldBeNull();
        _game.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("Can't serialize object: ");
    }

    [Theory]
    [InlineData(" [1, 2]\n", true, false)]
    [InlineData("{\"a\": {}}", true, false)]
    [InlineData("\"text\"", false, false)]
    [InlineData("  ", false, false)]
    [InlineData(null, false, false)]
    [InlineData("{", false, true)]
    [InlineData("{} word", false, true)]
    [InlineData("{\"a\": 1}\0\0", false, false)]
    public void Only_whole_objects_and_arrays_are_valid(string? text, bool isValid, bool isLogged)
    {
        JsonExt.IsValidJson(text).ShouldBe(isValid);
        _game.TakeErrors().Count(error => error.StartsWith("Json parsing error: ")).ShouldBe(isLogged ? 1 : 0);
    }

    [Fact]
    public void Pairs_are_written_with_capital_letters_and_come_back()
    {
        JsonExt.SerializeObject(new Vec2Int(3, -4)).ShouldBe("""{"X":3,"Y":-4}""");
        JsonExt.DeserializeJson<Vec2Int>("""{"X":3,"Y":-4}""").ShouldBe(new Vec2Int(3, -4));
        JsonExt.SerializeObject(new Vec2(0.1f, 2)).ShouldBe("""{"X":0.1,"Y":2.0}""");
        JsonExt.DeserializeJson<Vec2>("""{"X":0.1,"Y":2}""").X.ShouldBe(0.1f);
    }

    [Fact]
    public void A_curve_is_the_list_of_its_keys()
    {
        var record = new Balance { Curve = new Curve(new CurveKey(0, 1, 0, 0.5f), new CurveKey(2, 3)) };
        string text = JsonExt.SerializeObject(record)!;
        text.ShouldBe("""{"Curve":[{"time":0.0,"value":1.0,"inTangent":0.0,"outTangent":0.5},{"time":2.0,"value":3.0,"inTangent":0.0,"outTangent":0.0}]}""");
        JsonExt.DeserializeJson<Balance>(text)!.Curve!.Keys.ShouldBe(record.Curve.Keys);

        JsonExt.DeserializeJson<Balance>("""{"Curve":null}""")!.Curve!.Keys.ShouldBeEmpty();
        JsonExt.SerializeObject(new Balance()).ShouldBe("""{"Curve":null}""");
    }

    [Fact]
    public void A_dictionary_of_two_lists_takes_the_last_of_equal_keys_and_no_lonely_ones()
    {
        var read = JsonExt.DeserializeJson<SerializedDictionary<string, int>>(
            """{"_keyData":["a","b","a","c"],"_valueData":[1,2,3]}""")!;
        read.ShouldBe(new Dictionary<string, int> { ["a"] = 3, ["b"] = 2 }, ignoreOrder: true);
        read.Remove("a");
        JsonExt.SerializeObject(read).ShouldBe("""{"_keyData":["b"],"_valueData":[2]}""");
    }

    private sealed class Balance
    {
        [JsonConverter(typeof(AnimationCurveConverter))] public Curve? Curve;
    }
}
