using Newtonsoft.Json;

namespace Oskavel.Game.Art.Sounds;

/// <summary>A note by its name, such as "F#4"; A4 is 440 Hz.</summary>
[JsonConverter(typeof(PitchConverter))]
public readonly record struct Pitch(int Semitones)
{
    private const string Names = "C D EF G A B";
    private const int A4 = 57;

    internal const int Octave = 12, Fifth = 7;

    /// <summary>The frequency of A4 in hertz.</summary>
    public const float Concert = 440;

    /// <summary>D, E, F#, A and B. Sound effects and most of each tune are made of these, so that everything goes together.</summary>
    private static readonly int[] Scale = [2, 4, 6, 9, 11];

    /// <summary>Which of the twelve tones it is, in any octave.</summary>
    internal int Tone => Semitones % Octave;

    public float Frequency => Concert * MathF.Pow(2f, (Semitones - A4) / 12f);

    public static Pitch operator +(Pitch pitch, int semitones) => new(pitch.Semitones + semitones);

    public static Pitch operator -(Pitch pitch, int semitones) => new(pitch.Semitones - semitones);

    /// <summary>The semitones from one to another.</summary>
    public static int operator -(Pitch to, Pitch from) => to.Semitones - from.Semitones;

    /// <summary>The next higher pitch with a tone; itself if it has that tone.</summary>
    internal Pitch UpTo(int tone) => this + (tone - Tone + Octave) % Octave;

    /// <summary>The next pitch of the scale: the lower one for a negative direction, else the higher one.</summary>
    internal Pitch Neighbour(int direction)
    {
        Pitch pitch = this;
        do
            pitch += direction < 0 ? -1 : 1;
        while (!Scale.Contains(pitch.Tone));
        return pitch;
    }

    public static Pitch Parse(string name)
    {
        bool isSharp = name is [_, '#', _];
        return name is [not ' ', _] or [not ' ', '#', _] && Names.IndexOf(name[0]) is >= 0 and var tone && char.IsAsciiDigit(name[^1])
            ? new Pitch(Octave * (name[^1] - '0') + tone + (isSharp ? 1 : 0))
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
