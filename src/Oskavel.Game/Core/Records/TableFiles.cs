using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Core.Records;

/// <summary>Content files that hold a list of rows. Each is read once in a run.</summary>
public static class TableFiles
{
    /// <summary>Empty for a file that does not exist.</summary>
    public static IReadOnlyList<TRow> Read<TRow>(string file)
    {
        Dictionary<string, List<TRow>> tables = Runtime.Current.Static<Shelf<TRow>>().Tables;
        if (!tables.TryGetValue(file, out List<TRow>? rows))
        {
            ContentFiles content = Runtime.Current.Content;
            tables[file] = rows = (content.Exists(file) ? content.ReadJson<List<TRow>>(file) : null) ?? [];
        }

        return rows;
    }

    private sealed class Shelf<TRow>
    {
        public Dictionary<string, List<TRow>> Tables { get; } = [];
    }
}
