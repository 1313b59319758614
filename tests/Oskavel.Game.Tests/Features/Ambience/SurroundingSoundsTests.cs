/*
 * Listens for fifteen minutes of game time to one object of each kind near the centre and to a
 * second set farther off. The loop steps the game, notes which placement each newly started clip
 * belongs to, and measures the silence before it. The near set must be heard in full, with uneven
 * pauses, while the far set stays mute; with the setting at 0 nothing may sound at all.
 */
using System.Numerics;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.Ambience;

public sealed class SurroundingSoundsTests : IDisposable
{
    /// <summary>
    /// Listed in sorted order, because the test joins a SortedSet and compares the text.
    /// </summary>
    private const string Everything =
        "AMUSEMENT_PARK, LIFE_AROUND_AIRCRAFT, LIFE_AROUND_GULLS, LIFE_AROUND_HARVESTER, LIFE_AROUND_SHEEPS, LIFE_AROUND_TRAWLER";

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1, Everything)]
    [InlineData(0, "")]
    public void What_lives_on_and_around_the_land_is_heard_now_and_then_unless_a_setting_silences_it(int setting, string expected)
    {
        World world = _game.StartFirstLevel(new StartConditions { Settings = $"\"game_viewport_sounds_enable\": {setting}" });
        SceneObject near = world.Scene.Add("Near"), far = world.Scene.Add("Far");
        far.Position = new Vector3(0, 0, 12);
        SceneObject[] things = [.. CreateOneOfEachKind(near), .. CreateOneOfEachKind(far)];

        SortedSet<string> heard = [];
        HashSet<int> rests = [];
        AudioSource? last = null;
        int rest = 0;
        // 900 seconds at four steps a second, so that rare sounds also get their turn.
        for (int i = 0; i < 4 * 900; i++)
        {
            foreach (SceneObject thing in things)
                thing.LocalPosition = Vector3.Zero; // Some would wander off.
            _game.Step(1, seconds: 0.25f);
            far.GetAllInChildren<AudioSource>().ShouldAllBe(source => !source.IsPlaying);
            // SingleOrDefault throws when two sources play at once, so this line also checks that
            // sounds do not overlap.
            AudioSource? playing = near.GetAllInChildren<AudioSource>().SingleOrDefault(source => source.IsPlaying);
            rest++;
            // Only the change from silence to sound counts as a start; a clip that lasts several
            // steps is noted once, with the steps that have passed since the one before was last
            // heard.
            if (playing != null && last == null)
            {
                rests.Add(rest);
                // Single demands that the clip belongs to exactly one placement.
                heard.Add($"{SoundConfig.Current.SoundPlacementConfigurations()!.Single(entry => entry.AudioClips.Contains(playing.Clip)).SoundPlacement}");
            }

            if (playing != null)
                rest = 0;
            last = playing;
        }

        // More than 15 different pause lengths are expected when something was heard, and no more
        // than 15 when nothing was.
        string.Join(", ", heard).ShouldBe(expected);
        (rests.Count > 15).ShouldBe(heard.Count > 0, "The rests are uneven.");
    }

    private static List<SceneObject> CreateOneOfEachKind(SceneObject place)
    {
        BiomeArt art = BiomeArt.Of(BiomeTypes.Standard)!;
        FlyingDecorManagerConfig decor = ConfigAssets.Get<FlyingDecorManagerConfig>();
        string[] covers = ["landmark_carousel", "Standard_Production_Field_0", "Standard_Production_Water_0"];
        return
        [
            .. covers.Select(name => art.Templates.Covers.Single(cover => cover.Name == name).Create(place).Object),
            BiomeLifeConfig.Of(BiomeTypes.Standard).LifeTypeDatas.Single(life => life.LifeId == "creature_sheep").Prefabs[0].Create(place).Object,
            decor.GetDecorPrefab("Gulls")!.Create(place).Object,
            decor.GetDecorPrefab("Balloon")!.Create(place).Object,
        ];
    }
}
