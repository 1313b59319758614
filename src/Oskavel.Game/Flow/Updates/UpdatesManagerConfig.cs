using Oskavel.Engine.Storage;
using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Updates;

public sealed class UpdatesManagerConfig : ToggleManagerConfigBase
{
    private NewsList[]? _cachedNewsLists;

    /// <summary>A readable remote list replaces all of these.</summary>
    public NewsList[] NewsLists { get; set; } = [];

    /// <summary>Null for a version without news.</summary>
    public NewsList? GetNewsList(string version)
    {
        _cachedNewsLists ??= (QuendleExt.IsQuendleEnabled
            ? Json.ReadOrDefault<NewsList[]>(QuendleExt.GetQuendleGameConfig().game_whats_new_lists, "game_whats_new_lists")
            : null) ?? NewsLists;
        return Array.Find(_cachedNewsLists, news => news.VersionName == version);
    }
}
