/*
 * Damages copies of a played store in many ways and checks that opening them still yields the
 * progress, coins and gems of the win. The class fixture plays once and is shared, while each case
 * works on copies in its own folder. Two tables, one of file suffixes and one of damaging actions,
 * are combined into 3 * 5 = 15 cases.
 */
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>Whatever happens to the files of the store, the player has at least what they had at their last win.</summary>
public sealed class DamagedStoreTests(StoreAfterWin played) : IClassFixture<StoreAfterWin>, IDisposable
{
    /// <summary>Each damage hits other places every time.</summary>
    private const int Times = 10;

    private static readonly Dictionary<string, string[]> Files = new()
    {
        ["the database"] = [""],
        ["its log"] = ["-wal"],
        ["both"] = ["", "-wal"],
    };

    private static readonly Dictionary<string, Action<string, Random>> Damages = new()
    {
        ["bytes changed"] = (file, random) =>
        {
            byte[] bytes = File.ReadAllBytes(file);
            // XOR with 1 to 255 changes the byte at every hit, as only 0 would leave it alone.
            for (int i = 0; i < 29; i++)
                bytes[random.Next(bytes.Length)] ^= (byte)random.Next(1, 256);
            File.WriteAllBytes(file, bytes);
        },
        ["a page cleared"] = (file, random) =>
        {
            byte[] bytes = File.ReadAllBytes(file);
            // Clears one whole block at a multiple of 4096: a file of 12288 bytes offers the
            // offsets 0, 4096 and 8192. The file must hold at least one block.
            bytes.AsSpan(random.Next(bytes.Length / 4096) * 4096, 4096).Clear();
            File.WriteAllBytes(file, bytes);
        },
        ["cut off"] = (file, random) =>
        {
            using FileStream stream = File.OpenWrite(file);
            // The upper bound is exclusive, so at least one byte remains and at least one is lost.
            stream.SetLength(random.NextInt64(1, stream.Length));
        },
        ["empty"] = (file, _) => File.WriteAllText(file, ""),
        ["missing"] = (file, _) => File.Delete(file),
    };

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("oskavel-");

    public static MatrixTheoryData<string, string> Table => new(Files.Keys, Damages.Keys);

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [MemberData(nameof(Table))]
    public void What_was_won_is_there(string files, string damage)
    {
        // The fixed seed repeats the same damages in each test run, while the ten passes differ
        // from one another.
        var random = new Random(1);
        for (int time = 0; time < Times; time++)
        {
            using var game = new TestGame();
            string database = played.CopyTo(_folder);
            foreach (string file in Files[files])
                Damages[damage](database + file, random);

            using (Preferences store = Preferences.Open(database))
            {
                (int progress, int coins, int gems) = StoreAfterWin.Owned(store);
                progress.ShouldBeGreaterThanOrEqualTo(played.Won.Progress);
                coins.ShouldBeGreaterThanOrEqualTo(played.Won.Coins);
                gems.ShouldBeGreaterThanOrEqualTo(played.Won.Gems);
                store.IsLasting.ShouldBeTrue();
                // Falling back to the copy is logged once; any other recovery must be silent.
                game.TakeErrors().Count.ShouldBe(store.IsFromCopy ? 1 : 0);
                // Writing and reopening shows that the recovered store is usable and needs no
                // second recovery.
                store.SetInt("later", time);
            }

            using Preferences next = Preferences.Open(database);
            (next.GetInt("later"), next.IsFromCopy).ShouldBe((time, false));
        }
    }
}
