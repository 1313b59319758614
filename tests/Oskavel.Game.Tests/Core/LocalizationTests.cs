using System.Text.RegularExpressions;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Tests.Core;

public sealed partial class LocalizationTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private void AddTable(params LocalizationManager.Entry[] entries) =>
        _game.Runtime.World.Scene.Add("texts").Add<LocalizationManager>(manager =>
            manager.Config = new LocalizationManagerConfig { Entries = entries });

    [Fact]
    public void A_missing_text_shows_as_its_code_and_the_first_of_two_texts_wins()
    {
        Localization.LocalizeCode(" hello ").ShouldBe("*hello*");
        AddTable(new("hello", "Hello"), new(" hello", "Good day"));
        Localization.LocalizeCode(" hello ").ShouldBe("Hello");
        Localization.LocalizeCode("farewell ").ShouldBe("@farewell@");
        _game.TakeErrors().ShouldHaveSingleItem().ShouldBe("Localization already contains code: hello");
    }

    [Fact]
    public void Texts_take_values_and_a_text_that_asks_for_more_shows_its_code()
    {
        AddTable(new("plain", "No place"), new("two", "{1} of {0:00}"), new("open", "{0"));
        Localization.LocalizeCode("plain", "x").ShouldBe("No place");
        Localization.LocalizeCode("two", "a", "b").ShouldBe("b of a");
        _game.Lines.ShouldBeEmpty();

        Localization.LocalizeCode(" two", "a").ShouldBe(" two");
        Localization.LocalizeCode("open", "a").ShouldBe("open");
        _game.TakeErrors().Count(error => error.StartsWith("can't localize: ")).ShouldBe(2);
    }

    [Fact]
    public void The_publishers_text_comes_before_the_games_own()
    {
        AddTable(new LocalizationManager.Entry("qn_ad_title", "something else"));
        Localization.LocalizeCode("qn_ad_title").ShouldBe("Advertisement");
    }

    [Fact]
    public void Every_code_that_the_game_names_has_a_text()
    {
        _game.Runtime.World.Scene.Add("texts").Add<LocalizationManager>();
        string source = Path.Combine(_game.Runtime.Content.Folder, "../src/Oskavel.Game");
        string[] codes =
        [
            .. from file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories)
            from Match match in NamedCode().Matches(File.ReadAllText(file))
            select match.Groups["code"].Value,
        ];
        codes.Where(code => Localization.LocalizeCode(code).StartsWith('@')).ShouldBeEmpty();
        _game.Lines.ShouldBeEmpty();
    }

    // Codes of the game's own texts, and those of the publisher's windows.
    [GeneratedRegex("""(LocalizeCode\(\s*|LocalizationCode = )"(?<code>[^"]+)|"(?<code>qn_ad_\w+)""")]
    private static partial Regex NamedCode();
}
