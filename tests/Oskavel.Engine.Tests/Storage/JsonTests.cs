/*
 * Checks the JSON rules of the engine: which faults throw, which are logged and skipped, and how
 * colours, vectors, enums and records of several kinds look as text. The strict Read throws,
 * ReadAuthored and FillAuthored keep what fits and log the rest, and ReadOrDefault guards against
 * nulls and empty texts. Most tests use Record, whose members have defaults that show whether a
 * value was read, kept or added to. Tests that expect log entries make their own TestGame to catch
 * them.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;

namespace Oskavel.Engine.Tests.Storage;

public class JsonTests
{
    /// <summary>
    /// Broken syntax must give a JsonReaderException, a value of the wrong type a
    /// JsonSerializationException. In the third text the record is complete, so the fault shows
    /// only if reading goes on to the end.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("{\"Count\":")]
    [InlineData("{\"Count\": 1} word")]
    [InlineData("[{\"Count\": 1]")]
    public void Broken_syntax_is_told_from_a_value_that_does_not_fit(string broken) =>
        Should.Throw<JsonReaderException>(() => Json.Read<Record>(broken)).LineNumber.ShouldBe(1);

    [Fact]
    public void A_value_that_does_not_fit_names_its_line()
    {
        Should.Throw<JsonSerializationException>(() => Json.Read<Record>("{\n  \"Count\": \"many\"\n}"))
            .Message.ShouldContain("line 2");
        // An empty text stands for null, which an int can't hold but a class can.
        Should.Throw<JsonSerializationException>(() => Json.Read<int>(""));
        Json.Read<Record>("").ShouldBeNull();
    }

    [Fact]
    public void Of_an_authored_text_all_that_fits_is_read_and_the_rest_named()
    {
        using var game = new TestGame();

        Record record = Json.ReadAuthored<Record>(
            """
            {
              "Named": "Plum",
              "Cout": 3,
              "List": [4, "five", 6],
              "Numbered": [1],
              "Count": 7
            }
            """, "fruit.json")!;

        record.Count.ShouldBe(7);
        // The list starts as [1, 2] and is added to; "five" is skipped without ending the list.
        // Named keeps its default, Apple.
        record.List.ShouldBe([1, 2, 4, 6]);
        record.Named.ShouldBe(Fruit.Apple);
        // Cutting at the first comma drops the line and position. In the last message the first
        // comma lies within the library's own example, so it breaks off there.
        game.TakeErrors().Select(error => error[..error.IndexOf(',')]).ShouldBe([
            "fruit.json: Error converting value \"Plum\" to type 'Oskavel.Engine.Tests.Storage.JsonTests+Fruit'. Path 'Named'",
            "fruit.json: Could not find member 'Cout' on object of type 'Record'. Path 'Cout'",
            "fruit.json: Could not convert string to integer: five. Path 'List[1]'",
            "fruit.json: Cannot deserialize the current JSON array (e.g. [1",
        ]);
        Json.ReadAuthored<Record>("{", "fruit.json").ShouldBeNull();
        game.ExpectErrors("fruit.json can't be read");
    }

    [Fact]
    public void Of_many_faults_a_few_are_named_and_all_are_counted()
    {
        using var game = new TestGame();
        // Each key is a member that Record doesn't have, which makes 1000 faults in one text.
        string unknown = string.Join(',', Enumerable.Range(0, 1000).Select(static i => $"\"Key{i}\": {i}"));
        Json.ReadAuthored<Record>($$"""{ {{unknown}}, "Count": 7 }""", "fruit.json")!.Count.ShouldBe(7);

        IReadOnlyList<string> errors = game.TakeErrors();
        // Ten faults are named and one closing entry gives the number of all.
        errors.Count.ShouldBe(11);
        errors[0].ShouldContain("'Key0'");
        errors[^1].ShouldBe("fruit.json has 1000 such faults in all.");
    }

    [Fact]
    public void The_guarded_read_lets_no_null_into_a_record()
    {
        using var game = new TestGame();
        // The outer null is dropped, leaving one record. Its null Array and Date keep their
        // defaults, and of the inner list only the 3 is added to [1, 2].
        const string Text = """/* note */ [null, { "Array": null, "List": [null, 3, null], "Date": null }]""";

        Record record = Json.ReadOrDefault<List<Record>>(Text, "fruit")!.ShouldHaveSingleItem();

        record.Array.ShouldBe([1, 2]);
        record.List.ShouldBe([1, 2, 3]);
        record.Date.ShouldBe("");
        // The path counts places in the text and not in the result: the record is second there,
        // and the null is the third entry of its list.
        game.Lines.ShouldContain(new LogLine(LogLevel.Warning, "fruit: the null at [1].List[2] is left out."));
    }

    /// <summary>
    /// In the last case the empty Name is a proper text and passes. Eggs is refused although the
    /// kind, which decides that there are eggs at all, comes after it.
    /// </summary>
    [Theory]
    [InlineData("\"\"", "")]
    [InlineData("""[""]""", "[0]")]
    [InlineData("""[{ "Animals": "" }]""", "[0].Animals")]
    [InlineData("""[{ "Parts": { "lake": "" } }]""", "[0].Parts.lake")]
    [InlineData("""[{ "Name": "", "Animals": [{ "Eggs": "", "Kind": "Bird" }] }]""", "[0].Animals[0].Eggs")]
    public void The_guarded_read_refuses_an_empty_text_in_the_place_of_a_record_or_list(string text, string path)
    {
        using var game = new TestGame();
        Json.ReadOrDefault<List<Zoo>>(text, "zoo", new AnimalConverter()).ShouldBeNull();
        game.TakeErrors().ShouldHaveSingleItem().ShouldBe(
            $"zoo can't be read: There is an empty text where a record or a list belongs. Path '{path}'.");
    }

    [Fact]
    public void A_record_is_filled_with_all_that_fits()
    {
        using var game = new TestGame();
        var record = new Record();
        // List and Count don't fit, the number being far too large for an int, so both keep their
        // defaults and are logged. The null Array also keeps its default but is not an error.
        Json.FillAuthored(record, """{ "List": "", "Array": null, "Count": 99999999999999999999, "Date": "today" }""", "fruit.json");
        (record.List.Count, record.Array.Length, record.Count, record.Date).ShouldBe((2, 2, 5, "today"));
        IReadOnlyList<string> errors = game.TakeErrors();
        errors.Count.ShouldBe(2);
        errors[0].ShouldContain("Path 'List'");
        errors[1].ShouldContain("Path 'Count'");

        // What other programs take for a reference.
        Json.ReadOrDefault<List<Record>>("""[{ "$ref": "1", "Count": 7 }]""", "fruit")!.ShouldHaveSingleItem().Count.ShouldBe(7);
    }

    [Fact]
    public void Colours_are_written_as_people_write_them()
    {
        // Full opacity is left out of the text. A half becomes 80, since 127.5 is rounded up to
        // 128, and 0.2 becomes 33, which is 51 of 255.
        Json.Write(new[] { new Color(1, 0.5f, 0), new Color(1, 0.5f, 0, 0.2f) }).ShouldBe("""["FF8000","FF800033"]""");
        Json.Read<Color>("\"#FF800033\"").ToRgba().ShouldBe(0xFF800033u);
        Should.Throw<JsonSerializationException>(() => Json.Read<Color[]>("[\"orange\"]")).Message.ShouldContain("[0]");
    }

    [Fact]
    public void Missing_members_keep_their_default_and_unknown_ones_are_ignored()
    {
        Record record = Json.Read<Record>(
            """
            // what an author notes
            { "Unknown": { "Count": 9 }, "List": [3], "Array": [3], "Date": "2026-01-02T03:04:05Z" }
            """)!;

        record.Count.ShouldBe(5);
        // The list has no setter, so the 3 is added to its defaults, while the array is replaced.
        // The date stays the very text that was written, since it is not turned into a date on the
        // way.
        record.List.ShouldBe([1, 2, 3]);
        record.Array.ShouldBe([3]);
        record.Date.ShouldBe("2026-01-02T03:04:05Z");
    }

    [Fact]
    public void Members_are_written_as_fields_then_properties_and_enums_as_the_record_says() =>
        Json.Write(new Record { Named = Fruit.Pear, Numbered = Fruit.Pear, Cell = new Vector2Int(2, -3), Point = new Vector2(0.1f, 1e10f) })
            .ShouldBe("""{"Count":5,"Array":[1,2],"Cell":{"x":2,"y":-3},"Point":{"x":0.1,"y":1E+10},"List":[1,2],"Named":"Pear","Numbered":1,"Date":""}""");

    [Fact]
    public void Enums_are_read_from_number_or_name_and_pairs_from_small_or_capital_letters()
    {
        Record record = Json.Read<Record>("""{"Named": 1, "Numbered": "Pear", "Cell": {"Y": 4, "X": 3}, "Point": {"x": 0.5, "y": 2}}""")!;

        record.Named.ShouldBe(Fruit.Pear);
        record.Numbered.ShouldBe(Fruit.Pear);
        record.Cell.ShouldBe(new Vector2Int(3, 4));
        record.Point.ShouldBe(new Vector2(0.5f, 2));
    }

    [Fact]
    public void A_record_of_several_kinds_is_read_by_the_member_that_tells_its_kind()
    {
        // The kind may come after the members that depend on it, and may be a number or a name. A
        // missing kind counts as Dog, an unknown one gives null.
        Animal?[] animals = Json.Read<Animal?[]>(
            """[{"Wings": 4, "Kind": 1}, {"Legs": 3}, null, {"Kind": "Bird", "Wings": 1}, {"Kind": "?"}]""", new AnimalConverter())!;

        animals[0].ShouldBeOfType<Bird>().Wings.ShouldBe(4);
        animals[1].ShouldBeOfType<Dog>().Legs.ShouldBe(3);
        animals[2].ShouldBeNull();
        animals[3].ShouldBeOfType<Bird>().Wings.ShouldBe(1);
        animals[4].ShouldBeNull();
    }

    private enum Fruit
    {
        Apple,
        Pear,
    }

    private sealed class Record
    {
        public int Count = 5;
        public int[] Array = [1, 2];
        public Vector2Int Cell;
        public Vector2 Point;

        public List<int> List { get; } = [1, 2];
        /// <summary>
        /// The converter makes this member be written as a name; Numbered, of the same type, is
        /// written as a number. Reading takes either form for both.
        /// </summary>
        [JsonConverter(typeof(StringEnumConverter))] public Fruit Named { get; set; }
        public Fruit Numbered { get; set; }
        public string Date { get; set; } = "";
    }

    private enum AnimalKind
    {
        /// <summary>
        /// As the zero value, this is what a record without a kind becomes.
        /// </summary>
        Dog,
        Bird,
    }

    private abstract class Animal;

    private sealed class Dog : Animal
    {
        public int Legs = 4;
    }

    private sealed class Bird : Animal
    {
        public int Wings = 2;
        public List<int> Eggs = [];
    }

    private sealed class Zoo
    {
        public string Name = "";
        public List<Animal> Animals = [];
        public Dictionary<string, Zoo> Parts = [];
    }

    private sealed class AnimalConverter : KindConverter<Animal>
    {
        /// <summary>
        /// The whole object is at hand as members before an instance is chosen, so the place of
        /// "Kind" in the text doesn't matter. Null is given for a kind that can't be told.
        /// </summary>
        protected override Animal? Create(JObject members) =>
            !TryGetKind(members, "Kind", out AnimalKind kind) ? null : kind == AnimalKind.Bird ? new Bird() : new Dog();
    }
}
