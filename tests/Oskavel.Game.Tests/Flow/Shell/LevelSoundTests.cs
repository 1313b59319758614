/*
 * Plays through the handling of one tile and tells by the loudness of the mixed output which
 * sounds were started. The test first silences what the level began with, authors one constant
 * clip for each moment and turns the music off. Each action then goes through After, which reads
 * the last mixed sample and waits until the clip has ended, so that no reading contains the sound
 * before it.
 */
using System.Numerics;
using Oskavel.Engine.Audio;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Flow.Shell;

/// <summary>A level as it is heard. Each clip has a level of its own, so that their sum tells which ones play.</summary>
public sealed class LevelSoundTests : FirstLevelFixture
{
    private float _heard;

    /// <summary>
    /// Each level is twice the one before, so a sum has just one reading: 0.33 can only be the
    /// opening popup at 0.32 with the click at 0.01.
    /// </summary>
    [Fact]
    public void Every_touch_of_a_tile_has_its_sound()
    {
        (SoundPlacements, float)[] levels =
        [
            (SoundPlacements.UI_BUTTON_CLICK, 0.01f), (SoundPlacements.TILE_PRESET, 0.02f), (SoundPlacements.TILE_ROTATION, 0.04f),
            (SoundPlacements.TILE_PLACE_CANCEL, 0.08f), (SoundPlacements.TILE_PLACE, 0.16f), (SoundPlacements.UI_POPUP_OPEN_STARTS, 0.32f),
        ];
        // What began with the level ends.
        Game.Runtime.Events.Pause(true);
        Game.Runtime.Events.Pause(false);
        SoundConfig.Current.SoundConfigurations = [new SoundConfiguration { SoundPlacementConfiguration = [.. levels.Select(Entry)] }];
        SoundConfig.Current.MusicMixerGroup.Decibels = AudioGroup.Silent;
        Game.Step(2); // Music that is never played is never composed.
        AudioMixer.Current.Mixed += samples => _heard = samples[^1];

        After(PutTile).ShouldBe(0.02f, 0.002f);
        After(() => Game.Tap("Take back")).ShouldBe(0.08f, 0.002f);
        After(PutTile).ShouldBe(0.02f, 0.002f);
        After(() => Manager.RotateCurrentCell(1)).ShouldBe(0.04f, 0.002f);
        After(() => Game.Tap("Place tile")).ShouldBe(0.16f, 0.002f);
        // Opening the pause popup sounds twice, for the button and for the popup.
        After(() => Game.Tap("pause")).ShouldBe(0.32f + 0.01f, 0.002f);
        After(() => Game.Tap("high_fps")).ShouldBe(0.01f, 0.002f);

        static SoundPlacementConfiguration Entry((SoundPlacements Placement, float Level) sound) => new()
        {
            SoundPlacement = sound.Placement,
            AudioClips = [new AudioClip($"{sound.Placement}", 1000, 1, [.. Enumerable.Repeat(sound.Level, 200)])],
        };
    }

    /// <summary>
    /// Puts the tile at hand on the board's origin without a tap, so no button click mixes in.
    /// </summary>
    private void PutTile()
    {
        HexCoverData tile = World.Require<TilesHand>().GetCurrentTile()!;
        Manager.CreateHex(Vector3.Zero, tile, sextantRotation: 0, isMoving: false).ShouldBeTrue();
    }

    /// <summary>
    /// Two steps bring the sound into the mix. The reading is taken before the wait of 0.5 seconds,
    /// by which time a clip of 200 samples at 1000 a second is over.
    /// </summary>
    private float After(Action action)
    {
        action();
        Game.Step(2);
        float heard = _heard;
        Game.Play(0.5f);
        return heard;
    }
}
