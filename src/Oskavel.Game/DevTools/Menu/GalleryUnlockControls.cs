using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>The widgets with which a page sets the unlock state of its collectable things: of one, of a biome's, or of all.</summary>
/// <param name="entriesOf">The ids of a biome's things. Where they name covers, the widgets can filter by cover too.</param>
/// <param name="apply">Stores the state of an id.</param>
public sealed class GalleryUnlockControls(
    Func<BiomeConfig, IEnumerable<(string Id, CoverTypes? Cover)>> entriesOf, Action<string, UnlockState> apply)
{
    private UnlockState _state;
    private string? _id;
    private BiomeTypes? _biome;
    private CoverTypes? _cover;

    /// <summary>What "Unlock all" and "Lock all" apply to. With null, the ids of all biomes.</summary>
    public IReadOnlyList<string>? AllIds { get; init; }

    public void AddTo(DevMenu menu, string tabName, string idLabel, bool hasUnlockAll = true)
    {
        IReadOnlyList<BiomeConfig> biomes = Runtime.Current.World.Require<CoversManager>().Config.BiomeConfigs;
        List<(string Id, CoverTypes? Cover)> all = [.. biomes.SelectMany(entriesOf)];
        IReadOnlyList<string> allIds = AllIds ?? all.ConvertAll(entry => entry.Id);
        List<CoverTypes?> covers = [.. all.Select(entry => entry.Cover).Where(cover => cover != null).Distinct()];

        menu.CreateLabel("Gallery:", tabName);
        menu.CreateDropDown("UnlockState", Enum.GetNames<UnlockState>(), index => _state = (UnlockState)index, tabName);
        AddFilter(idLabel, all.ConvertAll(entry => entry.Id), id => _id = id);
        AddFilter("Biomes: ", [.. biomes.Select(biome => (BiomeTypes?)biome.BiomeType)], biome => _biome = biome);
        if (covers.Count > 0)
            AddFilter("Cover Types: ", covers, cover => _cover = cover);

        menu.CreateButton("Modify unlock state", () => Apply(GetSelected(biomes), _state), tabName);
        if (hasUnlockAll)
            menu.CreateButton("Unlock all", () => Apply(allIds, UnlockState.Unlocked), tabName);
        menu.CreateButton("Lock all", () => Apply(allIds, UnlockState.Locked), tabName);

        void AddFilter<T>(string label, List<T> values, Action<T?> select) => menu.CreateDropDown(
            label, ["Not selected", .. values.Select(value => $"{value}")], index => select(index == 0 ? default : values[index - 1]), tabName);
    }

    private IEnumerable<string> GetSelected(IEnumerable<BiomeConfig> biomes) => _id != null
        ? [_id]
        : biomes.Where(biome => _biome == null || biome.BiomeType == _biome)
            .SelectMany(entriesOf)
            .Where(entry => _cover == null || entry.Cover == _cover)
            .Select(entry => entry.Id);

    private void Apply(IEnumerable<string> ids, UnlockState state)
    {
        foreach (string id in ids)
            apply(id, state);
    }
}
