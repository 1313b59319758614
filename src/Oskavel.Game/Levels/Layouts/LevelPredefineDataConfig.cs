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
    private Dictionary<string, LevelPredefineData>? _remoteLayouts;

    /// <summary>Where the authored layouts lie: a JSON file for each, named by its id, in this folder or below.</summary>
    public string Folder { get; set; } = "levels/layouts";

    /// <summary>The layouts of the remote settings; null while they contain no layouts.</summary>
    public IReadOnlyDictionary<string, LevelPredefineData>? LoadedPredefineData()
    {
        if (_remoteLayouts == null && QuendleExt.IsQuendleEnabled)
        {
            QuendleGameConfig settings = QuendleExt.GetQuendleGameConfig();
            const string Key = nameof(settings.game_level_manager_predefines);
            // One by one, so that a layout that can't be read doesn't affect the others.
            Dictionary<string, LevelPredefineData> layouts = [];
            foreach ((string id, JToken? text) in RemoteRecords.Read<JObject>(settings.game_level_manager_predefines) ?? [])
            {
                if (Json.ReadOrDefault<LevelPredefineData>(text?.ToString(Formatting.None), $"{Key}.{id}") is { } layout)
                    layouts[id] = layout;
            }

            if (layouts.Count > 0)
                _remoteLayouts = layouts;
        }

        return _remoteLayouts;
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
