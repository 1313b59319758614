/*
 * Checks two rules of the autoplay data: intelligence levels survive being written and read as
 * JSON, and skills are recharged at the right turns.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.DevTools.Tools.Autoplay;

namespace Oskavel.Game.Tests.DevTools.Tools.Autoplay;

public sealed class AutoPlaySettingsTests
{
    [Fact]
    public void Every_intelligence_level_is_the_same_after_it_was_stored()
    {
        // The upper bound is included. Level 0 gives an intelligence of 0.1 and level 7 gives 0.8.
        for (int level = 0; level <= AutoPlaySettings.IntelligenceMaxLevel; level++)
        {
            AutoPlaySettings loaded = Json.Read<AutoPlaySettings>(Json.Write(new AutoPlaySettings { IntelligenceLevel = level }))!;
            (loaded.IntelligenceLevel, loaded.Intelligence).ShouldBe((level, (level + 1) / 10f));
        }
    }

    /// <summary>
    /// Turn 0 counts as a multiple of 10, but an interval of 0 is not due even then.
    /// </summary>
    [Theory]
    [InlineData(10, 0, true)]
    [InlineData(10, 20, true)]
    [InlineData(10, 21, false)]
    [InlineData(0, 0, false)]
    public void Skills_are_recharged_on_multiples_of_an_interval_above_zero(int interval, int turn, bool isDue) =>
        new AutoPlayConfig { SkillRechargeInterval = interval }.IsRechargeTurn(turn).ShouldBe(isDue);
}
