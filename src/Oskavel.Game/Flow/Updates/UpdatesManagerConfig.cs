using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Flow.Updates;

public sealed class UpdatesManagerConfig : ToggleManagerConfigBase
{
    private NewsList[]? _cachedNewsLists;

    /// <summary>A readable remote list replaces all of these.</summary>
    public NewsList[] NewsLists { get; set; } = [];

    /// <summary>Null for a version without news.</summary>
    public NewsList? GetNewsList(string version)
    {
        _cachedNewsLists ??= RemoteRecords.Read<NewsList[]>(QuendleExt.GetQuendleGameConfig().game_whats_new_lists) ?? NewsLists;
        return Array.Find(_cachedNewsLists, news => news.VersionName == version);
    }
}
