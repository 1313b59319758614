/*
 * Plays the lesson on marked tiles with two helpers that share one game: a newcomer, who follows
 * the tutorial's steps and words, and a player, who reaches the hand, the board and the session.
 * Every test begins with Start, which stores the progress for a level, turns lessons and waves on
 * and restarts the newcomer. From there the tests watch when wave generation is released and how
 * the lesson ends, be it by a confirmed tile or by an interruption.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Features.CoverWaves;

public sealed class CoverWaveLessonsTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly Newcomer _newcomer;
    private readonly Player _player;

    public CoverWaveLessonsTests() => (_newcomer, _player) = (new Newcomer(_game), new Player(_game));

    private CoverWaveManager Waves => _game.Runtime.World.Require<CoverWaveManager>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Level_19_hands_out_the_first_marked_tile_and_leads_it_to_the_largest_area()
    {
        Start(level: 19);
        Waves.IsGenerationDisabled.ShouldBeTrue();
        _newcomer.ActUntil(() => _newcomer.Step is CoverWavePlacementTutorialStep);
        Waves.IsGenerationDisabled.ShouldBeFalse();
        CoverElement piece = _player.Hand.GetCurrentTile()!.Elements.ShouldHaveSingleItem();
        // The slot is read while the tile is still in the hand, because placing it would itself
        // change which area is the largest.
        HexCoord slot = _player.Board.GetTheBiggestAreaBoundBoundHexPos(piece.CoverType);

        _newcomer.ActUntil(() => _newcomer.Words?.Contains("largest") == true);
        _newcomer.Words.ShouldNotBeNull().ShouldContain(NameOf(piece.CoverType));

        _newcomer.ActUntil(() => _player.Pending != null);
        _player.Pending!.GridPos.ShouldBe(slot);
        _newcomer.Wait(0.5f);
        _newcomer.Words.ShouldNotBeNull().ShouldContain("green button");
        _player.Confirm();

        // One tile has six triangles, so an area above 6 proves that the piece joined land on
        // other tiles.
        Waves.Waves.ShouldHaveSingleItem().AreaSize.ShouldBeGreaterThan(6);
        _newcomer.Knows<CoverWavePlacementTutorialStep>().ShouldBeTrue();
        _newcomer.ShouldBeFree();
        _player.Board.BoundHexes.Values.ShouldAllBe(free => free.State != BoundHex.States.Disabled);
    }

    [Fact]
    public void Before_level_19_no_marked_tile_comes_unless_the_lessons_are_off()
    {
        Start(level: 18);
        _player.Session.SetResource(SessionResourceTypes.Stars, 60);
        _newcomer.Wait(1);
        Waves.IsGenerationDisabled.ShouldBeTrue();
        _player.Hand.Tiles.ShouldAllBe(tile => tile.CoverWaveData == null);

        // Turning the tutorial off must lift the block within the call, as no frame is played
        // before the check.
        _newcomer.Tutorial.SetEnable(false, devLockState: false);
        Waves.IsGenerationDisabled.ShouldBeFalse();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_lesson_lets_go_when_another_tile_is_put_in_front_or_waves_are_switched_off(bool isSwitchedOff)
    {
        Start(level: 19);
        // Waits until the lesson has taken the cancel button away, so that the interruption hits
        // it while it restricts the player.
        _newcomer.ActUntil(() => _newcomer.Tutorial.CancelButtonDisabled.Value);
        if (isSwitchedOff)
            Waves.SetEnable(false, devLockState: false);
        else
            _player.Hand.AddTileToHead(_player.Hand.Generator.GenerateCommon());

        // No frame runs between the interruption and this check, so the step has to end as a
        // direct result of the call.
        _newcomer.Step.ShouldBeNull();
        _newcomer.ShouldBeFree();
        // A lesson that was broken off must not count as learnt, unlike the one finished with a
        // confirmed tile.
        _newcomer.Knows<CoverWavePlacementTutorialStep>().ShouldBeFalse();
    }

    private string NameOf(CoverTypes cover) =>
        Localization.LocalizeCode(ConfigAssets.Get<CoverTypesConfig>().GetNameKey(_player.Session.Biome.Value, cover));

    private void Start(int level)
    {
        _game.StartFirstLevel(new StartConditions
        {
            Settings = $"{Newcomer.LessonsOn}, {CoverWaveTests.WavesOn}",
            Stored = store =>
            {
                // Progress is stored one below the level to be played, for example 18 for level
                // 19.
                store.SetInt(GameKeys.Progress, level - 1);
                foreach (ITemplate<TutorialStep> step in GameScene.Features.SelectMany(feature => feature.TutorialSteps))
                    store.SetInt(TutorialController.GetStepKeyName(step.Name), 1);
            },
        });
        _newcomer.Restart();
    }
}
