/*
 * Checks what SoundManager plays by reading the last sample of each mix. Author replaces the whole
 * sound configuration with clips of constant level, an action starts them, and Hear or a longer
 * Play lets them reach the mixer, so that a sum such as 0.1 + 0.2 tells who is playing. Music adds
 * two matters to plain sounds: it crosses over during Fade seconds, and the volume set in the
 * constructor applies to the first music only. The later tests cover the choice of a
 * configuration, recordings in the player's folder and the components that sound by themselves.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Flow.Shell;

/// <summary>Listens to the mixer. Each clip of these tests has a level of its own, by which it is known.</summary>
public sealed class SoundManagerTests : IDisposable
{
    /// <summary>
    /// Seconds in which one piece of music gives way to another. Many spans below are built on it,
    /// so it has to match the game's own fade.
    /// </summary>
    private const float Fade = 3;

    private readonly EmptyBoardFixture _fixture = new();
    private readonly SoundConfig _config;
    private float _heard;

    public SoundManagerTests()
    {
        _config = SoundConfig.Current;
        // The first music is heard at half its level, later music in full. Tests that need plain
        // numbers set this to 1 or let another piece go first.
        _config.MusicVolume = 0.5f;
        AudioMixer.Current.Mixed += samples => _heard = samples[^1];
    }

    private TestGame Game => _fixture.Game;
    private SoundManager Sounds => SoundManager.Instance;
    private World World => Game.Runtime.World;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void What_happens_on_the_board_is_heard()
    {
        // The clip for turning is there as a trap: 0.2 must not be heard, since the tile can't be
        // turned.
        Author(Entry(SoundPlacements.TILE_PRESET, 0.1f), Entry(SoundPlacements.TILE_ROTATION, 0.2f), Entry(SoundPlacements.TILE_ROTATION_DISABLED_PLACED, 0.3f));
        _fixture.Board.Config.PreSetTileSoundPlacement = SoundPlacements.TILE_PRESET;
        HexCoverData tile = EmptyBoardFixture.Tile((CoverTypes.Field, 6));
        tile.HexState = HexStates.RotationDisable;
        _fixture.Try(HexCoord.Zero, tile);
        Hear().ShouldBe(0.1f, 0.001f);

        // Longer than the clip's half second, so the next reading holds the placing alone.
        Game.Play(1);
        _fixture.Board.PlaceCurrentGameHex();
        Hear().ShouldBe(0.3f, 0.001f);
    }

    [Fact]
    public void Each_switch_silences_its_own_at_once()
    {
        // Music counts half here: 0.4 * 0.5 + 0.1 = 0.3 for both together.
        Author(Entry(SoundPlacements.TILE_PLACE, 0.1f), Entry(SoundPlacements.MENU_BACKGROUND_MUSIC, 0.4f, seconds: 60));
        Sounds.PlayBackgroundMusic(SoundPlacements.MENU_BACKGROUND_MUSIC);
        Sounds.PlaySound(SoundPlacements.TILE_PLACE);
        Hear().ShouldBe(0.3f, 0.001f);

        GameModel.SetBoolParam(GameKeys.SoundDisabledKey, true);
        Hear().ShouldBe(0.2f, 0.001f);
        Game.Play(1);
        // A sound asked for while sounds are off is dropped, not kept until they return.
        Sounds.PlaySound(SoundPlacements.TILE_PLACE);
        GameModel.SetBoolParam(GameKeys.SoundDisabledKey, false);
        Hear().ShouldBe(0.2f, 0.001f, "It was asked for while sounds were off.");

        GameModel.SetBoolParam(GameKeys.MusicDisabledKey, true);
        Sounds.PlaySound(SoundPlacements.TILE_PLACE);
        Hear().ShouldBe(0.1f, 0.005f);
        // The tile's clip of half a second is still running, so the music's 0.2 comes back on top
        // of its 0.1.
        GameModel.SetBoolParam(GameKeys.MusicDisabledKey, false);
        Hear().ShouldBe(0.3f, 0.005f);
    }

    [Fact]
    public void Music_fades_from_state_to_state()
    {
        Author(Entry(SoundPlacements.MENU_BACKGROUND_MUSIC, 0.1f, seconds: 60), Entry(SoundPlacements.GAME_BACKGROUND_MUSIC, 0.4f, seconds: 60));
        GameManager manager = _fixture.Manager;
        manager.SetGameState(GameStates.MainMenu);
        Hear().ShouldBe(0.05f, 0.001f, "The first music plays at the authored volume.");

        manager.SetGameState(GameStates.LevelStart);
        Game.Play(Fade);
        // LevelStart has no music of its own, so the menu's goes on instead of falling silent.
        _heard.ShouldBe(0.05f, 0.001f, "Nothing else is authored for the start of a level.");
        manager.SetGameState(GameStates.Game);
        Game.Play(Fade / 2);
        // Halfway the menu's 0.05 has sunk to 0.025 and the game's 0.4 has risen to 0.2. The
        // newcomer heads for its full level, not for half.
        _heard.ShouldBe(0.025f + 0.2f, 0.01f);
        Game.Play(Fade);
        _heard.ShouldBe(0.4f, 0.001f);

        manager.SetGameState(GameStates.MainMenu);
        Game.Play(Fade / 2);
        manager.SetGameState(GameStates.Game);
        // Halfway back to the menu the game's music stands at 0.2 and the menu's at 0.05. Starting
        // the game's afresh would drop the sum well below 0.25.
        Hear().ShouldBe(0.25f, 0.02f, "The music that was fading away comes back from where it was.");
        Game.Play(Fade + 0.1f);
        _heard.ShouldBe(0.4f, 0.001f);
    }

    [Fact]
    public void Music_that_has_faded_away_takes_no_memory_and_is_arranged_anew_once_it_has_been_heard()
    {
        // A clip that is composed on demand, 60 seconds long. Its level shows the arrangement: 0.2
        // for version 0 and 0.3 for version 1.
        var piece = new AudioClip("Piece", 1000, 1, 60000, (samples, version) => samples.AsSpan().Fill(0.2f + 0.1f * version));
        Author(Entry(SoundPlacements.MENU_BACKGROUND_MUSIC, [piece]), Entry(SoundPlacements.GAME_BACKGROUND_MUSIC, 0.4f, seconds: 60));
        Sounds.PlayBackgroundMusic(SoundPlacements.MENU_BACKGROUND_MUSIC);
        Hear().ShouldBe(0.1f, 0.001f);
        Sounds.PlayBackgroundMusic(SoundPlacements.GAME_BACKGROUND_MUSIC);
        Game.Play(Fade / 2);
        // The samples are still needed in the middle of the fade and are given up only after it.
        piece.IsReady.ShouldBeTrue();
        Game.Play(Fade);
        piece.IsReady.ShouldBeFalse();

        // Composed again, but still version 0, since little of it has been heard. It is no longer
        // the first music, so 0.2 comes through in full.
        Return().ShouldBe(0.2f, 0.001f);
        // After 40 more seconds it counts as heard, and its next return brings version 1.
        Game.Play(40);
        Return().ShouldBe(0.3f, 0.001f);

        // Leaves for the other music, long enough for the piece to be given up, and comes back to
        // it.
        float Return()
        {
            Sounds.PlayBackgroundMusic(SoundPlacements.GAME_BACKGROUND_MUSIC);
            Game.Play(Fade + 1);
            Sounds.PlayBackgroundMusic(SoundPlacements.MENU_BACKGROUND_MUSIC);
            Game.Play(Fade + 1);
            return _heard;
        }
    }

    [Fact]
    public void A_playlist_never_plays_a_piece_twice_in_a_row_and_a_single_piece_just_goes_on()
    {
        Author(Entry(SoundPlacements.GAME_BACKGROUND_MUSIC, [Clip(0.1f, 10), Clip(0.2f, 10), Clip(0.4f, 10)]), Entry(SoundPlacements.MENU_BACKGROUND_MUSIC, 0.05f, seconds: 2));
        Sounds.PlayBackgroundMusic(SoundPlacements.GAME_BACKGROUND_MUSIC);
        // A piece of 10 seconds starts to give way at 10 - 3 = 7. Reading at 6.9 and every 7
        // seconds after that finds one piece alone each time, just before the next change.
        Game.Play(6.9f);
        // Doubled because the first music plays at half volume.
        List<float> heard = [MathF.Round(_heard * 2, 2)];
        for (int i = 0; i < 8; i++)
        {
            Game.Play(7);
            heard.Add(MathF.Round(_heard, 2));
            heard[^1].ShouldNotBe(heard[^2]);
        }

        heard.Distinct().Count().ShouldBe(3);
        Sounds.PlayBackgroundMusic(SoundPlacements.MENU_BACKGROUND_MUSIC);
        Game.Play(Fade + 0.1f);
        // The only piece lasts 2 seconds, and these 7 seconds cross its seam several times. Any
        // fade or gap there would show as a dip.
        for (int i = 0; i < 10; i++)
        {
            Game.Play(0.7f);
            _heard.ShouldBe(0.05f, 0.001f);
        }
    }

    [Fact]
    public void What_the_game_starts_with_goes_on_and_no_level_begins_as_the_last_one_did()
    {
        // The lists share their pieces, so a change of moment may find the playing piece in the
        // new list too.
        AudioClip[] pieces = [Clip(0.1f, 10), Clip(0.2f, 10), Clip(0.4f, 10), Clip(0.8f, 10)];
        _config.MusicVolume = 1;
        Author(
            Entry(SoundPlacements.INITIAL_BACKGROUND_MUSIC, pieces[..1]), Entry(SoundPlacements.MENU_BACKGROUND_MUSIC, pieces[..3]),
            Entry(SoundPlacements.GAME_BACKGROUND_MUSIC, pieces));
        Sounds.PlayBackgroundMusic(SoundPlacements.INITIAL_BACKGROUND_MUSIC);
        Game.Play(2);
        Sounds.PlayBackgroundMusic(SoundPlacements.MENU_BACKGROUND_MUSIC);
        // At 6.9 seconds the opening piece still plays alone, as the menu's list contains it. By
        // 10.1 it has ended, and one of 0.2 or 0.4 has taken over.
        Game.Play(4.9f);
        _heard.ShouldBe(0.1f, 0.001f);
        Game.Play(Fade + 0.2f);
        _heard.ShouldBeGreaterThan(0.15f, "It gives way at its own end.");

        List<float> openings = [];
        for (int level = 0; level < 20; level++)
        {
            float onMap = Begin(SoundPlacements.MENU_BACKGROUND_MUSIC);
            openings.Add(Begin(SoundPlacements.GAME_BACKGROUND_MUSIC));
            // A level opens with another piece than the map has just played, although the lists
            // overlap.
            openings[^1].ShouldNotBe(onMap);
        }

        // Neighbouring levels must open differently, and over 20 levels each of the four pieces
        // must have its turn.
        openings.Zip(openings.Skip(1)).ShouldAllBe(pair => pair.First != pair.Second);
        openings.Distinct().Count().ShouldBe(4);

        // Waits until the fade is over but not until 7 seconds, when the piece itself would give
        // way.
        float Begin(SoundPlacements placement)
        {
            Sounds.PlayBackgroundMusic(placement);
            Game.Play(Fade + 0.2f);
            return MathF.Round(_heard, 1);
        }
    }

    [Fact]
    public void Each_piece_is_heard_before_one_comes_back_and_then_goes_on_where_it_was_cut()
    {
        const float Level = 20;
        // The level encodes piece and place: piece 2 at second 20 gives (2 + 0.2) / 10 = 0.22.
        AudioClip[] pieces = [.. Enumerable.Range(1, 4).Select(Rising)];
        Author(Entry(SoundPlacements.MENU_BACKGROUND_MUSIC, 0.05f, seconds: 60), Entry(SoundPlacements.GAME_BACKGROUND_MUSIC, pieces));
        // Takes the place of the first music, so that the halved volume doesn't fall on a piece
        // whose level has to be decoded.
        Sounds.PlayBackgroundMusic(SoundPlacements.MENU_BACKGROUND_MUSIC);
        List<(int Piece, float Second)> heard = [];
        for (int level = 0; level < 12; level++)
        {
            Sounds.PlayBackgroundMusic(SoundPlacements.GAME_BACKGROUND_MUSIC);
            Game.Play(Level);
            // Undoes the encoding: 0.22 * 10 = 2.2, whose whole part is piece 2 and whose fraction
            // times 100 is second 20.
            heard.Add(((int)(_heard * 10), _heard * 10 % 1 * 100));
            Sounds.PlayBackgroundMusic(SoundPlacements.MENU_BACKGROUND_MUSIC);
            Game.Play(Fade + 1);
        }

        // Twelve levels make three rounds of four, and no piece may return within a round.
        foreach ((int Piece, float Second)[] round in heard.Chunk(4))
            round.DistinctBy(piece => piece.Piece).Count().ShouldBe(4);
        // A piece resumes at the moment it was cut: 20, 40, 60. The 3 seconds it goes on while
        // fading away don't count, for they would break the tolerance of 0.5.
        foreach (IGrouping<int, (int, float Second)> piece in heard.GroupBy(piece => piece.Piece))
            piece.Select(time => time.Second).ShouldBe([Level, 2 * Level, 3 * Level], tolerance: 0.5);

        // From its number to just below the next one, in a hundred seconds.
        static AudioClip Rising(int number) =>
            new($"{number}", 100, 1, [.. Enumerable.Range(0, 10000).Select(i => (number + i / 10000f) / 10)]);
    }

    [Fact]
    public void A_piece_that_is_composed_late_is_still_heard_to_its_end()
    {
        // Holds back composing until the test lets it go, as a slow machine would.
        using var mayBegin = new ManualResetEventSlim();
        AudioClip[] pieces = [.. Enumerable.Range(0, 2).Select(number => new AudioClip($"{number}", 1000, 1, 10000, _ => mayBegin.Wait()))];
        Author(Entry(SoundPlacements.GAME_BACKGROUND_MUSIC, pieces));
        // With a device, composing doesn't hold up the game: the 9 seconds below pass while it is
        // still waiting.
        AudioMixer.Current.HasDevice = true;
        Sounds.PlayBackgroundMusic(SoundPlacements.GAME_BACKGROUND_MUSIC);
        Game.Play(9);
        mayBegin.Set();
        // Composing runs in real time beside the game's clock, so it is awaited here before any
        // more game time passes.
        SpinWait.SpinUntil(() => pieces.Any(piece => piece.IsReady), TimeSpan.FromSeconds(30)).ShouldBeTrue();
        Game.Play(6);
        // 15 seconds after the request, but only 6 since the piece could be heard. Counting from
        // the request would have called for the second piece by now.
        pieces.Count(piece => piece.IsReady).ShouldBe(1);
        // At 7.5 seconds of playing the change is due, and the second piece gets composed.
        Game.Play(1.5f);
        SpinWait.SpinUntil(() => pieces.All(piece => piece.IsReady), TimeSpan.FromSeconds(30)).ShouldBeTrue();
    }

    [Fact]
    public void The_music_steps_back_for_the_fanfare()
    {
        // The fanfare itself is silent, so all that is heard is the music and how far it has sunk.
        SoundPlacementConfiguration fanfare = Entry(SoundPlacements.WIN_FANFARE, 0, seconds: 3);
        fanfare.HushesMusic = true;
        Author(Entry(SoundPlacements.GAME_BACKGROUND_MUSIC, 0.4f, seconds: 60), fanfare);
        _config.MusicVolume = 1;
        Sounds.PlayBackgroundMusic(SoundPlacements.GAME_BACKGROUND_MUSIC);
        Hear().ShouldBe(0.4f, 0.001f);
        Sounds.PlaySound(SoundPlacements.WIN_FANFARE);
        Game.Play(0.5f);
        _heard.ShouldBeLessThan(0.1f);
        // 2.5 seconds in, the fanfare of 3 seconds still holds the music down; 3 seconds later it
        // is back at its full level.
        Game.Play(2);
        _heard.ShouldBeLessThan(0.1f);
        Game.Play(3);
        _heard.ShouldBe(0.4f, 0.001f);
    }

    [Fact]
    public void Many_points_at_once_climb_a_scale_and_do_not_get_loud()
    {
        List<float> mixed = [];
        AudioMixer.Current.Mixed += samples => mixed.AddRange(samples);
        Sounds.PlaySound(SoundPlacements.STARS_COLLECT_MOVING_POINTS);
        Game.Play(3);
        // One sound alone sets the measure for the crowd below.
        double one = Energy(mixed);
        mixed.Clear();
        // Two requests a frame for 60 frames make 120 sounds, yet their loudest stretch may hold
        // only 2.5 times the energy of one.
        for (int i = 0; i < 60; i++)
        {
            Sounds.PlaySound(SoundPlacements.STARS_COLLECT_MOVING_POINTS);
            Sounds.PlaySound(SoundPlacements.STARS_COLLECT_MOVING_POINTS);
            Game.Step();
        }

        Energy(mixed).ShouldBeLessThan(one * 2.5);

        Author(new SoundPlacementConfiguration
        {
            SoundPlacement = SoundPlacements.SOFT_ADDED,
            ClimbsWithin = 0.5f,
            AudioClips = [Clip(0.1f, 0.2f), Clip(0.2f, 0.2f), Clip(0.3f, 0.2f)],
        });
        Game.Play(3);
        // Pauses of 0.4 seconds stay within ClimbsWithin, so each request takes the next clip, and
        // the last clip repeats at the top. The fourth pause is a whole second, which sends the
        // fifth request back to the first clip.
        Climb(0.4f).ShouldBe(0.1f, 0.01f);
        Climb(0.4f).ShouldBe(0.2f, 0.05f);
        Climb(0.4f).ShouldBe(0.3f, 0.08f);
        Climb(1f).ShouldBe(0.3f, 0.08f);
        Climb(0.4f).ShouldBe(0.1f, 0.01f);

        // Eight clips leave room for a row to begin at different steps: a row of five may start at
        // 0.05 to 0.2 and still climb by 0.05 each time.
        AudioClip[] steps = [.. Enumerable.Range(1, 8).Select(step => Clip(0.05f * step, 0.1f))];
        Author(new SoundPlacementConfiguration { SoundPlacement = SoundPlacements.SOFT_ADDED, ClimbsWithin = 0.5f, AudioClips = steps });
        HashSet<float> beginnings = [];
        for (int row = 0; row < 20; row++)
        {
            // A second of rest ends the row before, so the next one chooses its beginning anew.
            Game.Play(1);
            float first = Climb(0.2f);
            beginnings.Add(MathF.Round(first, 2));
            for (int i = 1; i < 5; i++)
                Climb(0.2f).ShouldBe(first + 0.05f * i, 0.001f, "A row builds up wherever it begins.");
        }

        // At least three different beginnings in 20 rows, or the choice would hardly vary.
        beginnings.Count.ShouldBeGreaterThan(2);
        Game.Play(1);
        float[] notes = [.. Enumerable.Range(0, 30).Select(_ => Climb(0.2f))];
        // The sum is 0 when each note equals the one two before it, as in A B A B, and this also
        // catches one note repeated four times.
        for (int i = 3; i < notes.Length; i++)
            (Math.Abs(notes[i] - notes[i - 2]) + Math.Abs(notes[i - 1] - notes[i - 3])).ShouldBeGreaterThan(0.01f, "A long row never goes to and fro between two notes.");

        // The pause comes after the reading, so the value given to one call decides what the next
        // one hears.
        float Climb(float pause)
        {
            Sounds.PlaySound(SoundPlacements.SOFT_ADDED);
            float heard = Hear();
            Game.Play(pause);
            return heard;
        }

        // The loudest fifth of a second.
        static double Energy(List<float> samples) =>
            samples.Chunk(AudioMixer.Rate * 2 / 5).Max(part => part.Sum(sample => (double)sample * sample));
    }

    [Fact]
    public void A_moment_without_an_entry_ticks_and_one_without_clips_is_silent()
    {
        // NONE serves as the sound of moments without an entry of their own. An entry with an
        // empty list is different: it stays silent and leaves a line in the log.
        Author(Entry(SoundPlacements.NONE, 0.1f), Entry(SoundPlacements.TILE_PLACE, []));
        Sounds.PlaySound(SoundPlacements.WIN_FANFARE);
        Hear().ShouldBe(0.1f, 0.001f);
        Game.Play(1);
        Sounds.PlaySound(SoundPlacements.TILE_PLACE);
        Hear().ShouldBe(0);
        Game.Lines.ShouldContain(line => line.Text == "Can't find sound clip with name: TILE_PLACE");
        // For music NONE means silence, although it has a clip here.
        Sounds.PlayBackgroundMusic(SoundPlacements.NONE);
        Hear().ShouldBe(0);
    }

    /// <summary>
    /// The stored number goes first, then the remote one, then the authored one; one that names no
    /// set is passed over. With 4, 9 and 7 the result is 7, and with no valid number it is 0 and
    /// nothing is stored.
    /// </summary>
    [Theory]
    [InlineData(null, 5, 7, 5, 5)]
    [InlineData(3, 5, 7, 3, 3)]
    [InlineData(4, 9, 7, 7, 7)]
    [InlineData(null, 9, 9, 0, null)]
    public void The_first_valid_set_of_sounds_stays(int? stored, int remote, int authored, int inForce, int? kept)
    {
        QuendleApp.init();
        Game.Step();
        _config.SoundConfigurations = [.. new[] { 3, 5, 7 }.Select(id => new SoundConfiguration { ConfigurationId = id })];
        _config.ConfigurationId = authored;
        QuendleExt.GetQuendleGameConfig().game_soundconfig_id = remote;
        Preferences preferences = Game.Runtime.Preferences;
        preferences.Delete(GameKeys.SoundConfiguration);
        if (stored is { } id)
            preferences.SetInt(GameKeys.SoundConfiguration, id);

        // Reading the property makes the choice and stores it, so the preferences are checked only
        // afterwards.
        _config.SoundConfigurationId.ShouldBe(inForce);
        preferences.Has(GameKeys.SoundConfiguration).ShouldBe(kept != null);
        // A missing entry reads as 0, which is why null becomes 0 here.
        preferences.GetInt(GameKeys.SoundConfiguration).ShouldBe(kept ?? 0);
    }

    [Fact]
    public void Recordings_in_the_players_folder_replace_a_moments_clips()
    {
        Sounds.Config.ShouldBe(_config);
        string folder = Game.Runtime.PlayerData.PathOf("Sounds");
        // The list is written by the game, not by this test; it gives players the folder names
        // that count.
        string[] list = File.ReadAllLines(Path.Combine(folder, "SoundPlacements.txt"));
        list[..3].ShouldBe(["Sound Placements:", "NONE", "UI_POPUP_LEVEL_END_TILES_ADD_OPEN_COMPLETE"]);

        Directory.CreateDirectory(Path.Combine(folder, "TILE_PLACE"));
        // A recording that can't be read must be passed over without spoiling the good one beside
        // it.
        File.WriteAllText(Path.Combine(folder, "TILE_PLACE", "broken.wav"), "?");
        // A second of one level, 8 bits a sample.
        byte[] header = Convert.FromHexString("524946460000000057415645666D7420100000000100010040060000400600000100080064617461FFFFFFFF");
        // Eight-bit samples have their middle at 128, so 192 is (192 - 128) / 128 = 0.5.
        File.WriteAllBytes(Path.Combine(folder, "TILE_PLACE", "own.wav"), [.. header, .. Enumerable.Repeat((byte)192, 1600)]);
        Sounds.PlaySound(SoundPlacements.TILE_PLACE);
        Hear().ShouldBe(0.5f, 0.001f);
        // Just one complaint about recordings, and it names the broken one.
        Game.Lines.Where(line => line.Level != LogLevel.Info && line.Text.Contains(".wav")).ShouldHaveSingleItem().Text.ShouldContain("broken.wav");
    }

    [Fact]
    public void Where_no_folder_can_be_made_the_game_sounds_as_ever()
    {
        using var other = new TestGame();
        // A file takes the folder's name, so the folder can't be made. It has to be there before
        // the sounds of this second game are first used.
        File.WriteAllText(other.Runtime.PlayerData.PathOf("Sounds"), "No folder");
        SoundManager.Instance.GetAudioClip(SoundPlacements.TILE_PLACE).ShouldNotBeNull();
        other.Lines.ShouldHaveSingleItem().Level.ShouldBe(LogLevel.Warning);
    }

    [Fact]
    public void Objects_sound_when_they_are_clicked_and_where_they_stand()
    {
        Author(Entry(SoundPlacements.UI_BUTTON_CLICK, 0.1f), Entry(SoundPlacements.AMUSEMENT_PARK, 0.4f, seconds: 10));
        // Set before the button is made, because it is the making of a button that adds the
        // component.
        Theme.Current.ButtonMade = button => button.Object.Add<PlaySoundOnClick>(sound => sound.SoundPlacement = SoundPlacements.UI_BUTTON_CLICK);
        Button button = World.Scene.Add(new UiNode("Panel")).AddButton("Go");
        Game.Step();
        button.Click();
        Hear().ShouldBe(0.1f, 0.001f);
        Game.Play(1);

        SceneObject ear = World.Require<AudioListener>().Object;
        SceneObject park = World.Scene.Add("Park");
        // At the listener's own place the clip comes at its full level; 31 units away nothing is
        // left of it.
        park.Position = ear.Position;
        park.Add<Play3dSound>(sound => sound.SoundPlacement = SoundPlacements.AMUSEMENT_PARK);
        Hear().ShouldBe(0.4f, 0.01f);
        park.Position = ear.Position + new System.Numerics.Vector3(0, 0, 31);
        Hear().ShouldBe(0);
        park.Destroy();

        SceneObject ship = World.Scene.Add("Ship");
        AudioSource source = ship.Add<AudioSource>();
        // The middle of the viewport, 10 units before the camera, gives full volume. An X of 2
        // lies a whole view beyond the right edge and gives none.
        ship.Position = World.Require<CameraController>().GetCamera()!.ViewportToWorld(new System.Numerics.Vector3(0.5f, 0.5f, 10));
        ship.Add<PlaySoundViewport>(sound => sound.SoundPlacement = SoundPlacements.AMUSEMENT_PARK);
        Game.Step();
        source.Volume.ShouldBe(1, 0.01f);
        ship.Position = World.Require<CameraController>().GetCamera()!.ViewportToWorld(new System.Numerics.Vector3(2, 0.5f, 10));
        Game.Step();
        source.Volume.ShouldBe(0);
    }

    [Fact]
    public void An_object_follows_the_state_of_the_game()
    {
        Author(Entry(SoundPlacements.LEVEL_STARTED, 0.1f, seconds: 0.2f), Entry(SoundPlacements.AMUSEMENT_PARK, 0.4f, seconds: 10));
        // The scene's own music would answer the same states and mix into the readings.
        World.Require<PlayBackgroundSound>().Object.Destroy();
        SceneObject holder = World.Scene.Add("Sounds");
        holder.Add<PlaySoundOnGameState>(sound =>
            (sound.SoundPlacement, sound.GameStates) = (SoundPlacements.LEVEL_STARTED, [GameStates.LevelStart, GameStates.Game]));
        // Looping makes this one the music of the state, so it is heard at half level at first and
        // fades when the state is left.
        holder.Add(new PlaySoundOnGameState
        {
            SoundPlacement = SoundPlacements.AMUSEMENT_PARK,
            GameStates = [GameStates.Game],
            Loop = true,
            StopOnStateExit = true,
        });
        Game.Step();

        Enter(GameStates.LevelStart).ShouldBe(0.1f, 0.001f);
        Game.Play(1);
        // LEVEL_STARTED lists Game too, but going from one listed state to another doesn't start
        // it again: 0.4 * 0.5 = 0.2 without its 0.1.
        Enter(GameStates.Game).ShouldBe(0.2f, 0.001f, "Only the music begins.");
        Enter(GameStates.LevelEnd);
        Game.Play(Fade + 0.1f);
        _heard.ShouldBe(0);
        // An inactive object no longer answers to states.
        holder.SetActive(false);
        Enter(GameStates.Game).ShouldBe(0);

        float Enter(GameStates state)
        {
            _fixture.Manager.SetGameState(state);
            return Hear();
        }
    }

    /// <summary>
    /// A thousand samples a second on one channel, all of one level, so it doesn't matter at which
    /// moment a clip is read.
    /// </summary>
    private static AudioClip Clip(float level, float seconds = 0.5f) =>
        new($"{level}", 1000, 1, [.. Enumerable.Repeat(level, (int)(seconds * 1000))]);

    private static SoundPlacementConfiguration Entry(SoundPlacements placement, float level, float seconds = 0.5f) =>
        Entry(placement, [Clip(level, seconds)]);

    private static SoundPlacementConfiguration Entry(SoundPlacements placement, AudioClip[] clips) =>
        new() { SoundPlacement = placement, AudioClips = clips };

    /// <summary>
    /// Replaces everything authored before, so a moment left out has no entry from then on.
    /// </summary>
    private void Author(params SoundPlacementConfiguration[] entries) =>
        _config.SoundConfigurations = [new SoundConfiguration { SoundPlacementConfiguration = entries }];

    /// <summary>
    /// Lets two frames pass, so that what was just asked for is in the mix when the last sample is
    /// read.
    /// </summary>
    private float Hear()
    {
        Game.Step(2);
        return _heard;
    }
}
