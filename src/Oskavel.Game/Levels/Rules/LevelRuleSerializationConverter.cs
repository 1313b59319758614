using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Features.Bonuses;

namespace Oskavel.Game.Levels.Rules;

/// <summary>
/// Reads each rule as the kind that its "Type" names. One that can't be read is logged and read as null, so that a single rule
/// never breaks all levels; see <see cref="Configuration.LevelConfiguration.LevelRulesData"/>.
/// </summary>
public sealed class LevelRuleSerializationConverter : KindConverter<LevelRulesData>
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        string path = reader.Path;
        try
        {
            return base.ReadJson(reader, objectType, existingValue, serializer);
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            Log.Error($"The level rule {path} can't be read: {error.Message}");
            return null;
        }
    }

    protected override LevelRulesData Create(JObject members)
    {
        if (!TryGetKind(members, "Type", out BonusTypes kind) || kind == BonusTypes.None)
            throw new JsonSerializationException($"'{members["Type"]}' is no kind of bonus.");

        return kind switch
        {
            BonusTypes.RotationBlockBooster => new RotationBlockRule(),
            BonusTypes.UselessTileBooster => new UselessTileRule(),
            _ => throw new JsonSerializationException($"RuleForBonus '{kind}' is not supported."),
        };
    }
}
