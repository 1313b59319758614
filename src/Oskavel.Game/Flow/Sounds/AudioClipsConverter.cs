/*
 * Replaces each sound name in a JSON array by all its takes, joined into one flat list in the
 * order of the names.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Audio;
using Oskavel.Game.Art.Sounds;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Reads the clips of a sound placement by the names of their sounds.</summary>
internal sealed class AudioClipsConverter(SoundLibrary sounds) : JsonConverter<IReadOnlyList<AudioClip>>
{
    public override IReadOnlyList<AudioClip> ReadJson(
        JsonReader reader, Type objectType, IReadOnlyList<AudioClip>? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // A JSON null gives an empty list.
        string[] names = serializer.Deserialize<string[]>(reader) ?? [];
        // One unknown name fails the whole read; no shorter list is returned.
        return [.. names.SelectMany(name =>
            sounds.Find(name) ?? throw new JsonSerializationException($"There is no sound '{name}', or its instrument is unknown."))];
    }

    public override void WriteJson(JsonWriter writer, IReadOnlyList<AudioClip>? value, JsonSerializer serializer) =>
        throw new NotSupportedException("Sounds are only read.");
}
