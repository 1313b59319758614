/*
 * Follows three parts of the play interface through the end of one level and the start of the
 * next, in both skins, after a win and a loss. The parts must fade, ignore taps while fading,
 * become inactive and return at full strength.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class EndOfPlayTests
{
    [Theory]
    [InlineData(UISetTypes.Contemporary, LevelTypes.Main, true)]
    [InlineData(UISetTypes.Contemporary, LevelTypes.Main, false)]
    [InlineData(UISetTypes.Classic, LevelTypes.Main, true)]
    [InlineData(UISetTypes.Classic, LevelTypes.Bonus, true)]
    public void The_hand_the_pause_button_and_the_next_reward_fade_with_a_level_and_are_back_in_the_next(UISetTypes skin, LevelTypes type, bool isWin)
    {
        using var game = new TestGame();
        World world = game.StartFirstLevel(StartConditions.InSkin(skin));
        GameManager manager = world.Require<GameManager>();
        var setup = new SessionSetup { LevelType = type, GenerationRule = manager.Session.Value!.GenerationRule, Tiles = 30, ScoreToWin = 100 };
        Start();
        // Looked up once, while the first level is running. The later checks use the same objects,
        // so the next level has to bring these very parts back.
        Group[] parts =
        [
            world.Require<PauseButton>().Require<Group>(),
            world.Require<TileToPlace>().Tray,
            world.FindAll<RewardFollower>().Single(static reward => reward.VisualRoot.IsActive).VisualRoot.Require<Group>(),
        ];

        manager.Session.Value.SetComplete(isWin);
        // Three frames are enough to begin the fade but not to end it, so the alpha must lie
        // strictly between 0 and 1.
        game.Step(3);
        parts.ShouldAllBe(part => part.Object.IsActive && part.Alpha > 0 && part.Alpha < 1);
        // The button is still active and partly visible, yet the tap must open no popup.
        game.Tap("pause");
        world.Require<PopupManager>().GetTopContext().ShouldBeNull();
        game.Play(0.3f);
        parts.ShouldAllBe(part => !part.Object.IsActive);

        Start();
        parts.ShouldAllBe(part => part.Object.IsActive && part.Alpha == 1);

        // Steps the game until the session has started, then one second more so that the parts are
        // fully faded in.
        void Start()
        {
            Task start = manager.StartSession(setup, CancellationToken.None);
            game.StepUntil(() => start.IsCompleted);
            game.Play(1);
        }
    }
}
