/*
 * Checks that a tap on a tab plays the navigation sound alone. Each placement gets a clip of one
 * constant level, so the mixed output itself tells which clip is playing: 0.1 for the tab, 0.3 for
 * other buttons and about 0.4 for both.
 */
using Oskavel.Engine.Audio;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class TabSoundTests
{
    [Fact]
    public void A_tab_plays_its_own_sound_and_not_that_of_other_buttons()
    {
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions
        {
            Stored = static store =>
            {
                store.SetInt(GameKeys.Progress, 40);
                // Music would add to the measured level.
                store.SetInt(GameKeys.MusicDisabledKey, 1);
            },
        });
        SoundConfig.Current.SoundConfigurations =
        [
            new SoundConfiguration
            {
                SoundPlacementConfiguration = [Entry(SoundPlacements.UI_NAVIGATION_PANEL_CLICK, 0.1f), Entry(SoundPlacements.UI_BUTTON_CLICK, 0.3f)],
            },
        ];
        float heard = 0;
        AudioMixer.Current.Mixed += samples => heard = samples[^1];
        // Five seconds pass before the tap, so that sounds from the start can run out.
        game.Step(50, seconds: 0.1f);

        game.Tap("Talents tab");
        game.Step(2);

        heard.ShouldBe(0.1f, 0.001f);
    }

    private static SoundPlacementConfiguration Entry(SoundPlacements placement, float level) =>
        new() { SoundPlacement = placement, AudioClips = [new AudioClip($"{level}", 1000, 1, [.. Enumerable.Repeat(level, 500)])] };
}
