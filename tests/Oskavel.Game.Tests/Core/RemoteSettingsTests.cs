using System.Reflection;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Tests.Core;

public sealed class RemoteSettingsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_key_is_a_number_or_a_text_and_every_default_that_looks_like_json_is_json()
    {
        FieldInfo[] keys = typeof(QuendleGameConfig).GetFields();
        keys.ShouldAllBe(key => key.FieldType == typeof(int) || key.FieldType == typeof(float) || key.FieldType == typeof(string));

        var defaults = new QuendleGameConfig();
        string[] texts = [.. keys.Select(key => key.GetValue(defaults)).OfType<string>().Where(text => text is ['[' or '{', ..])];
        texts.Length.ShouldBe(12);
        foreach (string text in texts)
            Json.CheckSyntax(text);

        int given = keys.Count(key => key.GetValue(defaults) != null);
        JObject.Parse(Json.Write(defaults)).Count.ShouldBe(given);
    }

    [Fact]
    public void Web_payment_is_offered_at_the_listed_places_only()
    {
        var config = new QuendleGameConfig();
        config.IsAvailableSource("shop").ShouldBeTrue();
        config.IsAvailableSource("Shop").ShouldBeFalse();
        _game.Lines.ShouldBeEmpty();
        config.IsAvailableSource("").ShouldBeFalse();
        _game.Lines.ShouldHaveSingleItem().Text.ShouldBe("Source is null or empty");

        config = new QuendleGameConfig { quen_pay_available_sources = "shop, gallery", is_quen_pay_enabled = 2 };
        config.IsAvailableSource("shop").ShouldBeFalse();
        config.IsAvailableSource("shop").ShouldBeFalse();
        _game.TakeErrors().ShouldHaveSingleItem();
        config.IsQuenPayEnabled.ShouldBeFalse();
    }
}
