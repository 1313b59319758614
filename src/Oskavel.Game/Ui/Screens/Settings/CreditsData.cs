/*
 * Holds the credits as a tree of chapters and persons that Json.NET fills through the private
 * fields, while callers get read-only views.
 */
using Newtonsoft.Json;

namespace Oskavel.Game.Ui.Screens.Settings;

/// <summary>Who made the game, chapter by chapter. Names and titles are shown as they are.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CreditsData
{
    /// <summary>
    /// Entries may be null, so whoever walks the chapters has to check each one.
    /// </summary>
    [JsonProperty("Chapters")]
    private readonly List<Chapter?> _chapters = [];

    public IReadOnlyList<Chapter?> GetChapters => _chapters;

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class Chapter
    {
        /// <summary>
        /// The name has to match the key in the data; with another spelling the title would stay
        /// empty.
        /// </summary>
        [JsonProperty("Tittle")]
        private readonly string _tittle = "";

        [JsonProperty("Persons")]
        private readonly List<Person?> _persons = [];

        public string GetTittle => _tittle;

        public IReadOnlyList<Person?> GetPersons => _persons;
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class Person
    {
        [JsonProperty("Name")]
        private readonly string _name = "";

        [JsonProperty("Role")]
        private readonly string _role = "";

        public string GetName => _name;

        public string GetRole => _role;
    }
}
