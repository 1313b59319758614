using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>The layouts with which levels can begin, by their ids. Remote ones override authored ones.</summary>
public sealed class LevelPredefineDataConfig : ManagerConfigBase
{
    private readonly Dictionary<string, LevelPredefineData> _remoteLayouts = [];
    private JObject? _remoteTexts;

    /// <summary>Where the authored layouts lie: a JSON file for each, named by its id, in this folder or below.</summary>
    public string Folder { get; set; } = "levels/layouts";

    /// <summary>The layouts of the remote settings; null while they contain no layouts.</summary>
    public IReadOnlyDictionary<string, LevelPredefineData>? LoadedPredefineData()
    {
        JObject? texts = RemoteRecords.Read<JObject>(QuendleExt.Remote?.game_level_manager_predefines);
        if (_remoteTexts != texts)
        {
            _remoteTexts = texts;
            _remoteLayouts.Clear();
            // One by one, so that a layout that can't be read doesn't affect the others.
            foreach ((string id, JToken? text) in texts ?? [])
            {
                string name = $"{nameof(QuendleGameConfig.game_level_manager_predefines)}.{id}";
                if (Json.ReadOrDefault<LevelPredefineData>(text?.ToString(Formatting.None), name) is { } layout)
                    _remoteLayouts[id] = layout;
            }
        }

        return _remoteLayouts.Count > 0 ? _remoteLayouts : null;
    }

    /// <summary>Null for a blank id and for one without a readable layout. An authored layout is read anew each time.</summary>
    public LevelPredefineData? GetLevelPredefineDataById(string id)
    {
        LevelPredefineData? layout = FindLayout(id);
        layout?.DecorationData?.Name = id;
        return layout;
    }

    public int GetMysticCountByPredefineId(string id) =>
        GetLevelPredefineDataById(id)?.DecorationData?.Hexes.Count(hex => hex.HexState == HexStates.Mystic) ?? 0;

    private LevelPredefineData? FindLayout(string id)
    {
        if (string.IsNullOrWhiteSpace(id))
            return null;

        if (LoadedPredefineData()?.GetValueOrDefault(id) is { } remote)
        {
            GameDebug.Log("Found in Quendle");
            return remote;
        }

        ContentFiles content = Runtime.Current.Content;
        return content.List(Folder, "*.json")
            .Where(file => Path.GetFileNameWithoutExtension(file) == id)
            .Select(file => content.ReadJson<LevelPredefineData>(file))
            .FirstOrDefault(layout => layout != null);
    }
}
