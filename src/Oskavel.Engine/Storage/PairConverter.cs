/*
 * Lets Newtonsoft.Json store a vector type as two named numbers: the given functions split and
 * join the vector, and a private pair carries the numbers between them and the serializer.
 */
using Newtonsoft.Json;

namespace Oskavel.Engine.Storage;

/// <summary>Writes a vector as {"x", "y"}; reads small and capital names alike.</summary>
internal sealed class PairConverter<TVector, TNumber>(
    Func<TVector, (TNumber X, TNumber Y)> split, Func<TNumber, TNumber, TVector> join) : JsonConverter<TVector>
    where TVector : struct
    where TNumber : struct
{
    public override void WriteJson(JsonWriter writer, TVector value, JsonSerializer serializer)
    {
        (TNumber x, TNumber y) = split(value);
        // Pair is another type than TVector, so the serializer doesn't call this converter again.
        serializer.Serialize(writer, new Pair(x, y));
    }

    public override TVector ReadJson(
        JsonReader reader, Type objectType, TVector existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // A missing name leaves its number at zero: {"x": 3} gives (3, 0).
        Pair pair = serializer.Deserialize<Pair>(reader);
        return join(pair.X, pair.Y);
    }

    /// <summary>
    /// Without "property:", the attributes would go to the constructor's parameters.
    /// </summary>
    private readonly record struct Pair(
        [property: JsonProperty("x")] TNumber X,
        [property: JsonProperty("y")] TNumber Y);
}
