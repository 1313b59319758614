using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Core.Analytics;

public sealed partial class AnalyticsManager
{
    /// <summary>The level at the moment of an event, as JSON; empty when the scene has no data about a level.</summary>
    public string GetContextJson() => Describe() is { } context ? Json.Write(context) : "";

    /// <summary>The texts and whole numbers of a context, as item events carry them.</summary>
    public static Dictionary<string, object> ConvertJsonContextToDic(string json)
    {
        var values = new Dictionary<string, object>();
        if (string.IsNullOrWhiteSpace(json))
            return values;

        foreach (JProperty member in JObject.Parse(json).Properties())
        {
            if (member.Value.Type == JTokenType.String)
                values[member.Name] = (string)member.Value!;
            else if (member.Value.Type == JTokenType.Integer)
                values[member.Name] = (int)member.Value;
        }

        return values;
    }

    private static Context? Describe()
    {
        List<IAnalyticsContextSource> sources = Runtime.Current.World.FindAll<IAnalyticsContextSource>();
        if (sources.Count == 0)
            return null;

        int progress = GameModel.Progress;
        var context = new Context { LevelId = progress, Attempt = progress, Progress = progress };
        foreach (IAnalyticsContextSource source in sources)
            source.Describe(context);
        return context;
    }

    /// <summary>The level's state as sent with an event. The names are fixed: the publisher counts by them.</summary>
    public sealed class Context
    {
        [JsonProperty("level_guid")] public string LevelGUID { get; set; } = "";

        /// <summary>The name of the kind of level; null outside a level.</summary>
        [JsonProperty("level_type")] public string? LevelType { get; set; }

        /// <summary>Counts from 1; outside a level, the player's progress.</summary>
        [JsonProperty("level_id")] public int LevelId { get; set; }

        /// <summary>Tiles left, with those that are on their way to the hand.</summary>
        [JsonProperty("hand")] public int Hand { get; set; }

        /// <summary>With those that are on their way to the counter.</summary>
        [JsonProperty("stars")] public int Stars { get; set; }

        /// <summary>Tiles on the board, without one that is not confirmed.</summary>
        [JsonProperty("tiles")] public int TilesCount { get; set; }

        [JsonProperty("time")] public int PlayTimeSeconds { get; set; }
        [JsonProperty("bonuses")] public int BonusesUsed { get; set; }

        /// <summary>The progress once more; restarts are not counted here.</summary>
        [JsonProperty("attempt")] public int Attempt { get; set; }

        [JsonProperty("progress")] public int Progress { get; set; }
        [JsonProperty("eraser_usages")] public int EraserUsagesCount { get; set; }
        [JsonProperty("stash_usages")] public int StashUsagesCount { get; set; }
        [JsonProperty("cham_usages")] public int ChamUsagesCount { get; set; }
        [JsonProperty("hint_usages")] public int HintUsagesCount { get; set; }
        [JsonProperty("eraser_charges_count")] public int EraserChargesCount { get; set; }
        [JsonProperty("hint_charges_count")] public int HintChargesCount { get; set; }
        [JsonProperty("stash_charges_count")] public int StashChargesCount { get; set; }
        [JsonProperty("cham_charges_count")] public int ChamChargesCount { get; set; }

        /// <summary>Kinds of cover that the level's rule knows.</summary>
        [JsonProperty("coverTypes_total")] public int CoverTypesTotalCount { get; set; }

        [JsonProperty("biome")] public string? Biome { get; set; }
        [JsonProperty("mystics")] public int Mystics { get; set; }
        [JsonProperty("mystics_total")] public int MysticsTotal { get; set; }
        [JsonProperty("chams_placed")] public int ChamsPlaced { get; set; }
        [JsonProperty("collection")] public List<CollectedItemsAnalyticsData> Collection { get; } = [];
    }
}
