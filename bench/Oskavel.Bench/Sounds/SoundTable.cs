/*
 * Turns each sound of the library and each scene from Mixes into a WAV file and a line of a table
 * on the console. Run checks the arguments, prints the header and sends both sources through Add,
 * which writes the file, has Measures examine the samples and prints the figures. Header and
 * figures share the format in Row, so both must supply the same fourteen cells in the same order.
 */
using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Sounds;

namespace Oskavel.Bench.Sounds;

/// <summary>
/// Writes what the game plays to WAV files, and prints for each how loud it is and how its strength is spread over the octaves. A
/// piece of music also shows how often its melody has its commonest note, its darkest half minute, and how wide it is.
/// </summary>
internal static class SoundTable
{
    private const string Usage = "Usage: sounds FOLDER. The WAV files are written there.";

    /// <summary>Returns the exit code: 0, or 2 for invalid arguments.</summary>
    public static int Run(string[] arguments)
    {
        if (arguments is not [string folder])
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        Directory.CreateDirectory(folder);
        Console.WriteLine(Row(["", "seconds", "LUFS", "loudest", "laptop", "peak", .. Measures.OctaveCentres.Select(centre => $"{centre} Hz"), "commonest", "darkest", "sides"]));
        // The block disposes this runtime before Mixes.Record starts a game of its own.
        using (var runtime = new Runtime())
        {
            var sounds = new SoundLibrary(runtime.Content, new RandomSource(1));
            foreach (string name in sounds.Names)
            {
                AudioClip[] takes = [.. sounds.Find(name)!];
                // The takes are joined end to end into one recording. The rate and channel count
                // of the first stand for all, so the takes of one sound must agree in them.
                // Without an arrangement the melody is null, and the sound counts as no music.
                Add(folder, name, [.. takes.SelectMany(take => take.Samples.ToArray())], takes[0].Rate, takes[0].Channels, sounds.Arrange(name)?.Melody);
            }
        }

        foreach ((string name, float[] samples) in Mixes.Record())
            Add(folder, name, samples, AudioMixer.Rate, channels: 2);
        Console.WriteLine();
        Console.WriteLine("Loudness is in LUFS: of the whole, of the loudest 0.4 seconds, and of these without what lies below 250 Hz. The peak is in");
        Console.WriteLine("dBTP. The octaves are in decibels above the one around 250 Hz. All takes of a sound are measured together.");
        Console.WriteLine("The darkest half minute of music is measured at 2000 and at 4000 Hz. Its sides are in decibels above its middle.");
        return 0;
    }

    private static void Add(string folder, string name, float[] samples, int rate, int channels, IReadOnlyList<Pitch>? melody = null)
    {
        WavWriter.Write(Path.Combine(folder, $"{name}.wav"), samples, rate, channels);
        Measures found = Measures.Of(samples, rate, channels);
        // Three empty cells keep the column count right for what is not music. The share is a
        // whole-number division: a note that occurs 10 times in a melody of 40 gives 100 * 10 / 40
        // = 25 %, and 1 in 3 gives 33 %.
        string[] ofMusic = melody == null ? ["", "", ""] :
        [
            $"{100 * melody.CountBy(static note => note).Max(static count => count.Value) / melody.Count} %",
            string.Join(' ', Measures.OctaveCentres.Zip(found.Darkest).Where(static octave => octave.First >= 2000).Select(static octave => $"{octave.Second:F0}")),
            $"{found.Sides:F0}",
        ];
        // Samples are interleaved, so the length is divided by the channels first: 96,000 stereo
        // samples at a rate of 48,000 last one second. The octaves are cast because Row takes
        // objects.
        Console.WriteLine(Row(
        [
            name, samples.Length / channels / (float)rate, found.Loudness.Whole, found.Loudness.Loudest, found.OnLaptop, found.TruePeak,
            .. found.Octaves.Cast<object>(), .. ofMusic,
        ]));
    }

    /// <summary>
    /// Number formats such as F1 have no effect on strings, which lets the header use the same
    /// format as the figures. A negative width aligns to the left.
    /// </summary>
    private static string Row(object[] cells) => string.Format(
        CultureInfo.InvariantCulture,
        "{0,-18} {1,7:F1} {2,6:F1} {3,7:F1} {4,6:F1} {5,5:F1} | {6,6:F0} {7,6:F0} {8,7:F0} {9,7:F0} {10,7:F0} | {11,9} {12,7} {13,5}", cells);
}
