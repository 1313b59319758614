using Newtonsoft.Json;

namespace Oskavel.Game.Art.Sounds;

/// <summary>A note by its name, such as "F#4"; A4 is 440 Hz.</summary>
[JsonConverter(typeof(PitchConverter))]
public readonly record struct Pitch(int Semitones)
{
    private const string Names = "C D EF G A B";
    private const int A4 = 57;

    /// <summary>The frequency of A4 in hertz.</summary>
    public const float Concert = 440;

    public float Frequency => Concert * MathF.Pow(2f, (Semitones - A4) / 12f);

    public static Pitch operator +(Pitch pitch, int semitones) => new(pitch.Semitones + semitones);

    public static Pitch Parse(string name)
    {
        bool isSharp = name is [_, '#', _];
        return name is [not ' ', _] or [not ' ', '#', _] && Names.IndexOf(name[0]) is >= 0 and var tone && char.IsAsciiDigit(name[^1])
            ? new Pitch(12 * (name[^1] - '0') + tone + (isSharp ? 1 : 0))
            : throw new FormatException($"'{name}' is no note.");
    }

    private sealed class PitchConverter : JsonConverter<Pitch>
    {
        public override Pitch ReadJson(
            JsonReader reader, Type objectType, Pitch existingValue, bool hasExistingValue, JsonSerializer serializer) =>
            Parse(reader.Value?.ToString() ?? "");

        public override void WriteJson(JsonWriter writer, Pitch value, JsonSerializer serializer) =>
            throw new NotSupportedException("Recipes are only read.");
    }
}
