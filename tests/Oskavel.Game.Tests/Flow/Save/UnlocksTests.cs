/*
 * Checks at what progress keys open and what completing a level opens. Start must come first in a
 * test: it writes the remote settings, starts the game and returns its UnlocksManager. The tests
 * then move the player on through GameModel and ask the manager.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Flow.Save;

public sealed class UnlocksTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("""[{"Progress":0,"Keys":["First"]},{"Progress":2,"Keys":[" ","Second"]},{"Progress":4,"Keys":["Second"]}]""", 2)]
    [InlineData("no list", 0)]
    public void Keys_open_when_the_player_has_come_far_enough(string remote, int progressToSecond)
    {
        UnlocksManager unlocks = Start(remote);
        // The expected number also tells the rows apart: it is above 0 only where the remote text
        // can be read.
        bool isRemote = progressToSecond > 0;
        List<string> told = [];
        unlocks.OnProgressUnlockAsObservable().Subscribe(told.Add);
        GameModel.GetUnlock("First").Value.ShouldBe(isRemote ? UnlockState.Unlocked : UnlockState.Locked);
        GameModel.SetIntParam(GameKeys.Progress, 2);
        told.ShouldBe(isRemote ? ["First", "Second"] : []);
        // "Second" is listed at 2 and at 4, and the lower one counts. The blank key beside it is
        // never told.
        unlocks.GetProgressToUnlock("Second").ShouldBe(progressToSecond);
        unlocks.GetProgressToUnlock("EndlessMode").ShouldBe(isRemote ? 0 : 9);
        if (remote == "no list")
            _game.ExpectErrors("game_progress_unlocks can't be read");
    }

    [Theory]
    [InlineData(LevelTypes.Main, 1, "")]
    [InlineData(LevelTypes.Main, 2, "CoverType Water")]
    [InlineData(LevelTypes.Main, 4, "Biome WildWest")]
    [InlineData(LevelTypes.Main, 6, "CoverType Town + Sand")]
    [InlineData(LevelTypes.Main, 14, "CoverType Mountain")]
    [InlineData(LevelTypes.Extra, 4, "")]
    public void Completing_a_level_opens_what_the_next_one_has_for_the_first_time(LevelTypes type, int id, string expected)
    {
        List<BaseUnlock> unlocks = Start("").GetLevelUnlocks(type, id);
        string.Join(", ", unlocks.Select(unlock => $"{unlock.GetUnlockType()} {Name(unlock)}")).ShouldBe(expected);

        // An unlock that is neither a biome nor a cover type fails at the cast. "Town + Sand" is
        // one unlock with two types, whereas separate unlocks are joined by a comma.
        static string Name(BaseUnlock unlock) => unlock is BiomeUnlock biome ? $"{biome.Biome}" : string.Join(" + ", ((CoverTypeUnlock)unlock).CoverTypes);
    }

    /// <summary>
    /// Settings are named by text, which the compiler can't check against the public fields of
    /// QuendleGameConfig; null stands for a key without a setting.
    /// </summary>
    [Fact]
    public void What_can_be_switched_off_names_a_remote_setting() => Start("").Config.KeyLooks.Values.Select(static look => look.Setting)
        .ShouldBeSubsetOf([null, .. typeof(QuendleGameConfig).GetFields().Select(static field => field.Name)]);

    private UnlocksManager Start(string remote)
    {
        // Written before the start, so that the game finds it. The list is a string inside the
        // JSON, and the serializer escapes its quotes.
        _game.Runtime.PlayerData.Write(
            "remote-config.json", Newtonsoft.Json.JsonConvert.SerializeObject(new { game_settings = new { game_progress_unlocks = remote } }));
        return _game.StartGame().Require<UnlocksManager>();
    }
}
