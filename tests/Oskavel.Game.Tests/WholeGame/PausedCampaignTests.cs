namespace Oskavel.Game.Tests.WholeGame;

/// <summary>A player who pauses, leaves for the map and presses the back key at random moments has the same as one who doesn't.</summary>
public sealed class PausedCampaignTests
{
    /// <summary>Another number in it interrupts at other moments.</summary>
    private const string SeedVariable = "OSKAVEL_TEST_SEED";

    [Theory]
    [InlineData(1, 10)]
    [InlineData(11, 20)]
    [InlineData(21, 30)]
    [InlineData(31, 40)]
    [InlineData(41, 50)]
    [InlineData(51, 60)]
    public void Pauses_and_visits_to_the_map_neither_cost_nor_bring_anything(int firstLevel, int lastLevel)
    {
        ulong seed = ulong.TryParse(Environment.GetEnvironmentVariable(SeedVariable), out ulong chosen) ? chosen : 1;
        (IReadOnlyList<ComparablePlay.Belongings> expected, IReadOnlyList<string> expectedStore) = PlayCalmly(firstLevel, lastLevel);

        using var play = new ComparablePlay(firstLevel - 1, seed);
        int compared = 0;
        while (!play.HasPassed(lastLevel))
        {
            play.Act();
            for (; compared < play.Seen.Count; compared++)
            {
                (string place, string belongings) = play.Seen[compared];
                place.ShouldBe(expected[compared].Place, play.Interruptions);
                ShouldMatch(belongings.Split('\n'), expected[compared].Description.Split('\n'), $"At {place}, after\n{play.Interruptions}");
            }
        }

        ShouldMatch(play.ReadStore(), expectedStore, $"At the end, after\n{play.Interruptions}");
    }

    private static (IReadOnlyList<ComparablePlay.Belongings> Seen, IReadOnlyList<string> Store) PlayCalmly(int firstLevel, int lastLevel)
    {
        using var play = new ComparablePlay(firstLevel - 1, seed: null);
        while (!play.HasPassed(lastLevel))
            play.Act();
        return (play.Seen, play.ReadStore());
    }

    /// <summary>They are long, so a failure shows only the first differences.</summary>
    private static void ShouldMatch(IReadOnlyList<string> lines, IReadOnlyList<string> expected, string where)
    {
        if (!lines.SequenceEqual(expected))
            Assert.Fail($"{where}\nonly here:\n{string.Join('\n', lines.Except(expected).Take(5))}\nmissing:\n{string.Join('\n', expected.Except(lines).Take(5))}");
    }
}
