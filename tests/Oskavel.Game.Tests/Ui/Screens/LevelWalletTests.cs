/*
 * Pays two gems in the middle of a level and follows them to a counter that exists only while it
 * is needed: no label before, the new total on arrival, no label afterwards.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Screens.Hud.Counters;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class LevelWalletTests : FirstLevelFixture
{
    [Fact]
    public void Gems_that_a_level_pays_fly_to_a_counter_which_leaves_again()
    {
        UiNode counter = (UiNode)World.Require<LevelGemsCounter>().Object;
        counter.GetInChildren<Label>().ShouldBeNull();
        int gems = GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value;

        World.Require<MonetizationManager>().AddHardWithMovingPoints(2, Vector3.Zero, "test");
        // The points must aim at the counter's own target, not at another gem display.
        World.Require<MovingPointsController>().GetTargetPos(MovingPointTypes.Hard)
            .ShouldBe(counter.RequireInChildren<MovingPointsTarget>().Object.Position);
        Game.Play(2.5f);
        counter.RequireInChildren<Label>().Text.ShouldBe($"{gems + 2}");

        Game.StepUntil(() => counter.GetInChildren<Label>() == null, seconds: 0.1f);
    }
}
