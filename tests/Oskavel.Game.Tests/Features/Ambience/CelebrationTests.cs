/*
 * Covers what a player sees, hears and feels when a level ends: confetti, vibration, fanfare and
 * cheer. Most tests reach the end through End, which sets the outcome and then the state, and
 * count the bursts that hang below LevelEndActions. BuildTown swaps in a session made of town
 * tiles, as confetti behaves differently when there is a town to fall over. Sound tests replace
 * entries of the shared SoundConfig before they trigger the win.
 */
using System.Numerics;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.PublisherSdk.Vibration;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Generation;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.Ambience;

public sealed class CelebrationTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly World _world;
    private readonly GameManager _manager;

    public CelebrationTests()
    {
        _world = _game.StartFirstLevel();
        _manager = _world.Require<GameManager>();
    }

    private List<PoolableFx> Bursts => _world.Require<LevelEndActions>().Object.GetAllInChildren<PoolableFx>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_first_win_has_confetti_and_a_pulse_although_its_land_has_no_town()
    {
        new Player(_game).PlaceWell();
        _game.Play(3);
        End(isWon: true);

        // Read straight after the end, with no time played, so the pulse has to come at once.
        Haptics.LastPreset.ShouldBe(HapticPreset.HeavyImpact);
        _game.Play(2);
        Bursts.ShouldNotBeEmpty();
        // Eight seconds after the win the bursts must be gone. With a town, they are still there
        // after ten.
        _game.Play(6);
        Bursts.ShouldBeEmpty();
    }

    [Fact]
    public void Confetti_keeps_falling_over_a_town_until_the_player_leaves()
    {
        Vector3 town = BuildTown();
        End(isWon: true);
        _game.Play(10);

        Bursts.ShouldNotBeEmpty();
        // Bursts may scatter, but only within 0.7 units of a point two units above the town.
        Bursts.ShouldAllBe(burst => Vector3.Distance(burst.Object.Position, town + new Vector3(0, 2, 0)) < 0.7f);
        _manager.ExitToMainMenu("");
        _game.Play(8);
        Bursts.ShouldBeEmpty();
    }

    [Fact]
    public void A_loss_is_not_celebrated()
    {
        BuildTown();
        End(isWon: false);
        _game.Play(2);

        Bursts.ShouldBeEmpty();
        Haptics.LastPreset.ShouldNotBe(HapticPreset.HeavyImpact);
    }

    [Fact]
    public void A_win_has_one_fanfare_and_then_one_cheer()
    {
        // A placement without clips leaves a warning each time that it is played.
        foreach (SoundPlacementConfiguration entry in SoundConfig.Current.SoundPlacementConfigurations()!)
        {
            if (entry.SoundPlacement is SoundPlacements.WIN_FANFARE or SoundPlacements.LEVEL_WIN_CHEERS_JINGLE)
                entry.AudioClips = [];
        }

        End(isWon: true);
        _game.Play(8);

        // The last word of each warning is the placement, so the log gives both the number of
        // plays and their order.
        _game.Lines.Where(line => line.Text.StartsWith("Can't find sound clip")).Select(line => line.Text.Split(' ')[^1])
            .ShouldBe(["WIN_FANFARE", "LEVEL_WIN_CHEERS_JINGLE"]);
    }

    [Fact]
    public void The_fanfare_lets_the_last_goal_be_heard()
    {
        _game.Play(2);
        // With the music silent, the mixed samples contain only the effects under test.
        SoundConfig.Current.MusicMixerGroup.Decibels = AudioGroup.Silent;
        SoundConfig.Current.SoundConfigurations =
            [new SoundConfiguration { SoundPlacementConfiguration = [Entry(SoundPlacements.GOAL_COMPLETE, 0.1f), Entry(SoundPlacements.WIN_FANFARE, 0.4f)] }];
        float heard = 0;
        // Keeps the last sample of the newest block, which is the level heard at that moment.
        AudioMixer.Current.Mixed += samples => heard = samples[^1];

        SoundManager.Instance.PlaySound(SoundPlacements.GOAL_COMPLETE);
        _manager.Session.Value!.IsComplete.Value = true;
        _game.Play(0.5f);
        // Each clip holds 600 samples at a rate of 1000, or 0.6 seconds. At 0.5 seconds only the
        // goal's 0.1 may be heard; both together would give 0.5. At one second the goal is over
        // and the fanfare's 0.4 stands alone.
        heard.ShouldBe(0.1f, 0.001f);
        _game.Play(0.5f);
        heard.ShouldBe(0.4f, 0.001f);

        static SoundPlacementConfiguration Entry(SoundPlacements placement, float level) =>
            new() { SoundPlacement = placement, AudioClips = [new AudioClip($"{placement}", 1000, 1, [.. Enumerable.Repeat(level, 600)])] };
    }

    /// <summary>
    /// The rule yields tiles with town on all six sides. One is placed, and Single would throw if
    /// the board held any other, so the position returned is surely the town's.
    /// </summary>
    private Vector3 BuildTown()
    {
        var setup = new SessionSetup { Biome = BiomeTypes.Standard, GenerationRule = GenerationFixture.Rule([6], CoverTypes.Town), Tiles = 20, ScoreToWin = 99 };
        Task start = _manager.StartSession(setup, CancellationToken.None);
        _game.StepUntil(() => start.IsCompleted);
        _game.Play(2);
        new Player(_game).PlaceWell();
        _game.Play(1);
        return _world.Require<GridBehaviour>().GameHexes.Keys.Single().WorldPosition();
    }

    private void End(bool isWon)
    {
        // The outcome is set before the state changes, because the end of the level is played
        // according to it.
        _manager.Session.Value!.IsComplete.Value = isWon;
        _manager.SetGameState(GameStates.LevelEnd);
    }
}
