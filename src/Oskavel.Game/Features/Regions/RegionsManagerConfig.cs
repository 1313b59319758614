using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.Regions.Layouts;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.Regions;

public sealed class RegionsManagerConfig : ToggleManagerConfigBase
{
    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; set; } = [StepTemplate.Of<RegionUnlockTutorialStep>()];

    /// <summary>Holds a JSON file for each layout.</summary>
    public string Folder { get; set; } = "levels/regions";

    /// <summary>The names of the layouts' files, without the extension.</summary>
    public List<string> Regions { get; set; } = [];

    /// <summary>The key price of the next region, by the number of unlocked ones. The last entry repeats.</summary>
    public List<int> UnlockPrices { get; set; } = [];

    /// <summary>A name that is not listed gets a random layout. Null without any layouts, and for a file that can't be read, which is logged.</summary>
    public AllRegionsHexes? GetRegions(string name)
    {
        if (Regions.Count == 0)
            return null;

        if (!Regions.Contains(name))
        {
            Log.Warning($"Can't find region with name {name}, loading random...");
            name = Regions.RandomElement()!;
        }

        return Runtime.Current.Content.ReadJson<AllRegionsHexes>($"{Folder}/{name}.json");
    }

    /// <summary>0 for an index below 0, and without any prices.</summary>
    public int GetUnlockPrice(int index) => UnlockPrices.ElementAtOrDefault(Math.Min(index, UnlockPrices.Count - 1));
}
