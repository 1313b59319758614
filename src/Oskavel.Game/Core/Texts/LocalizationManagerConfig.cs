using Newtonsoft.Json;
using Oskavel.Engine.App;

namespace Oskavel.Game.Core.Texts;

/// <summary>The game's own English texts.</summary>
public sealed class LocalizationManagerConfig : ManagerConfigBase
{
    private IReadOnlyList<LocalizationManager.Entry>? _entries;

    /// <summary>Where the texts lie: any number of JSON files, each an object from code to text.</summary>
    public string Folder { get; set; } = "texts/game";

    [JsonIgnore]
    public IReadOnlyList<LocalizationManager.Entry> Entries
    {
        get => _entries ??= ReadEntries();
        set => _entries = value;
    }

    /// <summary>For what is said before the game's scene has brought its <see cref="LocalizationManager"/>.</summary>
    public string TextOf(string code) => Entries.First(entry => entry.Code == code).En;

    private List<LocalizationManager.Entry> ReadEntries() =>
    [
        .. from file in Runtime.Current.Content.List(Folder, "*.json")
        from text in Runtime.Current.Content.ReadJson<Dictionary<string, string>>(file) ?? []
        select new LocalizationManager.Entry(text.Key, text.Value),
    ];
}
