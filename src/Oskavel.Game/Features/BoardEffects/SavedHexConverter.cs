using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Reads a cell of a saved level. An effect that can't be read is logged and left out, so that it doesn't cost the level.</summary>
public sealed class SavedHexConverter : JsonConverter<Hex>
{
    public override bool CanWrite => false;

    public override Hex? ReadJson(JsonReader reader, Type objectType, Hex? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (JToken.Load(reader) is not JObject members || Read<HexCoord?>(members["Pos"]) is not { } place)
            return null;

        return new Hex(place, (members["Effects"] as JArray ?? []).Select(Read<EffectBase>).OfType<EffectBase>());
    }

    public override void WriteJson(JsonWriter writer, Hex? value, JsonSerializer serializer) =>
        throw new NotSupportedException($"{nameof(SavedHexConverter)} only reads.");

    private static T? Read<T>(JToken? token) => Json.ReadOrDefault<T>(token?.ToString(Formatting.None), "A saved board effect");
}
