using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Oskavel.Engine.Storage;

/// <summary>Finds the empty texts that stand where a record or a list belongs: the JSON reader would make null of them.</summary>
internal static class EmptyTexts
{
    /// <param name="type">What is to be read from the tokens.</param>
    public static IEnumerable<JToken> Find(JToken tokens, Type? type, JsonSerializer reader)
    {
        // What a converter reads is its own business.
        if (type == null || reader.Converters.Any(converter => converter.CanConvert(type))
            || reader.ContractResolver.ResolveContract(type) is not JsonContainerContract { Converter: null } contract)
            return [];

        return tokens switch
        {
            JValue { Value: "" } => [tokens],
            JArray list => list.SelectMany(item => Find(item, (contract as JsonArrayContract)?.CollectionItemType, reader)),
            JObject members => FindInMembers(members, contract, reader),
            _ => [],
        };
    }

    /// <param name="contract">That of the record or the map with these members.</param>
    public static IEnumerable<JToken> FindInMembers(JObject members, JsonContract contract, JsonSerializer reader) =>
        members.Properties().SelectMany(member => Find(member.Value, TypeOf(contract, member.Name), reader));

    public static string Describe(string path) => $"There is an empty text where a record or a list belongs. Path '{path}'.";

    private static Type? TypeOf(JsonContract contract, string member) => contract switch
    {
        JsonObjectContract record when record.Properties.GetClosestMatchProperty(member) is { Converter: null } known => known.PropertyType,
        JsonDictionaryContract map => map.DictionaryValueType,
        _ => null,
    };
}
