using Microsoft.Data.Sqlite;
using Oskavel.Engine.Storage;

namespace Oskavel.Engine.Tests.Storage;

public sealed class PreferencesTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly string _path;

    public PreferencesTests() => _path = _folder.File("data/preferences.db");

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Values_come_back_as_they_were_after_the_program_ended()
    {
        string longText = new string('ä', 200_000) + "end";
        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.SetInt("least", int.MinValue);
            preferences.SetFloat("third", 1f / 3f);
            preferences.SetFloat("none", float.NaN);
            preferences.SetFloat("endless", float.NegativeInfinity);
            preferences.SetText("text", "old");
            preferences.SetText("text", longText);
            preferences.SetText("", "no name is a name too");
        }

        using (Preferences preferences = Preferences.Open(_path))
        {
            preferences.GetInt("least").ShouldBe(int.MinValue);
            preferences.GetFloat("third").ShouldBe(1f / 3f);
            preferences.GetFloat("none").ShouldBe(float.NaN);
            preferences.GetFloat("endless").ShouldBe(float.NegativeInfinity);
            preferences.GetText("text").ShouldBe(longText);
            preferences.GetText("").ShouldBe("no name is a name too");
        }
    }

    [Fact]
    public void A_name_that_is_absent_or_holds_another_type_answers_the_default()
    {
        using Preferences preferences = Preferences.InMemory();
        preferences.SetInt("int", 3);
        preferences.SetText("text", "3");

        preferences.GetFloat("int", 7f).ShouldBe(7f);
        preferences.GetInt("text", 7).ShouldBe(7);
        preferences.GetText("int", "seven").ShouldBe("seven");
        preferences.GetInt("absent", 7).ShouldBe(7);
        preferences.Has("int").ShouldBeTrue();
        preferences.Has("absent").ShouldBeFalse();

        preferences.SetText("int", "now a text");
        preferences.GetText("int").ShouldBe("now a text");
    }

    [Fact]
    public void Deleted_values_are_gone()
    {
        using Preferences preferences = Preferences.InMemory();
        preferences.SetInt("a", 1);
        preferences.SetInt("b", 2);
        preferences.SetInt("c", 3);

        preferences.Delete("a");
        preferences.Has("a").ShouldBeFalse();
        preferences.GetInt("b").ShouldBe(2);

        preferences.DeleteAll();
        preferences.Has("b").ShouldBeFalse();
        preferences.Has("c").ShouldBeFalse();
    }

    [Fact]
    public void A_change_survives_a_killed_process_from_the_moment_the_call_returns()
    {
        using Preferences preferences = Preferences.Open(_path);
        preferences.SetInt("coins", 12);

        // What lies in the file system now is what a killed process leaves behind.
        string left = _folder.File("left.db");
        File.Copy(_path, left);
        File.Copy($"{_path}-wal", $"{left}-wal");
        using Preferences next = Preferences.Open(left);
        next.GetInt("coins").ShouldBe(12);
    }

    [Fact]
    public void Two_copies_of_the_program_keep_each_others_changes()
    {
        using Preferences first = Preferences.Open(_path);
        using Preferences second = Preferences.Open(_path);
        for (int i = 0; i < 20; i++)
        {
            first.SetInt($"first{i}", i);
            second.SetInt($"second{i}", i);
        }

        second.GetInt("first19").ShouldBe(19);
        first.GetInt("second19").ShouldBe(19);
    }
}
